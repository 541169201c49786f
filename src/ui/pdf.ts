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
  // An iPhone answers when the document is closed, and not at all when it closes because the client leaves the app.
  const isLeft = new Promise((resolve) => document.addEventListener('pause', resolve, { once: true }))
  await Promise.race([FileOpener.open({ filePath: uri, contentType: 'application/pdf' }), isLeft])
}
