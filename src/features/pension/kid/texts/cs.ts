import 'dayjs/locale/cs'
import { firm } from '../firm'
import { limits } from '../limits'
import type { KidTexts } from '../texts'
import { yearsIn } from '../years'

const documents = firm.page('cs/predpisy')
const country = 'Slovensko'
const derisking =
  'Riziko začneme snižovat 10 let před důchodovým věkem. Část majetku tehdy automaticky přesouváme z akcií do dluhopisů, a to tím rychleji, čím jste starší. V důchodovém věku tvoří tři pětiny majetku akcie a dvě pětiny dluhopisy; cílem je, abyste investovaný majetek získali zpět.'
const years = yearsIn('cs', 'rok', 'roky', 'let')

export const texts: KidTexts = {
  language: 'cs',
  intro: {
    heading: 'Panevropský osobní penzijní produkt (PEPP)',
    name: 'Sdělení klíčových informací',
    purpose:
      'V tomto dokumentu najdete klíčové informace o panevropském osobním penzijním produktu (PEPP). Nejde o propagační materiál. Tyto informace vyžaduje zákon, aby vám pomohly porozumět povaze, rizikům, nákladům a možným výnosům a ztrátám tohoto PEPP a porovnat jej s jinými PEPP.',
    summary: 'Stručné shrnutí PEPP',
    performance: {
      heading: 'Výkonnost',
      given: 'Pokud budete přispívat:',
      once: '{0} jednorázově',
      and: 'a',
      monthly: '{0}/měsíčně',
      increasing: 's navyšováním',
      period: 'Po dobu:',
      years,
      range: 'Mohli byste obdržet:',
      to: 'až',
      outcome: 'Skutečný výsledek závisí na vývoji trhů a na tom, jak se bude dařit vašim investicím.',
    },
    costs: { heading: 'Náklady', yearly: 'Roční náklady:', ofSavings: 'vašich nashromážděných úspor' },
    risk: {
      scale: [
        ['Nižší riziko', 'Více stability'],
        ['Vyšší riziko', 'Avšak větší pravděpodobnost vyšších výnosů'],
      ],
      heading: 'Riziko',
      rated: 'Tento penzijní produkt je hodnocen stupněm **{0}** z 4',
      guarantee: 'Produkt **neposkytuje záruku**. Více se dozvíte v části 1 u otázky „Jsou mé úspory zaručeny?“',
    },
    provider: {
      duration:
        'Produkt popsaný v tomto dokumentu je dlouhodobý, předčasně z něj lze peníze vyplatit jen v omezených případech a nelze jej kdykoli ukončit.',
      product: { label: 'Název produktu:', name: 'Kelvo PEPP' },
      company: 'Poskytovatel:',
      companyNumber: 'IČO:',
      country,
      phone: '+420 2 5555 0100',
      page: 'cs',
      registration: 'Registrační číslo:',
      authority: ['Příslušný orgán:', 'Národní banka Slovenska'],
      type: 'Typ produktu:',
      strategy: { basic: 'Základní PEPP', alternative: 'Alternativní PEPP - konzervativní' },
      subAccount: 'Český podúčet',
      date: 'Datum:',
    },
  },

  product: {
    heading: 'O jaký produkt se jedná?',
    money: {
      heading: 'Jak jsou mé peníze investovány?',
      byStrategy: {
        10: [
          'Všechny vaše příspěvky dlouhodobě investujeme do akcií největších světových společností. Cílem je vysoký výnos při přijatelném riziku a používáme k tomu nízkonákladové indexové fondy (ETF).',
          'Spoření na důchod trvá dlouho a v dlouhém horizontu jsou správným nástrojem akcie: jejich výnos závisí na ziscích společností a na cenách akcií. S blížícím se důchodovým věkem přesouváme část úspor do stabilnějších dluhopisů, jejichž výnos se řídí úrokovými sazbami. Očekávaný výnos proto pochází z obou zdrojů.',
          derisking,
        ],
        8: [
          'Čtyři pětiny vašich příspěvků investujeme do akcií největších světových společností a zbytek do státních a podnikových dluhopisů. Používáme k tomu nízkonákladové indexové fondy (ETF).',
          'Spoření na důchod trvá dlouho a v dlouhém horizontu jsou správnými nástroji akcie i dluhopisy. Výnos akcií závisí na ziscích společností a na cenách akcií, výnos dluhopisů na úrokových sazbách.',
          derisking,
        ],
      },
      text: [
        'Jsme licencovaný obchodník s cennými papíry a vaše úspory vedeme na odděleném majetkovém účtu podle pravidel evropské směrnice MiFID II. S investováním jsou spojena rizika. Čím déle spoříte a čím více odložíte, tím vyšší důchod můžete očekávat.',
      ],
      note: `Informace o dosavadní výkonnosti produktu najdete na <${documents}>`,
    },
    saver: {
      heading: 'Pro koho je tento produkt určen?',
      text: [
        'Na důchod se spoří dlouho a tento produkt si můžete vzít s sebou i do jiné země. Je proto zajímavý pro mladé lidi a pro ty, kdo se za prací stěhují po Evropské unii. Hodí se pro střadatele, kteří chtějí své úspory na důchod zhodnocovat na kapitálových trzích a výměnou za to přijmou určité riziko.',
      ],
      byStrategy: {
        10: [
          'Tato investiční možnost je vhodná i pro střadatele bez předchozích znalostí a zkušeností, kteří jsou ochotni nést průměrné riziko.',
        ],
        8: [
          'Tato investiční možnost je vhodná i pro střadatele bez předchozích znalostí a zkušeností, kteří jsou ochotni nést jen nižší riziko.',
        ],
      },
    },
    guarantee: {
      heading: 'Jsou mé úspory zaručeny?',
      text: [
        'PEPP může vaše peníze chránit dvěma způsoby: buď poskytne záruku, nebo přijme opatření, která riziko ztráty co nejvíce omezí. Pro tento PEPP platí označená možnost:',
      ],
      options: [
        'Záruka se poskytuje: při odchodu do důchodu dostanete zpět alespoň všechny zaplacené peníze po odečtení nákladů a poplatků.',
        'Záruka se neposkytuje. Technika snižování rizika má však za cíl, abyste svůj kapitál získali zpět.',
      ],
    },
    retirement: {
      heading: 'Co se stane při mém odchodu do důchodu?',
      text: ['PEPP zná více forem důchodového příjmu. U tohoto PEPP si můžete vybrat z těch, které jsou označeny:'],
      payouts: {
        lifelong: { name: 'Rentu a doživotní vyplácení' },
        onetime: {
          name: 'Jednorázovou výplatu',
          chosen: 'Jednorázovou výplatu',
          detail: {
            heading: 'Jednorázová výplata:',
            text: 'Celou naspořenou částku vám vyplatíme, kdykoli o to požádáte.',
          },
        },
        monthly: {
          name: 'Postupné čerpání',
          chosen: 'Postupné čerpání',
          detail: {
            heading: 'Postupné čerpání:',
            text: 'Výše měsíčního důchodu závisí na hodnotě majetku a na počtu let, po která jej vyplácíme.',
          },
        },
        combination: {
          name: 'Kombinaci uvedených možností',
          chosen: 'Kombinaci uvedených možností',
          detail: {
            heading: 'Kombinace uvedených možností:',
            text: 'Část úspor vám vyplatíme jednorázově a ze zbytku budete pravidelně dostávat důchod.',
          },
        },
      },
      chosen: 'Vy jste si zvolili:',
      change:
        'Formu výplaty můžete bezplatně změnit rok před začátkem výplatní fáze, na jejím začátku nebo při změně poskytovatele. Takto jednotlivé formy fungují:',
      note: 'Kolik byste v důchodu mohli dostávat, se dozvíte v části 2.',
    },
    death: {
      heading:
        'Co se stane s mými úsporami v PEPP, když zemřu, budu invalidní nebo budu žít déle, než předpokládá smlouva o PEPP?',
      text: [
        '**Když zemřete před odchodem do důchodu**\nNaspořená částka se stane součástí pozůstalosti.',
        '**Když nemůžete dál přispívat**\nPři invaliditě třetího stupně, ať už ji máte při uzavření smlouvy, nebo vznikne později, vám můžeme celou částku bezplatně vyplatit najednou nebo ve formě, kterou si zvolíte; daňové zvýhodnění přitom neztratíte. Příspěvky můžete kdykoli přerušit a zase obnovit. Vaše úspory spravujeme dál a za obvyklý poplatek.',
        '**Když jste si zvolili měsíční výplaty a žijete déle, než předpokládá smlouva**\nPři postupném čerpání se peníze mohou během důchodu vyčerpat. Doživotní vyplácení, při kterém byste důchod z PEPP dostávali až do smrti, nenabízíme.',
      ],
    },
    moving: {
      heading: 'Co se stane, když se přestěhuji do jiné země?',
      text: [
        'Když se přestěhujete do členského státu, ve kterém podúčet neotevíráme, můžete dál přispívat na podúčet, který jste si otevřeli naposledy, nebo bez odkladu změnit poskytovatele.',
        'Evropský orgán pro pojišťovnictví a zaměstnanecké penzijní pojištění (EIOPA) vede veřejný registr poskytovatelů PEPP. Zjistíte z něj, ve kterých členských státech se PEPP nabízejí a jaké podmínky tam platí pro období vkládání příspěvků a pro období výplat. My vedeme slovenské, české, chorvatské a polské podúčty.',
      ],
      note: `Více o přenositelnosti najdete na <${firm.register}> a <${documents}>`,
    },
    ending: {
      heading: 'Mohu smlouvu o produktu předčasně vypovědět?',
      text: [
        'Ano. Smlouva se uzavírá nejméně na 120 kalendářních měsíců a vyplácet začínáme nejdříve v kalendářním roce, ve kterém dosáhnete 60 let. Vypovědět ji můžete i dříve s tříměsíční výpovědní dobou; celou částku vám pak bezplatně vyplatíme najednou, PEPP však může ztratit daňové zvýhodnění a využitou daňovou podporu musíte vrátit. Příspěvky můžete také jen přerušit a později obnovit, poplatek zůstává v obvyklé výši.',
      ],
    },
    provider: {
      heading: 'Mohu změnit svého poskytovatele?',
      text: [
        'Ano. Změna je bezplatná, pokud od uzavření smlouvy nebo od poslední změny uplynulo alespoň 5 let a převádějí se jen peníze. Za převod cenných papírů zaplatíte poplatek nejvýše 0,5 % převáděného majetku.',
        'Nejkratší lhůta neplatí, pokud chcete podúčet v zemi, ve které službu neposkytujeme, ani v případech, které stanoví všeobecné obchodní podmínky.',
      ],
    },
    option: {
      heading: 'Mohu změnit svou investiční možnost?',
      text: ['Ano, jinou investiční možnost si můžete zvolit kdykoli a bezplatně.'],
    },
    sustainability: {
      heading: 'Budou mé peníze investovány udržitelným způsobem?',
      text: [
        'Investujeme prostřednictvím pasivně řízených indexových fondů ETF. Při jejich výběru proto nezohledňujeme kritéria Evropské unie pro udržitelné investice ani rizika týkající se udržitelnosti.',
      ],
      note: `Více o zásadách naší investiční politiky najdete na <${documents}>`,
    },
    law: {
      heading: 'Řídí se smlouva právem Slovenské republiky?',
      text: [
        `Ano, smlouva se řídí slovenským právem a komunikovat s námi můžete česky, slovensky, anglicky nebo v jazyce, ve kterém máme zveřejněnou dokumentaci na stránce <${documents}>.`,
      ],
    },
    regret: {
      heading: 'Mohu smlouvu zrušit nebo se rozmyslet?',
      text: [
        'Od smlouvy nelze předčasně odstoupit. Můžete však změnit poskytovatele PEPP nebo smlouvu předčasně vypovědět.',
      ],
    },
  },

  risk: {
    heading: 'Jaká podstupuji rizika a jakého výnosu bych mohl/a dosáhnout?',
    profile: {
      heading: 'Jaký rizikový profil má tento produkt?',
      text: [
        'Souhrnný ukazatel rizika řadí tento penzijní produkt na stupeň **{0}** ze 4. Čím déle spoříte, tím nižší je riziko ztráty a s ním i ukazatel.',
      ],
      scale: [
        ['Nižší riziko', 'Více stability'],
        ['Vyšší riziko', 'Avšak větší pravděpodobnost vyšších výnosů'],
      ],
      note: `Ukazatel rizika PEPP se liší od ukazatele, který se používá u fondů, strukturovaných produktů a investičního životního pojištění. Slouží k porovnání nabídek poskytovatelů PEPP. Více o způsobu jeho výpočtu najdete na <${documents}>`,
    },
    loss: {
      years: yearsIn('cs', 'roce', 'letech', 'letech'),
      heading: 'Existuje riziko, že ztratím veškerý svůj investovaný kapitál?',
      text: [
        'Pravděpodobnost, že ztratíte veškerý investovaný majetek, je velmi nízká. Investujeme ho do likvidních a kvalitních akciových a dluhopisových fondů ETF se širokou diverzifikací. Když se blíží konec spoření, technika snižování rizika ho postupně přesouvá do méně rizikových nástrojů.',
        'PEPP založený na technice snižování rizika má za cíl, abyste získali zpět investovaný kapitál po odečtení nákladů. Na rozdíl od PEPP s kapitálovou zárukou však nemá povinnost vám ho vrátit.',
      ],
      note: `Při velmi nepříznivém vývoji trhu byste si po {0} mohli naspořit **{1}** po zohlednění inflace. Jak scénáře vznikají, se dozvíte na <${documents}>`,
    },
    retirement: {
      heading: 'Co mohu očekávat při odchodu do důchodu?',
      text: [
        'Vývoj vašich úspor nelze přesně předpovědět, proto uvádíme tři možné scénáře. Konečný důchodový příjem závisí zčásti na vašem současném věku (čím jste mladší, tím déle spoříte) a zčásti na vývoji trhu. Vyplacenou částku ovlivňují i daňové předpisy v místě vašeho bydliště. Měsíční částky vycházejí z 10letého horizontu.',
      ],
    },
    contributions: {
      given: 'Za předpokladu, že si do tohoto PEPP budete na důchod spořit',
      once: '{0} jednorázově',
      and: 'a následně',
      monthly: '{0} měsíčně',
      increasing: 's navyšováním',
      inflation:
        'Částky uvádíme po zohlednění inflace, protože růst cenové hladiny může ovlivnit úspory v jakékoli podobě.*',
      age: 'Váš současný věk:',
      years,
    },
    outcomes: {
      min: 'Pokud se vaše investice **nevyvíjejí dobře**, mohli byste obdržet',
      avg: 'Pokud se vaše investice vyvíjejí **poměrně dobře**, mohli byste obdržet:',
      max: 'Pokud se vaše investice vyvíjejí **velmi dobře**, mohli byste obdržet:',
    },
    once: 'Jednorázově',
    monthly: 'Měsíčně',
    footnote: '* Příklad: při roční inflaci 2 % si za čtyřicet let koupíte za 2 500 Kč tolik, co dnes za 1 132 Kč.',
  },

  firm: {
    heading: `Co se stane, když společnost ${firm.company}, nebude schopna vyplácet?`,
    question: {
      heading: `Co když ${firm.name} nebude schopné vyplácet?`,
      text: [
        'Jsme obchodník s cennými papíry a majetek střadatelů vedeme odděleně od vlastního majetku. To, jak se daří nám, proto nemá vliv na váš majetek ani na jeho vyplacení.',
        `Jsme zapojeni do systému ochrany klientského majetku, který zajišťuje slovenský Garanční fond investic (Garančný fond investícií). Pokud se majetek stane podle zákona nedostupným, fond vyplatí náhradu; chráněn je do výše 50 000 €. Více o systému náhrad a naše výroční zprávy najdete na <${documents}>.`,
      ],
    },
  },

  costs: {
    heading: 'S jakými náklady je investice spojena?',
    once: {
      heading: 'Jednorázové náklady',
      total: 'Celkové jednorázové náklady účtované za sjednání produktu:',
      closing: 'Pokud účet vypovíte do pěti let od jeho otevření, zaplatíte jednorázový poplatek ve výši:',
    },
    yearly: {
      heading: 'Roční náklady',
      rate: 'Tyto náklady představují procentuální podíl vašich vložených úspor',
      amount: 'Tolik by měly činit předpokládané roční náklady',
      note: 'Celkové náklady tvoří náš poplatek 0,6 %, slovenská daň z přidané hodnoty ve výši 0,14 % z hodnoty úspor a vnitřní poplatky jednotlivých fondů ETF od 0,16 % do 0,22 %, které se v čase mění.',
    },
  },

  conditions: {
    heading: 'Jaké jsou konkrétní požadavky na podúčet odpovídající České republice?',
    saving: {
      heading: 'Požadavky na období vkládání příspěvků',
      text: [
        `Střadatel nebo jeho zaměstnavatel přispívá částkou nejméně ${limits.cs.leastPayment}. Vaše příspěvky snižují základ daně z příjmů nejvýše o ${limits.cs.deductible} ročně; příspěvky zaměstnavatele jsou do ${limits.cs.fromEmployer} ročně osvobozeny od daně z příjmů i od sociálního a zdravotního pojištění. Oba limity jsou společné pro všechny daňově podporované produkty spoření na stáří a pro pojištění dlouhodobé péče. Příjmy v období vkládání příspěvků jsou osvobozeny od daně, pokud indexové fondy držíte déle než 3 roky; jinak se zdaňují jako ostatní příjmy.`,
      ],
    },
    payout: {
      heading: 'Požadavky na období vyplácení dávek',
      text: [
        'O vyplácení nás můžete požádat kdykoli. Pokud to bude dříve než po 120 kalendářních měsících od uzavření smlouvy nebo před kalendářním rokem, ve kterém dosáhnete 60 let, můžete přijít o daňové zvýhodnění a mít povinnost vrátit využitou daňovou podporu. Příjmy v období vyplácení jsou osvobozeny od daně, pokud indexové fondy držíte déle než 3 roky; jinak se zdaňují jako ostatní příjmy.',
      ],
    },
  },

  complaints: {
    heading: 'Jakým způsobem mohu podat stížnost?',
    text: [
      `Stížnost nám pošlete e-mailem na <mailto:${firm.email}> nebo písemně na adresu ${[firm.company, ...firm.address, country].join(', ')}. Pokud nebudete s výsledkem spokojeni, můžete se obrátit na Národní banku Slovenska, na Českou národní banku nebo využít mimosoudní řešení sporů u finančního arbitra.`,
      `Jak si stěžovat, jaká máte přitom práva a povinnosti a jak se odvolat, se podrobně dočtete na <${documents}>`,
    ],
  },
}
