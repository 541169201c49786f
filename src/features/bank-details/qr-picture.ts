import { Media } from '@capacitor-community/media'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { dayjs } from '../../core/dates'
import { isPhone, platform } from '../../core/device'
import { action } from '../../ui/action'
import { presentToast } from '../../ui/notes/toast'

/** Outside Slovakia, QR codes work only for deposits in Czech crowns and for Croatian deposits in euros. */
export const isQrPaymentAbroad = (currency?: string, taxCountry?: string | null) =>
  currency === 'CZK' || (currency === 'EUR' && taxCountry === 'HR')

/** For iOS: saves the picture in the photo library. */
const savePhotoToGallery = async (path: string) => void (await Media.savePhoto({ path }))

/** For Android: saves the picture in its own album. In a browser, downloads it. */
async function savePhotoToAlbum(path: string, albumName: string) {
  if (!isPhone()) return download(path)
  const find = async () => (await Media.getAlbums()).albums.find(({ name }) => name === albumName)
  if (!(await find())) await Media.createAlbum({ name: albumName })
  await Media.savePhoto({ path, albumIdentifier: (await find())?.identifier })
}

async function download(path: string) {
  const { data } = await Filesystem.readFile({ path })
  const link = document.createElement('a')
  Object.assign(link, { href: `data:image/png;base64,${data}`, download: path.split('/').at(-1) }).click()
}

/** Saves a QR code (a data URL) where the banking app finds it. A toast shows the result. */
export const saveQrCode = action(
  async (picture: string) => {
    const path = `qr-code-${dayjs().format('YYYYMMDDHHmmss')}.png`
    const { uri } = await Filesystem.writeFile({ path, data: picture, directory: Directory.Data })
    if (platform() === 'ios') await savePhotoToGallery(uri)
    else await savePhotoToAlbum(uri, 'Kelvo')
    void presentToast('QR kód bol uložený do zariadenia', 'success')
  },
  { failed: 'QR kód sa nepodarilo uložiť do zariadenia' },
)
