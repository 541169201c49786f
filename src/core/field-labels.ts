import type { TextKey } from './texts'

/** What a field of the investment questionnaire is called in messages. */
export const questionnaireFieldLabels = {
  country_of_residence_iso: 'Krajina bydliska',
  user_age: 'Koľko máte rokov?',
  pension_entitled: 'Máte nárok na dôchodok?',
  gender: 'Vyberte pohlavie',
  education: 'Vyberte vaše vzdelanie',
  age: 'Vek',
  targetSavings: 'targetSavings',
  target_amount_notset_consent: 'Nemám stanovenú cieľovú sumu',
  rangeSelectedValue: 'Zvolená hodnota v rokoch',
  currency: 'V akej mene chcete vkladať peniaze?',
  initialInvestment: 'Koľko chcete investovať jednorazovo?',
  monthlyContribution: 'Koľko chcete investovať pravidelne každý mesiac?',
  sourceOfIncome: 'Zdroj príjmu',
  investmentSize:
    'Akú časť vášho majetku zamýšľate investovať? Majetok tvorí byt, auto, úspory, podiel vo firme a pod.',
  lengthOfInvestment:
    'Ako dlho by ste sporili na zamýšľanú investíciu? Zohľadnite nielen príjem, ale aj vaše výdavky a záväzky (úver, pôžičky).',
  coverageLifeExpenses:
    'Pokrývajú vaše príjmy nevyhnutné výdavky na život a splácanie prípadných záväzkov (úvery, pôžičky)?',
  monthlyIncomeNet: 'Čistý mesačný príjem',
  reserveSize: 'Veľkosť rezervy',
  otherIncomeSource: 'Iný zdroj príjmu',
  monthly_amount_increasing: 'Plánujete vašu pravidelnú mesačnú investíciu navyšovať so zvyšovaním príjmu?',
  typeOfInvestment: 'Aký typ investície uprednostňujete',
  decreaseInInvestmentValue: 'Čo by ste urobili, pokiaľ by investícia poklesla o 20% hodnoty?',
  investmentTarget:
    'Ako by ste charakterizovali váš primárny cieľ investície? Akú kombináciu renty a rizika uprednostňujete?',
  withdrawDuringCrisis:
    'Veľmi zriedkavo sa na burze vyskytnú krízy, kedy hodnota akciových indexov padne v priemere o viac ako 20%. Výbery počas prepadov na burze majú veľký vplyv na celkový vývoj portfólia. Ako by ste charakterizoval váš pohľad na výber počas krízy?',
  intelligentWalletCrisis:
    'Získať výnos bez podstúpenia rizika dnes nie je možné. Ste ochotný akceptovať drobné kolísanie ceny a v prípade negatívneho vývoja trhu uniesť aj prípadnú stratu vo výške 5%?',
  smart_deposit_answer:
    'Produkt Dorovu durav je zložený z nízko rizikových ETF fondov, ktorých výnos závisí od výšky úrokových sadzieb stanovených Európskou centrálnou bankou (ECB).',
  experienceWithBonds: 'Dlhopisy',
  experienceWithFunds: 'Podielové, dôchodkové a ETF fondy',
  experienceWithStocks: 'Akcie',
  pension_pillars: 'II. a III. pilier',
  experienceWithDerivatives: 'Deriváty (napr. opcie, CFD)',
  esg: 'Máte záujem o spoločensky a environmentálne zodpovedné investície (ESG)?',
  esgResponse:
    'V súčasnosti nemáme v našich portfóliách indexové fondy spĺňajúce požiadavky spoločensky a environmentálne zodpovedného investovania.',
  pension_payout: 'Výplata dôchodku',
  oipe_already: 'Máte už produkt OIPE?',
  oipe_transfer: 'Chcete previesť svoje prostriedky do nášho OIPE?',
  ike_transfer: 'Chystáte sa previesť prostriedky zo svojho účtu IKE na tento účet PEPP?',
} satisfies Record<string, TextKey>

/** What a field of the personal data is called in messages. */
export const personalDataFieldLabels = {
  email: 'Email',
  firstName: 'Meno',
  lastName: 'Priezvisko',
  phonePrefix: 'Mobil',
  phoneNumber: 'Mobil',
  nationality: 'Štátna príslušnosť',
  personalIdentNumber: 'Rodné číslo',
  dateOfBirth: 'Dátum narodenia',
  birth_name: 'Priezvisko a meno pri narodení',
  birth_name_of_mother: 'Rodné meno matky',
  streetName: 'Ulica',
  streetNumber: 'Číslo ulice',
  apartmentNumber: 'Číslo bytu',
  city: 'Mesto',
  zipCode: 'PSČ',
  country: 'Krajina',
  diffCorrespAdress: 'Korešpondenčná adresa je iná ako trvalé bydlisko',
  diffStreetName: 'Ulica',
  diffStreetNumber: 'Číslo ulice',
  diffApartmentNumber: 'Číslo bytu',
  diffCity: 'Mesto',
  diffZipCode: 'PSČ',
  diffCountry: 'Krajina',
  idType: 'Typ preukazu totožnosti',
  idNumber: 'Číslo preukazu',
  idValidUntill: 'Preukaz platí do',
  placeOfBirth: 'Miesto narodenia',
  countryOfBirth: 'Krajina narodenia',
  wherePayTaxes: 'Krajina kde platím dane',
  reason: 'Dôvod rozdielu krajiny pobytu a daňového domicilu',
  wantsPit8c:
    'Žiadam, aby mi spoločnosť Kelvo po skončení daňového roka poskytla formulár PIT-8C, ak na mojom účte vznikne daňová povinnosť.',
  taxOffice: 'Daňový úrad',
  haveTIN: 'Máte pridelené DIČ?',
  valueTIN: 'DIČ',
  isUsCitizen: 'Ste občan alebo daňový rezident USA?',
  socialSecurityNumber: 'Americké daňové číslo',
  isPEP:
    'Zastávate vy alebo niekto z vašich príbuzných významnú verejnú funkciu? Sú voči vám vykonávané medzinárodné sankcie?',
  valuePEP: 'Prosím uveďte verejnú funkciu, vzťah k osobe, prípadne sankčný list',
  identityDocumentDataConfirmation: 'Potvrdenie totožnosti údajov s dokladom je povinné',
} satisfies Record<string, TextKey>
