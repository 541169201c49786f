import { modalController } from '@ionic/vue'

/** What stands in a sheet closes it with this. A second tap finds it closed already. */
export const closeSheet = (data?: unknown, role?: string) => modalController.dismiss(data, role).catch(() => false)
