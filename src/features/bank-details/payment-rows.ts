import { t } from '../../core/texts'

/** One row of the bank details. The texts are already translated. */
export interface PaymentInstructionRow {
  label: string
  info: string
  copyToClipboard: boolean
  /** The text of the toast after copying. */
  successCopyMessage: string
}

interface Details {
  iban: string
  swift: string
  /** The name of the bank. */
  name: string
  variable_symbol: string
  accountNumber?: string | null
  paymentAmountLabel?: string
  paymentAmountInfo?: string
}
interface Payer {
  tax_country_iso?: string | null
  currency_code?: string
}

export function getBankInfoDetails(details: Details, payer: Payer): PaymentInstructionRow[] {
  const { accountNumber, paymentAmountLabel, paymentAmountInfo } = details
  const row = (label: string, info: string, successCopyMessage: string) => ({
    label,
    info,
    copyToClipboard: true,
    successCopyMessage,
  })
  const rows = [row(t('IBAN'), details.iban, t('IBAN bol skopírovaný'))]
  if (accountNumber) rows.push(row(t('Číslo účtu'), accountNumber, t('Číslo účtu bolo skopírované')))
  rows.push(
    row(t('SWIFT/BIC'), details.swift, t('SWIFT/BIC bol skopírovaný')),
    row(t('Banka'), details.name, t('Banka bola skopírovaná')),
    row(
      t('Variabilný symbol / Číslo účtu vo Kelvoe'),
      details.variable_symbol,
      t('Variabilný symbol / Číslo účtu vo Kelvoe bol skopírovaný'),
    ),
  )
  if (paymentAmountLabel && paymentAmountInfo)
    rows.push({ label: paymentAmountLabel, info: paymentAmountInfo, copyToClipboard: false, successCopyMessage: '' })
  // Croatian banks require this for all payments in euros.
  if (payer.tax_country_iso === 'HR' && payer.currency_code === 'EUR')
    rows.push(row(t('Model platby'), t('HR00'), t('Model platby bol skopírovaný')))
  return rows
}
