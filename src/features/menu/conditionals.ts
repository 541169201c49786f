import { type Language, languages } from '../../core/languages'
import { accountsWith, type InvestmentAccount } from '../accounts'

type Accounts = Pick<InvestmentAccount, 'type' | 'amount'>[]

export const shouldHideQuestionnaireChange = (accounts?: Accounts) => !accountsWith('answersInMenu', accounts).length
export const shouldShowPeppBeneficiaries = (accounts?: Accounts, hasOipe = false) =>
  Boolean(accounts?.some(({ type }) => type === 'pepp')) && hasOipe
export const shouldHidePeppProduct = (language: Language) => !languages[language].pension
export const shouldHideZlotyProducts = (language: Language) => language !== 'pl'
export const shouldHideChatbot = (language: Language) => language !== 'sk'

/** True if no account has money in it. False while the accounts are not loaded. */
export const canDeleteAccount = (accounts?: Accounts) =>
  Boolean(accounts) && !accounts!.some(({ amount }) => amount > 0)
