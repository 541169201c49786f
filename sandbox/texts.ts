/*
 * Supplies the texts that the mock servers send, by language. Wording that the app already has is
 * read from its catalogs on disk; the rest stands in the tables here, which are plain constants.
 * Most tables must cover every `Locale`, and the compiler checks this. `sentTranslations` may
 * leave languages out, as its first entry does with Slovak alone. Marks such as `{0}` and `[b]`
 * are part of the texts: nothing here fills them in or removes them.
 */
import { readFileSync } from 'node:fs'
import type { TextKey } from '../src/core/texts.ts'
import type { Locale } from './people.ts'

/** Returns a text of the app's catalogs, so that the servers use the same names as the app. */
export function inCatalog(key: TextKey, locale: Locale): string {
  // Reads the file again at each call, so an edited catalog takes effect without a restart. The
  // path is relative to the working directory, so the process must be started in the root folder
  // of the project; elsewhere, the read throws. For the locale `cs`, it opens
  // `src/locales/cs.json`. Parsed JSON has the type `any`, so the compiler checks the key against
  // `TextKey`, but not whether this language's file contains it.
  return JSON.parse(readFileSync(`src/locales/${locale}.json`, 'utf8'))[key]
}

/**
 * Meant for `satisfies` rather than as the type of a constant. This way the compiler demands a
 * text in each language for each entry, yet the constant keeps its exact keys:
 * `movementNames.DEP.cs` is known to exist, while a misspelt `movementNames.DPE` is an error.
 * Declared as `Texts`, the constant would accept any string as a key. A language added to `Locale`
 * causes errors in these tables until its texts are there.
 */
type Texts = Record<string, Record<Locale, string>>

/** The names of movements on an investment account. */
export const movementNames = {
  DEP: {
    sk: 'Vklad',
    en: 'Deposit',
    cs: 'Vklad',
    pl: 'Wpłata',
    hu: 'Befizetés',
    hr: 'Uplata',
    ro: 'Depunere',
  },
  WDR: {
    sk: 'Výber',
    en: 'Withdrawal',
    cs: 'Výběr',
    pl: 'Wypłata',
    hu: 'Kifizetés',
    hr: 'Isplata',
    ro: 'Retragere',
  },
  INS: {
    sk: 'Poistné',
    en: 'Premium',
    cs: 'Pojistné',
    pl: 'Składka',
    hu: 'Biztosítási díj',
    hr: 'Premija osiguranja',
    ro: 'Primă de asigurare',
  },
  FEE: {
    sk: 'Poplatok',
    en: 'Fee',
    cs: 'Poplatek',
    pl: 'Opłata',
    hu: 'Díj',
    hr: 'Naknada',
    ro: 'Comision',
  },
  BUY: {
    sk: 'Nákup',
    en: 'Purchase',
    cs: 'Nákup',
    pl: 'Kupno',
    hu: 'Vétel',
    hr: 'Kupnja',
    ro: 'Cumpărare',
  },
  SELL: {
    sk: 'Predaj',
    en: 'Sale',
    cs: 'Prodej',
    pl: 'Sprzedaż',
    hu: 'Eladás',
    hr: 'Prodaja',
    ro: 'Vânzare',
  },
} satisfies Texts
/**
 * A single text, so the locale is the only key: `standingOrder.cs` is 'Trvalý příkaz', whereas
 * `movementNames` needs the code of the movement first. The type can be declared directly here,
 * because the keys are exactly the locales and nothing is lost by it.
 */
export const standingOrder: Record<Locale, string> = {
  sk: 'Trvalý príkaz',
  en: 'Standing order',
  cs: 'Trvalý příkaz',
  pl: 'Zlecenie stałe',
  hu: 'Állandó megbízás',
  hr: 'Trajni nalog',
  ro: 'Plată recurentă',
}

/** The first bank account that the firm knows of a new client. */
export const currentAccount: Record<Locale, string> = {
  sk: 'Bežný účet',
  en: 'Current account',
  cs: 'Běžný účet',
  pl: 'Konto osobiste',
  hu: 'Folyószámla',
  hr: 'Tekući račun',
  ro: 'Cont curent',
}

/** The texts of an invitation. `{0}` is the name of the sender. */
export const invitationTexts = {
  client: {
    sk: '[b]{0}[/b] vás pozýva',
    en: '[b]{0}[/b] invites you',
    cs: '[b]{0}[/b] vás zve',
    pl: '[b]{0}[/b] zaprasza Państwa',
    hu: '[b]{0}[/b] meghívja Önt',
    hr: '[b]{0}[/b] vas poziva',
    ro: '[b]{0}[/b] vă invită',
  },
  agent: {
    sk: '[b]{0}[/b] vám pomôže začať',
    en: '[b]{0}[/b] will help you start',
    cs: '[b]{0}[/b] vám pomůže začít',
    pl: '[b]{0}[/b] pomoże Państwu zacząć',
    hu: '[b]{0}[/b] segít Önnek elindulni',
    hr: '[b]{0}[/b] pomoći će vam na početku',
    ro: '[b]{0}[/b] vă ajută să începeți',
  },
  affiliate: {
    sk: '[b]Zľava[/b] pre čitateľov',
    en: 'A [b]discount[/b] for readers',
    cs: '[b]Sleva[/b] pro čtenáře',
    pl: '[b]Zniżka[/b] dla czytelników',
    hu: '[b]Kedvezmény[/b] az olvasóknak',
    hr: '[b]Popust[/b] za čitatelje',
    ro: '[b]Reducere[/b] pentru cititori',
  },
  discount: {
    sk: 'Získate [b]zľavu[/b] na poplatky.',
    en: 'You get a [b]discount[/b] on fees.',
    cs: 'Získáte [b]slevu[/b] na poplatky.',
    pl: 'Otrzymają Państwo [b]zniżkę[/b] na opłaty.',
    hu: '[b]Kedvezményt[/b] kap a díjakból.',
    hr: 'Ostvarujete [b]popust[/b] na naknade.',
    ro: 'Primiți o [b]reducere[/b] la comisioane.',
  },
  someone: {
    sk: 'Klient',
    en: 'A client',
    cs: 'Klient',
    pl: 'Klient',
    hu: 'Egy ügyfél',
    hr: 'Klijent',
    ro: 'Un client',
  },
} satisfies Texts

/** Replaces and adds texts in the app. Without them, these titles would be Slovak in every language. */
export const sentTranslations: Record<string, Partial<Record<Locale, string>>> = {
  'KEY.APP.kelvo': { sk: 'Kelvo' }, // title of the net worth's card for accounts at the firm
  'KEY.APP.invite_friends_message_title': {
    sk: 'Pozvánka do Kelva',
    en: 'Invitation to Kelvo',
    cs: 'Pozvánka do Kelva',
    pl: 'Zaproszenie do Kelvo',
    hu: 'Meghívó a Kelvóba',
    hr: 'Pozivnica u Kelvo',
    ro: 'Invitație la Kelvo',
  },
  'KEY.APP.Vitajte medzi nami': {
    sk: 'Vitajte medzi nami',
    en: 'Welcome discount',
    cs: 'Sleva na uvítanou',
    pl: 'Zniżka powitalna',
    hu: 'Üdvözlő kedvezmény',
    hr: 'Popust dobrodošlice',
    ro: 'Reducere de bun venit',
  },
  'KEY.APP.Darčeková poukážka': {
    sk: 'Darčeková poukážka',
    en: 'Gift voucher',
    cs: 'Dárkový poukaz',
    pl: 'Voucher podarunkowy',
    hu: 'Ajándékutalvány',
    hr: 'Poklon-bon',
    ro: 'Voucher cadou',
  },
  'KEY.APP.Poľské akcie': {
    sk: 'Poľské akcie',
    en: 'Polish shares',
    cs: 'Polské akcie',
    pl: 'Polskie akcje',
    hu: 'Lengyel részvények',
    hr: 'Poljske dionice',
    ro: 'Acțiuni poloneze',
  },
  'KEY.APP.Poľské dlhopisy': {
    sk: 'Poľské dlhopisy',
    en: 'Polish bonds',
    cs: 'Polské dluhopisy',
    pl: 'Polskie obligacje',
    hu: 'Lengyel kötvények',
    hr: 'Poljske obveznice',
    ro: 'Obligațiuni poloneze',
  },
  'KEY.APP.Výpis za minulý rok': {
    sk: 'Výpis za minulý rok',
    en: 'Statement for last year',
    cs: 'Výpis za minulý rok',
    pl: 'Wyciąg za ubiegły rok',
    hu: 'Tavalyi kivonat',
    hr: 'Izvadak za prošlu godinu',
    ro: 'Extras pentru anul trecut',
  },
  'KEY.APP.Výpis za predminulý rok': {
    sk: 'Výpis za predminulý rok',
    en: 'Statement for the year before last',
    cs: 'Výpis za předminulý rok',
    pl: 'Wyciąg za przedostatni rok',
    hu: 'Tavalyelőtti kivonat',
    hr: 'Izvadak za pretprošlu godinu',
    ro: 'Extras pentru acum doi ani',
  },
  'KEY.APP.Potvrdenie o zdaniteľných príjmoch': {
    sk: 'Potvrdenie o zdaniteľných príjmoch',
    en: 'Confirmation of taxable income',
    cs: 'Potvrzení o zdanitelných příjmech',
    pl: 'Zaświadczenie o dochodach do opodatkowania',
    hu: 'Igazolás az adóköteles jövedelemről',
    hr: 'Potvrda o oporezivim primicima',
    ro: 'Adeverință de venituri impozabile',
  },
  'KEY.APP.Faktúra za poplatky': {
    sk: 'Faktúra za poplatky',
    en: 'Invoice for fees',
    cs: 'Faktura za poplatky',
    pl: 'Faktura za opłaty',
    hu: 'Számla a díjakról',
    hr: 'Račun za naknade',
    ro: 'Factură pentru comisioane',
  },
}
