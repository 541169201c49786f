import type { TextKey } from '../../core/texts'
import type { Product } from '../questionnaire'

export interface InvestmentProduct {
  /** The type of the account. Also the `investment_reason` of the onboarding. */
  slug: string
  title: TextKey
  subTitle: TextKey
  /** The heading of the sheet. */
  title_secondary: TextKey
  /** The text below the heading. */
  questionaireDescription: TextKey
  /** The list of advantages. */
  description?: { title: TextKey; tooltip?: true }[]
  /** The explanation for the item with `tooltip`. */
  explanation?: TextKey
}

const currencyRisk =
  'Menové riziko vzniká, ak investujete do zahraničných aktív, kvôli čomu musíte svoje úspory premeniť na cudzie meny (euro, dolár atď.). Tým sa vystavujete riziku, že zlotý voči týmto menám posilní a zníži váš výnos. Tento produkt je vytvorený tak, aby ste s ním menové riziko nepodstupovali.'

/** The products for new accounts. `goalsFor` decides which of them a client is offered. */
export const products = {
  longterm_investment: {
    slug: 'longterm_investment',
    title: 'Zhodnotenie peňazí',
    subTitle: 'Chcem budovať finančný majetok, nasporiť na kúpu nehnuteľnosti alebo drahšej veci.',
    title_secondary: 'Zhodnotenie peňazí',
    questionaireDescription:
      'Produkt optimalizovaný pre dosiahnutie vášho finančného cieľa s rizikom prispôsobeným na mieru.',
    description: [
      { title: 'Vhodné pre krátkodobé aj dlhodobé ciele' },
      { title: 'Riziko prispôsobíme na mieru' },
      { title: 'Poradíme, ako dosiahnuť investičný cieľ' },
    ],
  },
  smart_deposit: {
    slug: 'smart_deposit',
    title: 'Dorovu durav',
    subTitle: 'Chcem krátkodobo uložiť peniaze.',
    title_secondary: 'smart_deposit_modal_title',
    questionaireDescription:
      'Dorovu durav je atraktívna alternatíva k termínovaným a sporiacim účtom. Ponúka vyššie a stabilné zhodnotenie voľných prostiedkov bez viazanosti. Dorovu durav je riadené portfólio postavené na ETF fondoch peňažného trhu.',
    description: [
      { title: 'Hrubý pohyblivý výnos ', tooltip: true }, // the sheet adds the interest rate
      { title: 'Najmenej riziková investícia' },
      { title: 'Najstabilnejší výnos, minimálna kolísavosť' },
    ],
    explanation: 'product_detail_smart_deposit_modal_text',
  },
  financial_reserve: {
    slug: 'financial_reserve',
    title: 'Finančná rezerva',
    subTitle: 'Chcem si vytvoriť finančnú rezervu na neočakávané situácie a zlé časy.',
    title_secondary: 'Finančná rezerva',
    questionaireDescription: 'Pokrytie výpadku príjmu v neočakávaných životných situáciách a v zlých časoch.',
    description: [
      { title: 'Očakávané zhodnotenie 4 - 5% ročne' },
      { title: 'Maximálny podiel akcií je 50%' },
      { title: 'Pokrytie neočakávaného výpadku príjmu' },
    ],
  },
  pension: {
    slug: 'pension',
    title: 'Relax na dôchodku',
    subTitle: 'Chcem si zabezpečiť dôstojný dôchodok.',
    title_secondary: 'Relax na dôchodku',
    questionaireDescription: 'Zabezpečenie na jeseň života s cieľom pokryť 50% vášho súčasného príjmu.',
    description: [
      { title: 'Zhodnotenie až 9% ročne' },
      { title: 'Náhrada až 50% súčasného príjmu' },
      { title: 'Vytvoríme vám plán na jeho dosiahnutie' },
    ],
  },
  children: {
    slug: 'children',
    title: 'Budúcnosť detí',
    subTitle: 'Chcem sporiť deťom na vzdelanie alebo štart do života.',
    title_secondary: 'Budúcnosť detí',
    questionaireDescription:
      'Zabezpečte deťom kvalitné štúdium alebo pohodlný štart do života. Deti sú naše všetko, myslite na ich budúcnosť.',
    description: [
      { title: 'Zhodnotenie až 9% ročne' },
      { title: 'Samostatný účet pre každé dieťa' },
      { title: 'Zmluva na vás alebo na vaše dieťa' },
    ],
  },
  pepp: {
    slug: 'pepp',
    title: 'Európsky dôchodok - PEPP',
    subTitle: 'Chcem európsky tretí pilier.',
    title_secondary: 'Európsky dôchodok - PEPP',
    questionaireDescription:
      'Celoeurópsky osobný dôchodkový produkt, známy pod skratkou PEPP, je jednoduché a lacné investičné sporenie na dôchodok podľa pravidiel EÚ. Tento dôchodkový produkt platí rovnako v Nemecku ako na Slovensku a môžete si doň prispievať vy alebo váš zamestnávateľ bez ohľadu na to, v ktorej krajine pracujete.',
  },
  intelligent_wallet: {
    slug: 'intelligent_wallet',
    title: 'Peňaženka',
    subTitle: 'Chcem ochrániť peniaze pred infláciou pri minimálnom riziku.',
    title_secondary: 'intelligent_wallet_modal_title',
    questionaireDescription: 'Chráni peniaze pred infláciou pri minimalnom riziku. Vhodné aj pre krátkodobé účely.',
    description: [
      { title: 'intelligent_wallet_description_dynamic_text', tooltip: true },
      { title: 'Iba jediný poplatok: 0,5% za riadenie' },
      { title: 'Vhodné pre krátkodobé sporenie' },
    ],
    explanation: 'product_detail_intelligent_wallet_modal_text',
  },
  expensive_buy: {
    slug: 'expensive_buy',
    title: 'Väčšia kúpa',
    subTitle: 'V budúcnosti plánujem veľký výdavok (auto, svadbu...).',
    title_secondary: 'Väčšia kúpa',
    questionaireDescription: 'Naplňte si svoje sny. Šetrite si na ne vopred investovaním. Výnosne, lacno a pravidelne.',
    description: [
      { title: 'Plán na dosiahnutie cieľa' },
      { title: 'Peniaze kedykoľvek k dispozícií' },
      { title: 'Riziko ušité na mieru' },
    ],
  },
  zloty_bond_portfolio: {
    slug: 'zloty_bond_portfolio',
    title: 'Voruz udizevaroz ozivuvavi (na 1-3 roky)',
    subTitle: 'Chcem zainvestovať svoje úspory v zlotých na krátku dobu s nízkym rizikom.',
    title_secondary: 'Voruz udizevaroz ozivuvavi',
    questionaireDescription:
      'Zhodnoťte si svoje úspory v zlotých o súčasné poľské úrokové sadzby. Tento produkt je vhodný na uloženie zlotých úspor na obdobie 1 až 3 rokov.',
    description: [
      { title: 'Očakávaný výnos: 4 - 6% ročne', tooltip: true },
      { title: 'Iba jeden poplatok: 0,5% za správu' },
      { title: 'Vhodné na krátkodobé sporenie do 3 rokov' },
    ],
    explanation: 'product_modal_zloty_bond_portfolio_dynamic_text',
  },
  zloty_portfolio: {
    slug: 'zloty_portfolio',
    title: 'Rizoz aradazivi (na 3+ rokov)',
    subTitle: 'Chcem investovať v zlotých s expozíciou voči poľskej ekonomike.',
    title_secondary: 'Rizoz aradazivi',
    questionaireDescription: currencyRisk,
    description: [
      { title: 'Riziko prispôsobené na mieru' },
      { title: 'Prostriedky nemusíte viazať na určité obdobie' },
      { title: 'Bez menového rizika', tooltip: true },
    ],
    explanation: currencyRisk,
  },
} satisfies { [kind in Exclude<Product, 'realty' | 'annuity'>]: InvestmentProduct & { slug: kind } }

/** The same product, with a description for clients who want to invest in Poland. */
export const bondsInPoland: InvestmentProduct = {
  ...products.zloty_bond_portfolio,
  questionaireDescription:
    'Ideálne na akýkoľvek investičný cieľ vzdialený aspoň 3 roky. Značná časť vašich prostriedkov bude zainvestovaná do poľských akcií a dlhopisov.',
}
