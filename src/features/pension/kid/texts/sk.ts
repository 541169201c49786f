import { firm } from '../firm'
import { limits } from '../limits'
import type { KidTexts } from '../texts'
import { yearsIn } from '../years'

const documents = firm.page('sk/predpisy')
const derisking =
  'Riziko začneme znižovať 10 rokov pred dôchodkovým vekom. Časť majetku vtedy automaticky presúvame z akcií do dlhopisov, a to tým rýchlejšie, čím ste starší. V dôchodkovom veku tvoria tri pätiny majetku akcie a dve pätiny dlhopisy; cieľom je, aby ste investovaný majetok získali späť.'
const years = yearsIn('sk', 'rok', 'roky', 'rokov')

export const texts: KidTexts = {
  language: 'sk',
  intro: {
    heading: 'Celoeurópsky osobný dôchodkový produkt (PEPP)',
    name: 'Dokument s kľúčovými informáciami (KID)',
    purpose:
      'V tomto dokumente nájdete kľúčové informácie o celoeurópskom osobnom dôchodkovom produkte (PEPP). Nie je to marketingový materiál. Tieto informácie vyžaduje zákon, aby vám pomohli pochopiť povahu, riziká, náklady, možné výnosy a straty tohto PEPP a porovnať ho s inými PEPP.',
    summary: 'PEPP v skratke',
    performance: {
      heading: 'Výkonnosť',
      given: 'Ak prispievate:',
      once: '{0} jednorazovo',
      and: 'a',
      monthly: '{0}/mesiac',
      increasing: 's navyšovaním',
      period: 'Počas obdobia:',
      years,
      range: 'Môžete získať:',
      to: 'až',
      outcome: 'Skutočný výsledok závisí od vývoja na trhoch a od toho, ako sa bude dariť vašim investíciám.',
    },
    costs: { heading: 'Náklady', yearly: 'Ročné náklady:', ofSavings: 'z vašich naakumulovaných úspor' },
    risk: {
      scale: [
        ['Nižšie riziko', 'Stabilnejšie'],
        ['Vyššie riziko', 'ale väčšia šanca na vyššie odmeny'],
      ],
      heading: 'Riziko',
      rated: 'Tento dôchodkový produkt bol klasifikovaný ako **{0}** z 4',
      guarantee: 'Produkt neposkytuje záruku. Viac sa dozviete v časti 1 pri otázke „Sú moje úspory zaručené?“',
    },
    provider: {
      duration:
        'Produkt opísaný v tomto dokumente je dlhodobý, predčasne sa z neho dá vyplatiť len v obmedzených prípadoch a nemožno ho kedykoľvek ukončiť.',
      product: { label: 'Názov produktu:', name: 'Kelvo PEPP' },
      company: 'Poskytovateľ:',
      companyNumber: 'IČO:',
      phone: '+421 2 5555 0100',
      page: 'sk',
      registration: 'Registračné číslo:',
      authority: ['Príslušný orgán:', 'Národná banka Slovenska'],
      type: 'Typ produktu:',
      strategy: { basic: 'Základný PEPP', alternative: 'Alternatívny PEPP - konzervatívny' },
      subAccount: 'Slovenský podúčet',
      date: 'Dátum:',
    },
  },

  product: {
    heading: 'O aký produkt ide?',
    money: {
      heading: 'Ako sú investované moje peniaze?',
      byStrategy: {
        10: [
          'Všetky vaše príspevky dlhodobo investujeme do akcií najväčších svetových spoločností. Cieľom je vysoký výnos pri prijateľnom riziku a využívame na to nízkonákladové indexové fondy (ETF).',
          'Sporenie na dôchodok trvá dlho a na dlhom horizonte sú správnym nástrojom akcie: ich výnos závisí od ziskov spoločností a od cien akcií. S blížiacim sa dôchodkovým vekom presúvame časť úspor do stabilnejších dlhopisov, ktorých výnos sa riadi úrokovými sadzbami. Očakávaný výnos preto pochádza z oboch zdrojov.',
          derisking,
        ],
        8: [
          'Štyri pätiny vašich príspevkov investujeme do akcií najväčších svetových spoločností a zvyšok do štátnych a podnikových dlhopisov. Využívame na to nízkonákladové indexové fondy (ETF).',
          'Sporenie na dôchodok trvá dlho a na dlhom horizonte sú správnymi nástrojmi akcie aj dlhopisy. Výnos akcií závisí od ziskov spoločností a od cien akcií, výnos dlhopisov od úrokových sadzieb.',
          derisking,
        ],
      },
      text: [
        'Sme licencovaný obchodník s cennými papiermi a vaše úspory vedieme na oddelenom majetkovom účte podľa pravidiel európskej smernice MiFID II. S investovaním sú spojené riziká. Čím dlhšie sporíte a čím viac odložíte, tým vyšší dôchodok môžete očakávať.',
      ],
      note: `Informácie o výkonnosti produktu v minulosti nájdete na <${documents}>`,
    },
    saver: {
      heading: 'Pre koho je produkt určený?',
      text: [
        'Na dôchodok sa sporí dlho a tento produkt si môžete vziať so sebou aj do inej krajiny. Je preto zaujímavý pre mladých ľudí a pre tých, ktorí sa za prácou sťahujú po Európskej únii. Hodí sa sporiteľom, ktorí chcú svoje úspory na dôchodok zhodnocovať na kapitálových trhoch a výmenou za to prijmú určité riziko.',
      ],
      byStrategy: {
        10: [
          'Táto investičná možnosť je vhodná aj pre sporiteľov bez predchádzajúcich vedomostí a skúseností, ktorí sú ochotní znášať priemerné riziko.',
        ],
        8: [
          'Táto investičná možnosť je vhodná aj pre sporiteľov bez predchádzajúcich vedomostí a skúseností, ktorí sú ochotní znášať len nižšie riziko.',
        ],
      },
    },
    guarantee: {
      heading: 'Sú moje úspory zaručené?',
      text: [
        'PEPP môže vaše peniaze chrániť dvoma spôsobmi: buď poskytne záruku, alebo prijme opatrenia, ktoré riziko straty čo najviac obmedzia. Pre tento PEPP platí označená možnosť:',
      ],
      options: [
        'Záruka sa poskytuje: pri odchode do dôchodku dostanete späť aspoň všetky zaplatené peniaze po odpočítaní nákladov a poplatkov.',
        'Záruka sa neposkytuje. Technika zmierňovania rizika však má za cieľ, aby ste svoj kapitál získali späť.',
      ],
    },
    retirement: {
      heading: 'Čo sa stane, keď odídem do dôchodku?',
      text: ['PEPP pozná viac foriem dôchodkového príjmu. My ponúkame dve z nich a vy si medzi nimi môžete vybrať:'],
      payouts: {
        lifelong: { name: 'Anuita a celoživotné vyplácanie' },
        onetime: {
          name: 'Jednorazové vyrovnanie',
          chosen: 'Jednorazové vyrovnanie',
          detail: {
            heading: 'Jednorazové vyrovnanie',
            text: 'Vyplatíme vám celú nasporenú sumu. Urobíme to, ak je nižšia ako štvornásobok priemernej mesačnej mzdy na Slovensku alebo ak o to požiadate päť rokov po dosiahnutí dôchodkového veku.',
          },
        },
        monthly: {
          name: 'Postupné čerpanie prostriedkov',
          chosen: 'Postupné čerpanie prostriedkov',
          detail: {
            heading: 'Postupné čerpanie prostriedkov/Programový výber:',
            text: 'Výška mesačného dôchodku závisí od hodnoty majetku a od počtu rokov, počas ktorých ho vyplácame. Dôchodok dostávate najmenej dovtedy, kým neuplynie päť rokov od dosiahnutia dôchodkového veku.',
          },
        },
        combination: { name: 'Kombinácia uvedených možností' },
      },
      chosen: 'Vy ste si zvolili:',
      change:
        'Formu výplaty môžete bezplatne zmeniť rok pred začiatkom výplatnej fázy, na jej začiatku alebo pri zmene poskytovateľa. Takto jednotlivé formy fungujú:',
      note: 'Koľko by ste v dôchodku mohli dostávať, sa dozviete v časti 2.',
    },
    death: {
      heading:
        'Čo sa stane s mojimi úsporami v PEPP, ak zomriem, budem mať zdravotné postihnutie alebo sa dožijem vyššieho veku, než predpokladá zmluva o PEPP?',
      text: [
        '**Ak zomriete pred odchodom do dôchodku**\nNasporená suma sa stane súčasťou dedičstva.',
        '**Ak nemôžete ďalej prispievať**\nAk máte ťažké zdravotné postihnutie alebo ak ste sa po uzavretí zmluvy stali invalidom s poklesom schopnosti vykonávať zárobkovú činnosť o viac ako 70 %, môžeme vám celú sumu bezplatne vyplatiť naraz alebo vo forme, ktorú si zvolíte. Ak ste nezamestnaní dlhšie ako rok a máte aspoň 57 rokov, môžeme vám bezplatne povoliť jednorazovú alebo postupnú výplatu.',
        '**Ak ste si zvolili mesačné vyplácanie a žijete dlhšie, než predpokladá zmluva**\nPri postupnom čerpaní sa peniaze môžu počas dôchodku minúť. Celoživotné vyplácanie, pri ktorom by ste dôchodok z PEPP dostávali až do smrti, neponúkame.',
      ],
    },
    moving: {
      heading: 'Čo sa stane, ak sa presťahujem do inej krajiny?',
      text: [
        'Ak sa presťahujete do členského štátu, v ktorom podúčet neotvárame, môžete ďalej prispievať na podúčet, ktorý ste si otvorili naposledy, alebo bez odkladu zmeniť poskytovateľa.',
        'Európsky orgán pre poisťovníctvo a dôchodkové poistenie zamestnancov (EIOPA) vedie verejný register poskytovateľov PEPP. Zistíte z neho, v ktorých členských štátoch sa PEPP ponúkajú a aké podmienky tam platia pre sporiacu a výplatnú fázu. My vedieme slovenské, české, chorvátske a poľské podúčty.',
      ],
      note: `Viac o prenosnosti nájdete na <${firm.register}> a <${documents}>`,
    },
    ending: {
      heading: 'Môžem od zmluvy odstúpiť skôr?',
      text: [
        'Nie, od zmluvy nemožno odstúpiť. Trvá do dôchodkového veku a do vyplatenia dôchodku; výnimkou sú len predčasné výplaty pri zdravotnom postihnutí, invalidite a dlhodobej nezamestnanosti, ktoré sme opísali vyššie. Príspevky však môžete kedykoľvek prerušiť a potom v nich pokračovať. Poplatok za správu úspor platíte aj počas prerušenia v obvyklej výške.',
      ],
    },
    provider: {
      heading: 'Môžem zmeniť svojho poskytovateľa PEPP?',
      text: [
        'Áno. Zmena je bezplatná, ak od uzavretia zmluvy alebo od poslednej zmeny uplynulo aspoň 5 rokov a prevádzajú sa iba peniaze. Za prevod cenných papierov zaplatíte poplatok najviac 0,5 % prevádzaného majetku.',
        'Najkratšia lehota neplatí, ak chcete podúčet v krajine, v ktorej službu neposkytujeme, ani v prípadoch, ktoré určujú všeobecné obchodné podmienky.',
      ],
    },
    option: {
      heading: 'Môžem zmeniť svoju investičnú možnosť?',
      text: ['Áno, inú investičnú možnosť si môžete zvoliť kedykoľvek a bezplatne.'],
    },
    sustainability: {
      heading: 'Budú moje peniaze investované udržateľným spôsobom?',
      text: [
        'Investujeme prostredníctvom pasívne riadených indexových fondov ETF. Pri ich výbere preto nezohľadňujeme kritériá Európskej únie pre udržateľné investície ani riziká ohrozujúce udržateľnosť.',
      ],
      note: `Viac o zásadách našej investičnej politiky z hľadiska udržateľnosti nájdete na <${documents}>`,
    },
    law: {
      heading: 'Riadi sa daný postup právom Slovenskej republiky?',
      text: [
        `Áno, zmluva sa riadi slovenským právom a komunikovať s nami môžete po slovensky, po anglicky alebo v jazyku, v ktorom máme zverejnenú dokumentáciu na stránke <${documents}>.`,
      ],
    },
    regret: {
      heading: 'Môžem zrušiť zmluvu alebo zmeniť názor?',
      text: ['Zmluvu nemožno predčasne vypovedať ani od nej odstúpiť. Môžete však zmeniť poskytovateľa PEPP.'],
    },
  },

  risk: {
    heading: 'Aké sú riziká a čo môžem získať?',
    profile: {
      heading: 'Aký je rizikový profil tohto produktu?',
      text: [
        'Súhrnný ukazovateľ rizika zaraďuje tento dôchodkový produkt na stupeň **{0}** zo 4. Čím dlhšie sporíte, tým nižšie je riziko straty a s ním aj ukazovateľ.',
      ],
      scale: [
        ['Nižšie riziko', 'Stabilnejšie, ale pravdepodobne mierny dôchodok'],
        ['Vyššie riziko', 'ale pravdepodobne vyšší dôchodok'],
      ],
      note: `Ukazovateľ rizika PEPP sa líši od ukazovateľa, ktorý sa používa pri fondoch, štruktúrovaných produktoch a investičnom životnom poistení. Slúži na porovnanie ponúk poskytovateľov PEPP. Viac o spôsobe jeho výpočtu nájdete na <${documents}>`,
    },
    loss: {
      years: yearsIn('sk', 'roku', 'rokoch', 'rokoch'),
      heading: 'Existuje riziko, že stratím všetok investovaný majetok?',
      text: [
        'Pravdepodobnosť, že stratíte všetok investovaný majetok, je veľmi nízka. Investujeme ho do likvidných a kvalitných akciových a dlhopisových fondov ETF so širokou diverzifikáciou. Keď sa blíži koniec sporenia, technika zmierňovania rizika ho postupne presúva do menej rizikových nástrojov.',
        'PEPP založený na technike zmierňovania rizika má za cieľ, aby ste získali späť investovaný kapitál po odpočítaní nákladov. Na rozdiel od PEPP s kapitálovou zárukou však nemá povinnosť vám ho vrátiť.',
      ],
      note: `Pri veľmi nepriaznivom vývoji na trhu by ste si po {0} mohli nasporiť **{1}** po zohľadnení inflácie. Ako scenáre vznikajú, sa dozviete na <${documents}>`,
    },
    retirement: {
      heading: 'Čo môžem očakávať pri odchode do dôchodku?',
      text: [
        'Vývoj vašich úspor nemožno presne predpovedať, preto uvádzame tri možné scenáre. Konečný dôchodkový príjem závisí sčasti od vášho súčasného veku (čím ste mladší, tým dlhšie sporíte) a sčasti od vývoja na trhu. Vyplatenú sumu ovplyvňujú aj daňové predpisy v mieste vášho bydliska. Mesačné sumy vychádzajú z 10-ročného horizontu.',
      ],
    },
    contributions: {
      given: 'Za predpokladu, že investujete do tohto PEPP',
      once: '{0} jednorazovo',
      and: 'a následne',
      monthly: '{0} mesačne',
      increasing: 's navyšovaním',
      inflation:
        'Sumy uvádzame po zohľadnení inflácie, pretože rast cenovej hladiny môže ovplyvniť úspory v akejkoľvek podobe.*',
      age: 'Váš súčasný vek:',
      years,
    },
    outcomes: {
      min: 'Ak vaše investície budú dosahovať **slabé** výsledky, mohli by ste dostať:',
      avg: 'Ak vaše investície budú dosahovať **stredné** výsledky, mohli by ste dostať:',
      max: 'Ak vaše investície budú dosahovať **veľmi dobré** výsledky, mohli by ste dostať:',
    },
    once: 'Jednorazovo',
    monthly: 'Mesačne',
    footnote: '* Príklad: pri ročnej inflácii 2 % si o štyridsať rokov kúpite za 100 € toľko, čo dnes za 45 €.',
  },

  firm: {
    heading: `Čo sa stane, ak spoločnosť ${firm.company}, nebude schopná vyplácať?`,
    question: {
      heading: `Čo ak ${firm.name} nebude schopné vyplácať?`,
      text: [
        'Sme obchodník s cennými papiermi a majetok sporiteľov vedieme oddelene od vlastného majetku. Ako sa darí nám, preto nemá vplyv na váš majetok ani na jeho vyplatenie.',
        `Sme zapojení do systému ochrany klientskeho majetku, ktorý zabezpečuje Garančný fond investícií. Ak sa majetok stane podľa zákona nedostupným, fond vyplatí náhradu; chránený je do výšky 50 000 €. Viac o systéme náhrad a naše výročné správy nájdete na <${documents}>.`,
      ],
    },
  },

  costs: {
    heading: 'Aké sú náklady?',
    once: {
      heading: 'Jednorazové náklady',
      total: 'Celkové jednorazové náklady pri podpísaní zmluvy o produkte:',
      closing: 'Ak zrušíte účet do piatich rokov od jeho otvorenia, zaplatíte jednorazový poplatok vo výške:',
    },
    yearly: {
      heading: 'Ročné náklady',
      rate: 'Tieto náklady predstavujú percentuálny podiel vašich zaplatených úspor',
      amount: 'To by boli očakávané ročné náklady',
      note: 'Celkové náklady tvorí náš poplatok 0,6 %, slovenská daň z pridanej hodnoty vo výške 0,14 % z hodnoty úspor a vnútorné poplatky jednotlivých fondov ETF od 0,16 % do 0,22 %, ktoré sa v čase menia.',
    },
  },

  conditions: {
    heading: 'Aké sú osobitné požiadavky na podúčet odpovedajúce Slovenskej republike?',
    saving: {
      heading: 'Požiadavky na sporiacu fázu',
      text: [
        `Sporiť môžu len plnoleté fyzické osoby. Sporiteľ alebo jeho zamestnávateľ prispieva sumou najmenej ${limits.sk.leastPayment}.`,
        `Daňovým rezidentom Slovenskej republiky príspevky znižujú základ dane, najviac o ${limits.sk.deductible} ročne. Tento limit je spoločný s doplnkovým dôchodkovým sporením. Príjmy v sporiacej fáze sú oslobodené od dane.`,
      ],
    },
    payout: {
      heading: 'Požiadavky na výplatnú fázu',
      text: [
        'O vyplácanie nás môžete požiadať, keď vám vznikne nárok na starobný alebo predčasný starobný dôchodok alebo keď dovŕšite dôchodkový vek. Dávky patria do osobitného základu dane z príjmov z kapitálového majetku.',
      ],
    },
  },

  complaints: {
    heading: 'Ako sa môžem sťažovať?',
    text: [
      `Sťažnosť nám pošlite e-mailom na ${firm.email} alebo písomne na adresu ${[firm.company, ...firm.address].join(', ')}. Ak s výsledkom nebudete spokojní, môžete sa obrátiť na Národnú banku Slovenska, ktorá na nás dohliada, alebo využiť alternatívne riešenie sporov.`,
      `Ako sa sťažovať, aké máte pritom práva a povinnosti a ako sa odvolať, sa podrobne dočítate na <${documents}>`,
    ],
  },
}
