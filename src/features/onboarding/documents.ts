import { settings } from '../../core/settings'
import { language } from '../../core/texts'

/** Romanians read the Slovak one. */
export const preTradeLink = () =>
  `${settings.webBaseUrl}/${language().replace('ro', 'sk')}/pre-contractual-information.pdf`
