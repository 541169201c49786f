// What the native projects declare about the app. `npm run phone` writes it into them.
import type { Language } from '../../src/core/languages.ts'
import { SUPPORTED_BANKING_APPS } from '../../src/features/bank-details/banking-apps.ts'

/** The oldest iOS whose web view can run the app: Vite's default `build.target`. */
export const oldestIos = '16.4'

/** The app can find out only for these apps whether they are installed. */
export const bankingApps = Object.values(SUPPORTED_BANKING_APPS)

/** What iOS shows when it asks the user for a permission. */
export const reasons: Record<string, Record<Language, string>> = {
  NSCameraUsageDescription: {
    sk: 'Na odfotenie dokladov a overenie vašej totožnosti.',
    en: 'To photograph your documents and verify your identity.',
    cs: 'K vyfocení dokladů a ověření vaší totožnosti.',
    pl: 'Do sfotografowania dokumentów i potwierdzenia Państwa tożsamości.',
    hu: 'Az okmányok lefényképezéséhez és a személyazonosság ellenőrzéséhez.',
    hr: 'Za fotografiranje dokumenata i provjeru Vašeg identiteta.',
    ro: 'Pentru fotografierea documentelor și verificarea identității dvs.',
  },
  NSPhotoLibraryUsageDescription: {
    sk: 'Na nahratie fotografií vašich dokladov.',
    en: 'To upload photos of your documents.',
    cs: 'K nahrání fotografií vašich dokladů.',
    pl: 'Do przesłania zdjęć Państwa dokumentów.',
    hu: 'Az okmányokról készült fényképek feltöltéséhez.',
    hr: 'Za učitavanje fotografija Vaših dokumenata.',
    ro: 'Pentru încărcarea fotografiilor documentelor dvs.',
  },
  NSPhotoLibraryAddUsageDescription: {
    sk: 'Na uloženie QR kódu, ktorým zaplatíte v bankovej aplikácii.',
    en: 'To save the QR code with which you pay in your banking app.',
    cs: 'K uložení QR kódu, kterým zaplatíte v bankovní aplikaci.',
    pl: 'Do zapisania kodu QR, którym można zapłacić w aplikacji banku.',
    hu: 'A QR-kód mentéséhez, amellyel a banki alkalmazásban fizethet.',
    hr: 'Za spremanje QR koda kojim plaćate u bankovnoj aplikaciji.',
    ro: 'Pentru salvarea codului QR cu care plătiți în aplicația băncii.',
  },
  NSFaceIDUsageDescription: {
    sk: 'Na odomknutie aplikácie bez PIN kódu.',
    en: 'To unlock the app without the PIN.',
    cs: 'K odemknutí aplikace bez PIN kódu.',
    pl: 'Do odblokowania aplikacji bez kodu PIN.',
    hu: 'Az alkalmazás feloldásához PIN-kód nélkül.',
    hr: 'Za otključavanje aplikacije bez PIN-a.',
    ro: 'Pentru deblocarea aplicației fără codul PIN.',
  },
  NSUserTrackingUsageDescription: {
    sk: 'Aby sme vedeli, čo máme v aplikácii zlepšiť.',
    en: 'So that we know what to improve in the app.',
    cs: 'Abychom věděli, co máme v aplikaci zlepšit.',
    pl: 'Abyśmy wiedzieli, co poprawić w aplikacji.',
    hu: 'Hogy tudjuk, min javítsunk az alkalmazásban.',
    hr: 'Da znamo što trebamo poboljšati u aplikaciji.',
    ro: 'Ca să știm ce să îmbunătățim în aplicație.',
  },
}

/**
 * Links to these pages of the web site open the app. "/*" means the pages directly below, "/**" for the page itself
 * and all pages below it. Other folders may come before them, such as the language.
 *
 * Only add pages that open a screen for guests, too: a phone with the app can't open their web page any more. Don't add a
 * path with PDFs: the app opens those in the browser.
 */
export const linkedPages = [
  'activities/invoices/**',
  'activities/other/**',
  'activities/statements/**',
  'activities/tax-documents/**',
  'affiliate/**',
  'agent/**',
  'blog/*',
  'dashboard/deposit',
  'discounts/**',
  'invite/**',
  'invite-friends/**',
  'pfm/dashboard/**',
  'pfm/net-worth/**',
  'settings/**',
  'transactions/**',
]

/** The only page below the linked ones that opens no screen. Its links stay in the browser. */
export const pageWithoutScreen = 'blog/author'

/** For Apple's privacy manifest: which data the app sends to servers, and what for. */
export const collectedData = {
  Name: ['AppFunctionality'],
  EmailAddress: ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
  PhoneNumber: ['AppFunctionality', 'DeveloperAdvertising'],
  PhysicalAddress: ['AppFunctionality'],
  Health: ['AppFunctionality'], // the questions of the life insurance
  PaymentInfo: ['AppFunctionality'],
  OtherFinancialInfo: ['AppFunctionality'],
  PhotosorVideos: ['AppFunctionality'],
  CustomerSupport: ['AppFunctionality'],
  UserID: ['AppFunctionality', 'Analytics'],
  DeviceID: ['AppFunctionality', 'Analytics'],
  ProductInteraction: ['Analytics', 'ProductPersonalization'],
  OtherDiagnosticData: ['AppFunctionality'],
  OtherDataTypes: ['AppFunctionality'], // identity documents, birth and tax numbers
}
/** Apple wants a reason for the use of these functions of iOS. The plugins' READMEs name the codes. */
export const usedFunctions = {
  UserDefaults: 'CA92.1', // @capacitor/preferences
  FileTimestamp: 'C617.1', // @capacitor/filesystem
}
