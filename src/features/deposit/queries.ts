import { useCachedQuery } from '../../core/query'
import { accountPaymentApi } from '../bank-details'

/** The QR code for a deposit to an account. */
export const useQrCode = (...payment: Parameters<typeof accountPaymentApi.getQrCode>) =>
  useCachedQuery(() => ({
    queryKey: ['qrCode', ...payment],
    async queryFn() {
      const picture = await accountPaymentApi.getQrCode(...payment)
      if (!String(picture).startsWith('data:image/')) throw new Error('The response contains no picture.')
      return picture
    },
  }))
