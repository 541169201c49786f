import { useCachedQuery } from '../../core/query'
import { accountPaymentApi } from '../payment'

/** The picture of a payment: its account, its amount, and whether it is made in crowns. */
export const useQrCode = (...payment: Parameters<typeof accountPaymentApi.getQrCode>) =>
  useCachedQuery(() => ({
    queryKey: ['qrCode', ...payment],
    async queryFn() {
      const picture = await accountPaymentApi.getQrCode(...payment)
      if (!String(picture).startsWith('data:image/')) throw new Error('The answer holds no picture.')
      return picture
    },
  }))
