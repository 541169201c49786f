import { useAnswer } from '../../core/query'
import { qrCodeApi } from './api'

/** The picture of a payment: its account, its amount, and whether it is made in crowns. */
export const useQrCode = (...payment: Parameters<typeof qrCodeApi.getQrCode>) =>
  useAnswer(() => ({
    queryKey: ['qrCode', ...payment],
    async queryFn() {
      const picture = await qrCodeApi.getQrCode(...payment)
      if (!String(picture).startsWith('data:image/')) throw new Error('The answer holds no picture.')
      return picture
    },
  }))
