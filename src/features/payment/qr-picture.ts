import { Media } from '@capacitor-community/media'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { dayjs } from '../../core/dates'
import { isPhone, platform } from '../../core/device'
import { action } from '../../ui/action'
import { presentToast } from '../../ui/notes/toast'

/** Abroad only some payments can be made by QR code: Croatian ones in euro, and those in crowns. */
export const isQrPaymentAbroad = (currency?: string, taxCountry?: string | null) =>
  currency === 'CZK' || (currency === 'EUR' && taxCountry === 'HR')

/** iOS: the picture goes into the photo library. */
const savePhotoToGallery = async (path: string) => void (await Media.savePhoto({ path }))

/** Elsewhere it goes into an album of its own; a browser offers it as a download. */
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

/** Keeps a QR picture, a data address, where the banking app finds it. Tells by toast how it went. */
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
