import { currencyTranslate, rounded } from '../../../core/formats'
import { t } from '../../../core/texts'
import type { PfmProduct } from '../banks'
import type { PfmTransaction } from '../transactions'

/** The error if the wallet's balance is too low for a changed expense. The saved amount is already paid. */
export function shortage(saved: PfmTransaction, { amount }: PfmTransaction, { id, balance, currency }: PfmProduct) {
  const isMoved = id !== saved.acc.id
  const more = rounded(isMoved ? -amount : saved.amount - amount)
  if (amount >= 0 || more <= 0 || balance >= more) return
  const [sum, left] = [isMoved ? amount : more, balance].map((value) => `${value} ${currencyTranslate(currency)}`)
  return isMoved
    ? t('Suma ({0}) je vyššia ako zostatok na účte ({1})', [sum!, left!])
    : t('Rozdiel starej a novej sumy ({0}) je vyšší ako zostatok na účte ({1})', [sum!, left!])
}
