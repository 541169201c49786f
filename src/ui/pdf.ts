import { FileOpener } from '@capacitor-community/file-opener'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { waitingScreen } from './frame'

/**
 * Writes a PDF into the app's private folder and shows it with the phone's own viewer. One that comes after the app was
 * locked stays closed: the viewer would show it over the PIN screen.
 */
export async function openPdf(title: string, base64: string) {
  if (waitingScreen.value) return
  const path = `${title.replace(/[/\\]/g, '')}.pdf`
  const { uri } = await Filesystem.writeFile({ path, data: base64, directory: Directory.Library })
  await FileOpener.open({ filePath: uri, contentType: 'application/pdf' })
}
