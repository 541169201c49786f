/*
 * Holds the Polish wording of the key information document, where the product is called OIPE, in
 * the same KidTexts shape as the Croatian texts. Loading the module registers the pl locale with
 * dayjs, then sets up the shared constants and finally the object, which works in the firm's
 * details and the least payment. The legal content is not a translation of the Croatian: here the
 * contract can be ended with three months' notice and the provider changed free of charge at any
 * time, while the Croatian text rules out the first and ties the second to five years. A rule must
 * therefore not be carried from one language to the other.
 */
import 'dayjs/locale/pl'
import { firm } from '../firm'
import { limits } from '../limits'
import type { KidTexts } from '../texts'
import { yearsIn } from '../years'

/**
 * Each language passes its own path to firm.page, so this link leads to Polish documentation and
 * must not be shared with the Croatian texts. The result is worked into the strings at load time,
 * which is why firm and limits are ordinary imports whose values must be ready before this line
 * runs. KidTexts is imported as a type and vanishes when compiled, so a module that defines that
 * type and also imports these texts makes no cycle at run time. In moving.note the link stands
 * next to firm.register, the public list of providers; the two lead to different things and can't
 * replace each other.
 */
const documents = firm.page('pl/dokumentacja')
/**
 * Nominative form for the country field in intro.provider and the end of the postal address in
 * complaints; “Słowacji” in the authority's name and in the question about the law is the genitive
 * and is written out there. In complaints the list is flattened with a spread before join(', ').
 * Without the spread, the inner list would be turned into text by itself, with bare commas: ['A',
 * ['B', 'C'], 'D'] joins to “A, B,C, D”, while the flattened list gives “A, B, C, D”. The order
 * company, address, country is the order in which the reader sees the parts.
 */
const country = 'Słowacja'
/**
 * Closes the explanation for both strategies, so it may mention only what they have in common: the
 * ten-year start, the pace that grows with age and the final split of three to two. Price changes
 * aside, 500 zł held wholly in shares under key 10 ends as 300 zł in shares and 200 zł in bonds;
 * under key 8 the shares start at 400 zł, so just 100 zł moves. product.saver.byStrategy uses the
 * same two keys and has to change along with product.money. Integer keys are listed in ascending
 * order when an object is looped over, so 8 comes before 10 there despite the order written.
 */
const derisking =
  'Ryzyko zaczynamy ograniczać 10 lat przed osiągnięciem wieku emerytalnego. Część aktywów przenosimy wtedy automatycznie z akcji do obligacji, w tempie, które rośnie z wiekiem. W wieku emerytalnym trzy piąte aktywów stanowią akcje, a dwie piąte obligacje; celem jest, aby zainwestowane środki do Ciebie wróciły.'
/**
 * Polish also needs three forms, but picks them differently from Croatian: 1 rok, 2 lata, 5 lat,
 * where “rok” serves the number 1 alone. So it is 21 lat, then 22 lata, yet 12 lat, because 12 to
 * 14 take the third form. intro.performance and risk.contributions use this set. risk.loss has the
 * period after “w ciągu”, which needs the genitive, and makes its own: 1 roku, 2 lat, 5 lat, with
 * the last two the same on purpose. In that note {1}, the amount, comes before {0}, the period, so
 * placeholders must be filled by number and not by their place in the sentence.
 */
const years = yearsIn('pl', 'rok', 'lata', 'lat')

/**
 * Several entries are pieces of one sentence. contributions runs from “Zakładając, że
 * zainwestujesz” through the amounts to closing, which the Croatian texts do without, and {0}
 * starts afresh in each piece. Payout names are in the accusative to follow “Wybrano”, while the
 * heading “Jednorazowa wypłata:” stands alone in the nominative. Just onetime and monthly have
 * chosen and detail, so those are the two forms explained. The footnote comes from 500 / 1.02^40,
 * about 226.4, and must be reworked if the rate or sum changes. In conditions the least payment
 * comes from limits; the yearly ceiling and the ages are typed in and need editing by hand.
 */
export const texts: KidTexts = {
  language: 'pl',
  intro: {
    heading: 'Ogólnoeuropejski Indywidualny Produkt Emerytalny (OIPE)',
    name: 'Dokument zawierający kluczowe informacje dotyczące OIPE (KID)',
    purpose:
      'W tym dokumencie znajdziesz kluczowe informacje o ogólnoeuropejskim indywidualnym produkcie emerytalnym (OIPE). Nie jest to materiał marketingowy. Podanie tych informacji jest wymagane prawem, aby pomóc Ci zrozumieć charakter tego OIPE, związane z nim ryzyko, koszty, możliwe zyski i straty oraz porównać go z innymi OIPE.',
    summary: 'OIPE w pigułce',
    performance: {
      heading: 'RENTOWNOŚĆ',
      given: 'Przy wkładzie w kwocie:',
      once: '{0} jednorazowo',
      and: 'i',
      monthly: '{0} miesięcznie',
      increasing: 'ze zwiększającą się wpłatą',
      period: 'Przez okres:',
      years,
      range: 'Możesz otrzymać:',
      to: 'do',
      outcome: 'Rzeczywisty wynik zależy od sytuacji na rynkach i od tego, jak poradzą sobie Twoje inwestycje.',
    },
    costs: { heading: 'Koszty', yearly: 'Roczne koszty:', ofSavings: 'zgromadzonych oszczędności' },
    risk: {
      scale: [
        ['Niższe ryzyko', 'Większa stabilność'],
        ['Wyższe ryzyko', 'Ale większa szansa na wyższy zysk'],
      ],
      heading: 'Ryzyko',
      rated: 'Ten produkt emerytalny zaklasyfikowano jako **{0}** na 4',
      guarantee:
        'Produkt nie daje gwarancji. Więcej przeczytasz w części 1, przy pytaniu „Czy moje oszczędności są gwarantowane?”',
    },
    provider: {
      duration:
        'Produkt opisany w tym dokumencie jest produktem długoterminowym, pieniądze można z niego wypłacić przed terminem tylko w ograniczonym zakresie i nie można go zakończyć w dowolnej chwili.',
      product: { label: 'Nazwa produktu:', name: 'Kelvo OIPE' },
      company: 'Dostawca:',
      companyNumber: 'ID:',
      country,
      phone: '+48 22 555 01 00',
      page: 'pl',
      registration: 'Numer rejestracji:',
      authority: ['Organ nadzoru:', 'Narodowy Bank Słowacji'],
      type: 'Rodzaj produktu:',
      strategy: { basic: 'Podstawowy OIPE', alternative: 'Alternatywny OIPE - Konserwatywny' },
      subAccount: 'Subkonto polskie',
      date: 'Data:',
    },
  },

  product: {
    heading: 'Czym jest ten produkt?',
    money: {
      heading: 'W jaki sposób są inwestowane moje pieniądze?',
      byStrategy: {
        10: [
          'Wszystkie Twoje wpłaty inwestujemy długoterminowo w akcje największych spółek świata. Celem jest wysoki zysk przy akceptowalnym ryzyku, a korzystamy przy tym z tanich funduszy indeksowych (ETF).',
          'Na emeryturę oszczędza się długo, a w długim okresie właściwym narzędziem są akcje: zysk z nich zależy od wyników spółek i cen akcji. Gdy zbliża się wiek emerytalny, część oszczędności przenosimy do stabilniejszych obligacji, z których zysk zależy od stóp procentowych. Oczekiwany zysk pochodzi więc z obu źródeł.',
          derisking,
        ],
        8: [
          'Cztery piąte Twoich wpłat inwestujemy w akcje największych spółek świata, a resztę w obligacje skarbowe i korporacyjne. Korzystamy przy tym z tanich funduszy indeksowych (ETF).',
          'Na emeryturę oszczędza się długo, a w długim okresie właściwymi narzędziami są i akcje, i obligacje. Zysk z akcji zależy od wyników spółek i cen akcji, a zysk z obligacji od stóp procentowych.',
          derisking,
        ],
      },
      text: [
        'Jesteśmy licencjonowaną firmą inwestycyjną i prowadzimy Twoje oszczędności na wyodrębnionym rachunku aktywów zgodnie z europejską dyrektywą MiFID II. Inwestowanie wiąże się z ryzykiem. Im dłużej i im więcej oszczędzasz, tym wyższej emerytury możesz oczekiwać.',
      ],
      note: `Informacje o dotychczasowych wynikach produktu znajdziesz na stronie <${documents}>`,
    },
    saver: {
      heading: 'Dla kogo jest przeznaczony ten produkt?',
      text: [
        'Na emeryturę oszczędza się długo, a ten produkt możesz zabrać ze sobą także do innego kraju. Dlatego jest atrakcyjny dla ludzi młodych i dla tych, którzy ze względu na pracę przeprowadzają się w obrębie Unii Europejskiej. Jest odpowiedni dla osób, które chcą pomnażać oszczędności emerytalne na rynkach kapitałowych i w zamian godzą się na pewne ryzyko.',
      ],
      byStrategy: {
        10: [
          'Ten wariant inwestycyjny jest odpowiedni także dla osób bez wcześniejszej wiedzy i doświadczenia, które są gotowe ponosić przeciętne ryzyko.',
        ],
        8: [
          'Ten wariant inwestycyjny jest odpowiedni także dla osób bez wcześniejszej wiedzy i doświadczenia, które są gotowe ponosić tylko niższe ryzyko.',
        ],
      },
    },
    guarantee: {
      heading: 'Czy moje oszczędności są gwarantowane?',
      text: [
        'OIPE może chronić Twoje pieniądze na dwa sposoby: albo daje gwarancję, albo stosuje środki, które ograniczają ryzyko straty do minimum. W tym OIPE obowiązuje zaznaczona możliwość:',
      ],
      options: [
        'Gwarancja jest udzielana: po przejściu na emeryturę otrzymasz z powrotem co najmniej wszystkie wpłacone pieniądze po odliczeniu kosztów i opłat.',
        'Gwarancja nie jest udzielana. Celem techniki ograniczania ryzyka jest jednak to, aby kapitał do Ciebie wrócił.',
      ],
    },
    retirement: {
      heading: 'Co się stanie, gdy przejdę na emeryturę?',
      text: ['OIPE przewiduje kilka form dochodu emerytalnego. W tym OIPE możesz wybrać jedną z zaznaczonych:'],
      payouts: {
        lifelong: { name: 'Dożywotnią wypłatę w ratach' },
        onetime: {
          name: 'Wypłatę jednorazową',
          chosen: 'Wypłatę jednorazową',
          detail: { heading: 'Jednorazowa wypłata:', text: 'Wypłacamy całą zgromadzoną kwotę.' },
        },
        monthly: {
          name: 'Wypłaty pomniejszające zgromadzony kapitał',
          chosen: 'Wypłaty pomniejszające zgromadzony kapitał',
          detail: {
            heading: 'Wypłaty pomniejszające zgromadzony kapitał',
            text: 'Wysokość miesięcznej emerytury zależy od wartości aktywów i od liczby lat, przez które ją wypłacamy. Na etapie wypłat możesz w każdej chwili zażądać jednorazowej wypłaty wszystkiego, co pozostało na subkoncie polskim.',
          },
        },
        combination: { name: 'Połączenie powyższych wariantów' },
      },
      chosen: 'Wybrano',
      change:
        'Formę wypłaty możesz bezpłatnie zmienić rok przed rozpoczęciem etapu wypłat, na jego początku albo przy zmianie dostawcy. Tak działają poszczególne formy:',
      note: 'Ile możesz otrzymywać na emeryturze, przeczytasz w części 2.',
    },
    death: {
      heading:
        'Co się stanie z moimi oszczędnościami w OIPE, jeśli umrę, utracę zdolność do pracy albo będę żyć dłużej, niż przewiduje umowa o OIPE?',
      text: [
        '**Jeśli umrzesz przed przejściem na emeryturę**\nZgromadzona kwota podlega dziedziczeniu. Możesz wskazać osoby, którym po Twojej śmierci wypłacimy środki z subkonta polskiego. Wybiorą one wypłatę jednorazową albo wypłaty pomniejszające zgromadzony kapitał.',
        '**Jeśli nie możesz dalej wpłacać**\nWpłaty możesz w każdej chwili zawiesić bez utraty korzyści podatkowych albo wpłacać tyle, na ile Cię stać. Opłata pozostaje standardowa.',
        '**Jeśli wybierzesz wypłaty miesięczne i będziesz żyć dłużej, niż przewiduje umowa**\nPrzy wypłatach pomniejszających kapitał pieniądze mogą się skończyć w trakcie emerytury. Nie oferujemy dożywotniej wypłaty, czyli emerytury z OIPE aż do śmierci.',
      ],
    },
    moving: {
      heading: 'Co się stanie, jeśli przeprowadzę się do innego kraju?',
      text: [
        'Jeśli przeprowadzisz się do państwa członkowskiego, w którym nie otwieramy subkonta, możesz dalej wpłacać na subkonto otwarte jako ostatnie albo niezwłocznie zmienić dostawcę.',
        'Europejski Urząd Nadzoru Ubezpieczeń i Pracowniczych Programów Emerytalnych (EIOPA) prowadzi publiczny rejestr dostawców OIPE. Sprawdzisz w nim, w których państwach członkowskich OIPE są oferowane i jakie warunki obowiązują tam na etapie wpłat i wypłat. My prowadzimy subkonta słowackie, czeskie, chorwackie i polskie.',
      ],
      note: `Więcej o możliwości przenoszenia znajdziesz na stronach <${firm.register}> i <${documents}>`,
    },
    ending: {
      heading: 'Czy mogę wycofać się z produktu przed terminem?',
      text: [
        'Tak. Umowę dotyczącą subkonta polskiego możesz wypowiedzieć na piśmie z zachowaniem 3-miesięcznego okresu wypowiedzenia; pobieramy wtedy podatek dochodowy od zysków kapitałowych. W innym razie umowa trwa do wysłania ostatniej wypłaty albo, przy zmianie dostawcy, do zakończenia tej zmiany. Wpłaty możesz zawiesić lub kontynuować, a opłata pozostaje w zwykłej wysokości.',
      ],
    },
    provider: {
      heading: 'Czy mogę zmienić dostawcę?',
      text: [
        'Tak. Dostawcę subkonta polskiego możesz zmienić bezpłatnie w każdej chwili, przy czym przenosi się tylko środki pieniężne. Po przeprowadzce do innego kraju, w którym prowadzimy subkonto, zmiana jest bezpłatna, jeżeli od zawarcia umowy lub od ostatniej zmiany minęło co najmniej 5 lat.',
        'Ten minimalny okres nie obowiązuje, jeśli chcesz mieć subkonto w kraju, w którym nie świadczymy usługi, ani w przypadkach określonych w ogólnych warunkach. Papierów wartościowych nie można przenosić z subkont polskich.',
      ],
    },
    option: {
      heading: 'Czy mogę zmienić wariant inwestycyjny?',
      text: ['Tak, inny wariant inwestycyjny możesz wybrać w każdej chwili i bezpłatnie.'],
    },
    sustainability: {
      heading: 'Czy moje pieniądze będą inwestowane w zrównoważony sposób?',
      text: [
        'Inwestujemy za pośrednictwem pasywnie zarządzanych indeksowych funduszy ETF. Dlatego przy ich wyborze nie bierzemy pod uwagę unijnych kryteriów ESG ani związanych z nimi ryzyk.',
      ],
      note: `Więcej o zasadach naszej polityki inwestycyjnej znajdziesz na stronie <${documents}>`,
    },
    law: {
      heading: 'Czy produkt ten podlega prawu Republiki Słowacji?',
      text: [
        `Tak, umowa podlega prawu słowackiemu, a kontaktować się z nami możesz po polsku, słowacku, angielsku albo w języku dokumentacji opublikowanej na stronie <${documents}>.`,
      ],
    },
    regret: {
      heading: 'Czy mogę anulować umowę lub zmienić zdanie?',
      text: [
        'Umowy nie można anulować ani odwołać podjętej decyzji. Możesz jednak wypłacić środki przed terminem albo zmienić dostawcę.',
      ],
    },
  },

  risk: {
    heading: 'Jakie jest ryzyko i co mogę dostać w zamian?',
    profile: {
      heading: 'Jaki jest profil ryzyka tego produktu?',
      text: [
        'Ogólny wskaźnik ryzyka zalicza ten produkt emerytalny do klasy **{0}** na 4. Im dłużej oszczędzasz, tym niższe jest ryzyko straty, a wraz z nim wskaźnik.',
      ],
      scale: [
        ['Niższe ryzyko', 'większa stabilność, ale prawdopodobnie niższa emerytura'],
        ['Wyższe ryzyko', 'ale większa szansa na wyższą emeryturę'],
      ],
      note: `Wskaźnik ryzyka OIPE różni się od wskaźnika stosowanego do funduszy, produktów strukturyzowanych i ubezpieczeń na życie z funduszem kapitałowym. Służy do porównywania ofert dostawców OIPE. Więcej o sposobie jego obliczania znajdziesz na stronie <${documents}>`,
    },
    loss: {
      years: yearsIn('pl', 'roku', 'lat', 'lat'),
      heading: 'Czy istnieje ryzyko, że stracę cały kapitał, który zainwestowałem?',
      text: [
        'Prawdopodobieństwo utraty wszystkich zainwestowanych aktywów jest bardzo niskie. Inwestujemy je w płynne fundusze ETF wysokiej jakości, akcyjne i obligacyjne, o szerokiej dywersyfikacji. Gdy zbliża się koniec oszczędzania, technika ograniczania ryzyka stopniowo przenosi je do mniej ryzykownych instrumentów.',
        'OIPE oparty na technice ograniczania ryzyka ma na celu odzyskanie przez Ciebie zainwestowanego kapitału po odliczeniu kosztów. W odróżnieniu od niektórych OIPE nie daje jednak gwarancji, że zainwestowane pieniądze zostaną zwrócone.',
      ],
      note: `Zakładając wyniki rynkowe w ekstremalnych warunkach, możesz zaoszczędzić **{1}** (po uwzględnieniu inflacji) w ciągu {0}. Jak powstają scenariusze, przeczytasz na stronie <${documents}>`,
    },
    retirement: {
      heading: 'Czego mogę się spodziewać w momencie przejścia na emeryturę?',
      text: [
        'Nie da się dokładnie przewidzieć, jak będą rosły Twoje oszczędności, dlatego pokazujemy trzy możliwe scenariusze. Ostateczny dochód emerytalny zależy częściowo od Twojego obecnego wieku (im wcześniej zaczynasz, tym dłużej oszczędzasz), a częściowo od wyników rynku. Na wypłacaną kwotę wpływają też przepisy podatkowe w miejscu zamieszkania.',
      ],
      tenYears: 'Miesięczne kwoty zostały obliczone w oparciu o 10-letni horyzont czasowy.',
    },
    contributions: {
      given: 'Zakładając, że zainwestujesz',
      once: '{0} jednorazowo',
      and: 'i',
      monthly: '{0} co miesiąc',
      increasing: 'przy zwiększaniu wpłat',
      closing: 'w tym OIPE',
      inflation:
        'Kwoty podajemy po uwzględnieniu inflacji, ponieważ wzrost ogólnego poziomu cen może wpłynąć na oszczędności w każdej postaci.*',
      age: 'Twój wiek w chwili obecnej:',
      years,
    },
    outcomes: {
      min: 'Jeśli inwestycje mają **słabe wyniki**, możesz otrzymać:',
      avg: 'Jeśli inwestycje mają **średnie wyniki**, możesz otrzymać:',
      max: 'Jeśli inwestycje mają bardzo **dobre wyniki**, możesz otrzymać:',
    },
    once: 'Jednorazowo',
    monthly: 'Miesięcznie',
    footnote: '* Przykład: przy rocznej inflacji 2% za czterdzieści lat kupisz za 500 zł tyle, ile dziś za 226 zł.',
  },

  firm: {
    heading: `Co się stanie, jeśli spółka ${firm.company}, nie będzie w stanie dokonać wypłaty?`,
    question: {
      heading: `Co, jeśli ${firm.name} nie będzie w stanie dokonać wypłaty?`,
      text: [
        'Jesteśmy firmą inwestycyjną i prowadzimy aktywa oszczędzających oddzielnie od własnych. Nasza sytuacja nie wpływa więc ani na Twoje aktywa, ani na ich wypłatę.',
        `Uczestniczymy w systemie ochrony aktywów klientów, który zapewnia słowacki fundusz gwarancji inwestycji (Garančný fond investícií). Jeżeli aktywa staną się niedostępne w rozumieniu ustawy, fundusz wypłaca rekompensatę; ochrona obejmuje kwotę do 50 000 €. Więcej o systemie rekompensat oraz nasze raporty roczne znajdziesz na stronie <${documents}>.`,
      ],
    },
  },

  costs: {
    heading: 'Jakie są koszty?',
    once: {
      heading: 'Koszty jednorazowe',
      total: 'Łączne koszty jednorazowe przystąpienia do programu:',
      closing:
        'Jeżeli oszczędzający wyjdzie z programu w ciągu pięciu lat od otwarcia konta, musi on uiścić jednorazową opłatę w kwocie:',
    },
    yearly: {
      heading: 'Koszty roczne',
      rate: 'Koszty te stanowią odsetek Twoich wpłaconych oszczędności',
      amount: 'Taki byłby przewidywany roczny koszt',
      note: 'Na łączne koszty składają się nasza opłata 0,6%, słowacki podatek od wartości dodanej w wysokości 0,14% wartości oszczędności oraz wewnętrzne opłaty poszczególnych funduszy ETF od 0,16% do 0,22%, które zmieniają się w czasie.',
    },
  },

  conditions: {
    heading: 'Jakie są szczególne wymogi dla subkonta odpowiadającego Polsce?',
    saving: {
      heading: 'Wymogi dotyczące etapu wpłaty',
      text: [
        `W ciągu roku możesz wpłacić na subkonto polskie najwyżej trzykrotność prognozowanego przeciętnego wynagrodzenia miesięcznego, a w wieku od 15 do 17 lat nie więcej, niż wynosi Twój dochód z pracy; przeniesienia środków z innych instytucji emerytalnych nie mają limitu. Możesz mieć tylko jedno subkonto polskie, a po wypłacie lub otrzymaniu pierwszej raty emerytury nie otworzysz kolejnego. Subkonta nie mogą też otworzyć osoby, które ukończyły 55 lat i mają już uprawnienia emerytalne. Minimalna wpłata wynosi ${limits.pl.leastPayment}. Od zysków kapitałowych przy wcześniejszej wypłacie na etapie wpłat pobieramy zryczałtowany podatek dochodowy.`,
      ],
    },
    payout: {
      heading: 'Wymogi dotyczące etapu wypłaty',
      text: [
        'O wypłatę możesz wystąpić do nas po ukończeniu 60 lat albo po ukończeniu 55 lat i nabyciu uprawnień emerytalnych. Warunkiem są wpłaty na subkonto polskie w dowolnych 5 latach kalendarzowych albo ponad połowa wartości wpłat dokonana co najmniej 5 lat przed planowaną wypłatą. Świadczenia nie podlegają opodatkowaniu.',
      ],
    },
  },

  complaints: {
    heading: 'Jak mogę złożyć skargę?',
    text: [
      `Skargę wyślij nam e-mailem na adres <mailto:${firm.email}> albo pisemnie na adres ${[firm.company, ...firm.address, country].join(', ')}. Jeżeli wynik Cię nie zadowoli, możesz zwrócić się do Komisji Nadzoru Finansowego, Rzecznika Finansowego lub Narodowego Banku Słowacji albo skorzystać z pozasądowego rozwiązania sporu.`,
      `Jak złożyć skargę, jakie masz przy tym prawa i obowiązki i jak się odwołać, przeczytasz na stronie <${documents}>`,
    ],
  },
}
