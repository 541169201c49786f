/*
 * Builds the Croatian wording of the PEPP key information document as one object, checked against
 * KidTexts. The constants at the top hold what several sections share, and the object literal
 * reads them, together with firm and limits, once while the module loads; from then on the strings
 * are fixed. Amounts, periods and the risk class stay open as {0} and {1} for the code that shows
 * the texts to fill in. The dayjs import binds no name: it runs for its side effect, registering
 * the hr locale without making it the global one, so dropping it raises no type error but leaves
 * that locale unregistered.
 */
import 'dayjs/locale/hr'
import { firm } from '../firm'
import { limits } from '../limits'
import type { KidTexts } from '../texts'
import { yearsIn } from '../years'

/**
 * Link target for eight sections, from the note in product.money down to the last line of
 * complaints, so a moved page needs one edit here. The sentences put it between < and >, the same
 * form the register link and the mailto address use, and a closing full stop stands after the > so
 * that it can't become part of the address. The constant must stay above texts: the template
 * literals there read it while the module loads, and a const read before its line has run throws.
 * By contrast, page: 'hr' in intro.provider is a bare path piece that has not gone through
 * firm.page.
 */
const documents = firm.page('hr/propisi')
/**
 * The provider's country, not that of the sub-account, which is Croatia and is named in
 * conditions. It appears as a field of intro.provider and as the last part of the postal address
 * in complaints. There the address entries are spread between company and country, so two entries
 * would give four parts separated by commas; firm.address therefore has to be a list, since
 * spreading a plain string would split it into letters. The word is in the nominative and fits
 * just those two places: sentences that need “Slovačke” or “slovački” write it out, and have to be
 * edited by hand if the country changes.
 */
const country = 'Slovačka'
/**
 * Third paragraph under both strategy keys in product.money, so one edit changes both. It gives
 * the common end point, while the first paragraph under each key gives the start. Under key 10 all
 * payments go into shares, so reaching three fifths means moving 40 of every 100 € into bonds,
 * price changes aside; under key 8 four fifths are in shares, so 20 of every 100 € move. The
 * wording has to stay true for both starts. It states an aim and no guarantee, in line with
 * product.guarantee and risk.loss, and the ten years and the fifths are plain words that no
 * constant keeps up to date.
 */
const derisking =
  'Rizik počinjemo smanjivati 10 godina prije dobi za umirovljenje. Dio imovine tada automatski premještamo iz dionica u obveznice, i to tim brže što ste stariji. U dobi za umirovljenje tri petine imovine čine dionice, a dvije petine obveznice; cilj je da uloženu imovinu dobijete natrag.'
/**
 * Word forms for a number of years in the order Croatian needs them: 1 godina, 2 godine, 5 godina.
 * The first and third look alike but are nominative singular and genitive plural, so neither is a
 * leftover. The ending of the number decides, except for 11 to 14: 22 godine, but 12 godina.
 * intro.performance and risk.contributions share this set because the count stands by itself
 * there. In risk.loss it follows “nakon”, which takes the genitive, so that section makes its own
 * set: nakon 1 godine, 2 godine, 5 godina. Reusing this one there would give the wrong “nakon 1
 * godina”.
 */
const years = yearsIn('hr', 'godina', 'godine', 'godina')

/**
 * The KidTexts annotation turns a missing or misspelt section into a compile error, but can't
 * catch a wrong figure. Amounts from limits stand in sentences that name no currency, so the value
 * must bring its own. Other figures are typed in and need recalculating by hand: 100 / 1.02^40 is
 * about 45.3, hence 45 € in the footnote, and 0.6 + 0.14 plus 0.16 to 0.22 makes 0.90 to 0.96 % a
 * year. intro.risk.guarantee quotes product.guarantee.heading word for word, so change them
 * together. Three payouts have chosen and detail, matching “tri oblika isplate”; lifelong has just
 * a name, and death.text says it isn't offered.
 */
export const texts: KidTexts = {
  language: 'hr',
  intro: {
    heading: 'Paneuropski osobni mirovinski proizvod (PEPP)',
    name: 'Dokument s ključnim informacijama (KID)',
    purpose:
      'U ovom ćete dokumentu pronaći ključne informacije o paneuropskom osobnom mirovinskom proizvodu (PEPP). To nije promidžbeni materijal. Te su informacije propisane zakonom kako bi vam pomogle razumjeti prirodu, rizike, troškove te moguće dobitke i gubitke ovog PEPP-a i usporediti ga s drugim PEPP-ovima.',
    summary: 'Kratak pregled PEPP-a',
    performance: {
      heading: 'Učinku:',
      given: 'Ako doprinosite:',
      once: '{0} jednokratno',
      and: 'i',
      monthly: '{0} mjesečno',
      increasing: 's povećanjima uloga',
      period: 'U razdoblju:',
      years,
      range: 'Mogli biste dobiti:',
      to: 'do',
      outcome: 'Stvarni rezultat ovisi o kretanju tržišta i o uspješnosti vaših ulaganja.',
    },
    costs: { heading: 'Trošak', yearly: 'Godišnji trošak:', ofSavings: 'vaše akumulirane ušteđevine' },
    risk: {
      scale: [
        ['Manji rizik', 'Stabilnije'],
        ['Veći rizik', 'ali bolje šanse za veće prinose'],
      ],
      heading: 'Rizik',
      rated: 'Ovaj mirovinski proizvod je klasificiran kao **{0}** od 4',
      guarantee:
        'Proizvod ne pruža jamstvo. Više ćete saznati u dijelu 1, uz pitanje „Pruža li se jamstvo za moju štednju?”',
    },
    provider: {
      duration:
        'Proizvod opisan u ovom dokumentu dugoročan je, novac se iz njega prijevremeno može isplatiti samo u ograničenim slučajevima, a ugovor se ne može raskinuti u svakom trenutku.',
      product: { label: 'Naziv Proizvoda:', name: 'Kelvo PEPP' },
      company: 'Pružatelj:',
      companyNumber: 'MIB:',
      country,
      phone: '+385 1 5555 010',
      page: 'hr',
      registration: 'Registarski broj:',
      authority: ['Nadležno tijelo:', 'Narodna banka Slovačke'],
      type: 'Vrsta proizvoda:',
      strategy: { basic: 'Osnovni PEPP', alternative: 'Alternativni PEPP - konzervativni' },
      subAccount: 'Hrvatski podračun',
      date: 'Datum:',
    },
  },

  product: {
    heading: 'Kakav je ovo proizvod?',
    money: {
      heading: 'Kako se moj novac ulaže?',
      byStrategy: {
        10: [
          'Sve vaše uplate dugoročno ulažemo u dionice najvećih svjetskih društava. Cilj je visok prinos uz prihvatljiv rizik, a pritom se služimo indeksnim fondovima s niskim troškovima (ETF).',
          'Štednja za mirovinu dugo traje, a na dugi su rok dionice pravi alat: njihov prinos ovisi o dobiti društava i o cijenama dionica. Kako se približava dob za umirovljenje, dio štednje premještamo u stabilnije obveznice, čiji prinos ovisi o kamatnim stopama. Očekivani prinos zato dolazi iz obaju izvora.',
          derisking,
        ],
        8: [
          'Četiri petine vaših uplata ulažemo u dionice najvećih svjetskih društava, a ostatak u državne i korporativne obveznice. Pritom se služimo indeksnim fondovima s niskim troškovima (ETF).',
          'Štednja za mirovinu dugo traje, a na dugi su rok pravi alati i dionice i obveznice. Prinos dionica ovisi o dobiti društava i o cijenama dionica, a prinos obveznica o kamatnim stopama.',
          derisking,
        ],
      },
      text: [
        'Ovlašteni smo trgovac vrijednosnim papirima i vašu štednju vodimo na odvojenom računu imovine prema pravilima europske direktive MiFID II. Ulaganje je povezano s rizicima. Što dulje štedite i što više uplatite, to višu mirovinu možete očekivati.',
      ],
      note: `Informacije o dosadašnjim rezultatima proizvoda pronaći ćete na <${documents}>`,
    },
    saver: {
      heading: 'Kome je ovaj proizvod namijenjen?',
      text: [
        'Za mirovinu se štedi dugo, a ovaj proizvod možete ponijeti sa sobom i u drugu zemlju. Zato je privlačan mladima i onima koji se zbog posla sele unutar Europske unije. Prikladan je za štediše koji svoju mirovinsku štednju žele uvećati na tržištima kapitala i zauzvrat prihvaćaju određeni rizik.',
      ],
      byStrategy: {
        10: [
          'Ova ulagačka opcija prikladna je i za štediše bez prethodnog znanja i iskustva koji su spremni snositi prosječan rizik.',
        ],
        8: [
          'Ova ulagačka opcija prikladna je i za štediše bez prethodnog znanja i iskustva koji su spremni snositi samo manji rizik.',
        ],
      },
    },
    guarantee: {
      heading: 'Pruža li se jamstvo za moju štednju?',
      text: [
        'PEPP može vaš novac zaštititi na dva načina: ili pruža jamstvo ili poduzima mjere kojima se rizik od gubitka svodi na najmanju mjeru. Za ovaj PEPP vrijedi označena mogućnost:',
      ],
      options: [
        'Jamstvo se pruža: pri odlasku u mirovinu vraća vam se barem sav uplaćeni novac nakon odbitka troškova i naknada.',
        'Jamstvo se ne pruža. Tehnikom smanjenja rizika ipak se nastoji postići da vam se kapital vrati.',
      ],
    },
    retirement: {
      heading: 'Što se događa kad odem u mirovinu?',
      text: ['PEPP poznaje više oblika mirovinskog prihoda. Mi nudimo tri oblika isplate i među njima možete birati:'],
      payouts: {
        lifelong: { name: 'Renta i doživotna isplata' },
        onetime: {
          name: 'Jednokratna isplata',
          chosen: 'Jednokratna isplata',
          detail: { heading: 'Jednokratna isplata:', text: 'Isplaćujemo vam cijeli ušteđeni iznos odjednom.' },
        },
        monthly: {
          name: 'Slobodno povlačenje sredstava',
          chosen: 'Postupno povlačenje',
          detail: {
            heading: 'Postupno povlačenje/povlačenje iz programa:',
            text: 'Iznos mjesečne mirovine ovisi o vrijednosti imovine i o broju godina tijekom kojih je isplaćujemo.',
          },
        },
        combination: {
          name: 'Kombinacija navedenih oblika',
          chosen: 'Kombinacija navedenih oblika',
          detail: {
            heading: 'Kombinacija navedenih oblika:',
            text: 'Možete započeti programirano povlačenje i poslije zatražiti jednokratnu isplatu svega što je ostalo na podračunu PEPP-a ili dio uzeti jednokratno, a ostatak postupno.',
          },
        },
      },
      chosen: 'Vi ste odabrali:',
      change:
        'Oblik isplate možete besplatno promijeniti godinu dana prije početka faze isplate, na njezinu početku ili pri promjeni pružatelja. Pojedini oblici funkcioniraju ovako:',
      note: 'Koliko biste u mirovini mogli primati, saznat ćete u dijelu 2.',
    },
    death: {
      heading:
        'Što se događa s mojom štednjom u PEPP-u ako umrem, postanem osoba s invaliditetom ili živim dulje nego što predviđa ugovor o PEPP-u?',
      text: [
        '**Ako umrete prije odlaska u mirovinu**\nVaša se štednja nasljeđuje prema propisima o nasljeđivanju. Nasljednici biraju jednokratnu isplatu ili nastavak programiranog povlačenja, pri čemu za taj račun PEPP-a postaju naši klijenti.',
        '**Ako više ne možete uplaćivati**\nPri djelomičnom ili potpunom gubitku radne sposobnosti prijevremenu isplatu odobravamo na temelju rješenja Hrvatskog zavoda za mirovinsko osiguranje. Ako ste dugotrajno nezaposleni i imate pravo na mirovinu iz PEPP-a, možete besplatno dobiti jednokratnu isplatu, postupno povlačenje ili njihovu kombinaciju.',
        '**Ako ste odabrali mjesečnu isplatu i živite dulje nego što predviđa ugovor**\nPri postupnom povlačenju novac se tijekom mirovine može potrošiti. Doživotnu isplatu, pri kojoj biste mirovinu iz PEPP-a primali do smrti, ne nudimo.',
      ],
    },
    moving: {
      heading: 'Što se događa ako se preselim u drugu zemlju?',
      text: [
        'Ako se preselite u državu članicu u kojoj ne otvaramo podračun, možete i dalje uplaćivati na podračun koji ste posljednji otvorili ili bez odgode promijeniti pružatelja.',
        'Europsko nadzorno tijelo za osiguranje i strukovno mirovinsko osiguranje (EIOPA) vodi javni registar pružatelja PEPP-a. U njemu ćete pronaći u kojim se državama članicama PEPP-ovi nude i koji uvjeti ondje vrijede za fazu uplate i fazu isplate. Mi vodimo slovačke, češke, hrvatske i poljske podračune.',
      ],
      note: `Više o prenosivosti pronaći ćete na <${firm.register}> i <${documents}>`,
    },
    ending: {
      heading: 'Mogu li prijevremeno prekinuti ugovor?',
      text: [
        'Ne, odustanak od ugovora nije moguć. Ugovor traje do dobi za umirovljenje i do isplate mirovine; iznimka su samo prijevremene isplate zbog gubitka radne sposobnosti i dugotrajne nezaposlenosti, koje smo opisali gore. Uplate ipak možete u svakom trenutku prekinuti i poslije nastaviti. Naknadu za upravljanje štednjom i za vrijeme prekida plaćate u uobičajenom iznosu.',
      ],
    },
    provider: {
      heading: 'Mogu li promijeniti svojeg PEPP pružatelja?',
      text: [
        'Da. Promjena je besplatna ako je od sklapanja ugovora ili od posljednje promjene prošlo najmanje 5 godina i ako se prenosi samo novac. Za prijenos vrijednosnih papira plaćate naknadu od najviše 0,5 % prenesene imovine.',
        'Najkraće razdoblje ne vrijedi ako želite podračun u zemlji u kojoj ne pružamo uslugu, ni u slučajevima koje određuju opći uvjeti poslovanja.',
      ],
    },
    option: {
      heading: 'Mogu li promijeniti svoju ulagačku opciju?',
      text: ['Da, drugu ulagačku opciju možete odabrati u svakom trenutku i besplatno.'],
    },
    sustainability: {
      heading: 'Hoće li se moj novac ulagati na održiv način?',
      text: [
        'Ulažemo putem indeksnih ETF fondova kojima se upravlja pasivno. Pri njihovu odabiru zato ne uzimamo u obzir kriterije Europske unije za održiva ulaganja ni rizike održivosti.',
      ],
      note: `Više o načelima naše ulagačke politike s obzirom na održivost pronaći ćete na <${documents}>`,
    },
    law: {
      heading: 'Je li postupak uređen zakonom Republike Slovačke?',
      text: [
        `Da, ugovor je uređen slovačkim pravom, a s nama možete komunicirati na hrvatskom, slovačkom ili engleskom jeziku ili na jeziku na kojem je objavljena dokumentacija na stranici <${documents}>.`,
      ],
    },
    regret: {
      heading: 'Mogu li otkazati ugovor ili se predomisliti?',
      text: [
        'Ugovor se ne može prijevremeno otkazati niti se od njega može odustati. Možete, međutim, promijeniti pružatelja PEPP-a.',
      ],
    },
  },

  risk: {
    heading: 'Koji su rizici i što bih mogao dobiti zauzvrat?',
    profile: {
      heading: 'Koji je profil rizika ovog proizvoda?',
      text: [
        'Zbirni pokazatelj rizika svrstava ovaj mirovinski proizvod u razred **{0}** od 4. Što dulje štedite, to je manji rizik od gubitka, a s njime i pokazatelj.',
      ],
      scale: [
        ['Manji rizik', 'Stabilnija, ali vjerojatno niža mirovina'],
        ['Veći rizik', 'ali vjerojatno viša mirovina'],
      ],
      note: `Pokazatelj rizika PEPP-a razlikuje se od pokazatelja koji se upotrebljava za fondove, strukturirane proizvode i životna osiguranja povezana s ulaganjem. Služi za usporedbu ponuda pružatelja PEPP-a. Više o načinu njegova izračuna pronaći ćete na <${documents}>`,
    },
    loss: {
      years: yearsIn('hr', 'godine', 'godine', 'godina'),
      heading: 'Postoji li rizik da ću izgubiti sav svoj uloženi kapital?',
      text: [
        'Vjerojatnost da ćete izgubiti svu uloženu imovinu vrlo je mala. Ulažemo je u likvidne i kvalitetne dioničke i obvezničke ETF fondove sa širokom diversifikacijom. Kako se bliži kraj štednje, tehnika smanjenja rizika postupno je premješta u manje rizične instrumente.',
        'PEPP utemeljen na tehnici smanjenja rizika nastoji postići da vam se uloženi kapital vrati nakon odbitka troškova. Za razliku od PEPP-a s jamstvom na kapital, ne postoji obveza da vam se vrati.',
      ],
      note: `Pri vrlo nepovoljnom kretanju tržišta nakon {0} mogli biste uštedjeti **{1}**, uzimajući u obzir inflaciju. Kako scenariji nastaju, saznat ćete na <${documents}>`,
    },
    retirement: {
      heading: 'Što mogu očekivati kad odem u mirovinu?',
      text: [
        'Kretanje vaše štednje nije moguće točno predvidjeti, zato navodimo tri moguća scenarija. Konačni mirovinski prihod dijelom ovisi o vašoj sadašnjoj dobi (što ste mlađi, to dulje štedite), a dijelom o kretanju tržišta. Na isplaćeni iznos utječu i porezni propisi u mjestu vašeg prebivališta. Mjesečni iznosi temelje se na razdoblju od 10 godina.',
      ],
    },
    contributions: {
      given: 'Pod uvjetom da u ovaj PEPP investirate',
      once: 'jednokratno {0}',
      and: 'a zatim',
      monthly: 'mjesečno {0}',
      increasing: 's povećanjima uloga',
      inflation:
        'Iznose navodimo uzimajući u obzir inflaciju jer rast opće razine cijena može utjecati na štednju u bilo kojem obliku.*',
      age: 'Vaša trenutna dob:',
      years,
    },
    outcomes: {
      min: 'Ako prinos vaših ulaganja **bude nizak**, mogli biste ostvariti:',
      avg: 'Ako prinos vaših ulaganja **bude umjeren**, mogli biste ostvariti:',
      max: 'Ako prinos vaših ulaganja **bude visok**, mogli biste ostvariti:',
    },
    once: 'Jednokratno',
    monthly: 'Mjesečno',
    footnote:
      '* Primjer: uz godišnju inflaciju od 2 % za četrdeset ćete godina za 100 € kupiti onoliko koliko danas za 45 €.',
  },

  firm: {
    heading: `Što se događa ako društvo ${firm.company}, ne bude u mogućnosti isplaćivati?`,
    question: {
      heading: `Što ako ${firm.name} ne bude u mogućnosti isplaćivati?`,
      text: [
        'Trgovac smo vrijednosnim papirima i imovinu štediša vodimo odvojeno od vlastite imovine. Naše poslovanje zato ne utječe ni na vašu imovinu ni na njezinu isplatu.',
        `Uključeni smo u sustav zaštite imovine klijenata koji osigurava slovački fond za zaštitu ulaganja (Garančný fond investícií). Ako imovina prema zakonu postane nedostupna, fond isplaćuje naknadu; imovina je zaštićena do 50 000 €. Više o sustavu naknada i naša godišnja izvješća pronaći ćete na <${documents}>.`,
      ],
    },
  },

  costs: {
    heading: 'Koji su troškovi?',
    once: {
      heading: 'Jednokratni troškovi',
      total: 'Ukupni jednokratni troškovi pri potpisivanju ugovora o proizvodu:',
      closing: 'Ako otkažete svoj račun unutar pet godina od otvaranja, platit ćete jednokratnu naknadu u iznosu od:',
    },
    yearly: {
      heading: 'Godišnji troškovi',
      rate: 'Ovi troškovi predstavljaju postotni udio vaše položene štednje',
      amount: 'Ovo su očekivani godišnji troškovi',
      note: 'Ukupne troškove čine naša naknada od 0,6 %, slovački porez na dodanu vrijednost u visini od 0,14 % vrijednosti štednje i unutarnje naknade pojedinih ETF fondova od 0,16 % do 0,22 %, koje se s vremenom mijenjaju.',
    },
  },

  conditions: {
    heading: 'Koji posebni zahtjevi za podračune vrijede u Republici Hrvatskoj?',
    saving: {
      heading: 'Zahtjevi u pogledu faze uplate',
      text: [
        `Štedjeti može svaka fizička osoba; za maloljetnike i osobe bez poslovne sposobnosti ugovor potpisuje zakonski zastupnik ili skrbnik. Poslodavci koji za svoje radnike, uz njihov pristanak, uplaćuju premije dobrovoljnog mirovinskog osiguranja oslobođeni su poreza na dohodak do ${limits.hr.fromEmployer.monthly} mjesečno, odnosno ${limits.hr.fromEmployer.yearly} godišnje.`,
        `Jednako su oslobođene i samozaposlene osobe kad premije uplaćuju za svoje radnike ili za sebe. Štediša ili njegov poslodavac uplaćuje najmanje ${limits.hr.leastPayment}.`,
      ],
    },
    payout: {
      heading: 'Zahtjevi u pogledu faze isplate',
      text: [
        'Pravo na mirovinu iz PEPP-a stječete najranije s navršenih 55 godina. Na isplate mirovine ne plaćaju se ni porez na kapitalnu dobit ni porez na dohodak.',
      ],
    },
  },

  complaints: {
    heading: 'Kako mogu podnijeti pritužbu?',
    text: [
      `Pritužbu nam pošaljite e-poštom na <mailto:${firm.email}> ili pisanim putem na adresu ${[firm.company, ...firm.address, country].join(', ')}. Ako niste zadovoljni ishodom, možete se obratiti Narodnoj banci Slovačke ili Hrvatskoj agenciji za nadzor financijskih usluga ili pokrenuti alternativno rješavanje spora.`,
      `Kako podnijeti pritužbu, koja prava i obveze pritom imate i kako se žaliti, podrobno je opisano na <${documents}>`,
    ],
  },
}
