/*
 * Simulates the file system, the document viewer and the photo library on top of the stored state.
 * `writeFile` returns an address, and `open` and `savePhoto` later use that address to find the
 * data again. Both record what happened first, and only outside automated runs does the browser
 * open or download something.
 */
import { showTab } from './outside.ts'
import { automated, platform, remember, settings, state } from './state.ts'

const addressOf = ({ directory, path }: { directory: string; path: string }) => `file:///${directory}/${path}`
function find(address: string) {
  const file = state.files.find((file) => addressOf(file) === address)
  if (!file) throw new Error(`There is no file ${address}`)
  return file
}
/** Returns an address that the browser can open. `data` is base64 or a data URL, as in the shell. */
async function addressInBrowser(data: string, type: string) {
  // The part after the last comma is the base64 itself, with or without a data URL prefix, because
  // base64 contains no comma.
  const file = await fetch(`data:${type};base64,${data.split(',').at(-1)}`)
  return URL.createObjectURL(await file.blob())
}

export const files = {
  Filesystem: {
    async writeFile({ directory, path, data }: { directory: string; path: string; data: string }) {
      const file = { directory: directory.toLowerCase(), path, data }
      const uri = addressOf(file)
      // A file with the same address is replaced, so `find` has at most one match for files
      // written here.
      await remember('files', [...state.files.filter((other) => addressOf(other) !== uri), file])
      return { uri }
    },
  },
}

export const opener = {
  FileOpener: {
    async open({ filePath, contentType }: { filePath: string; contentType: string }) {
      const { path, data } = find(filePath)
      await remember('openedFiles', [...state.openedFiles, { path, type: contentType }])
      if (!automated) showTab(await addressInBrowser(data, contentType))
      // This promise never settles, so the app's call stays pending, though the opening is already
      // recorded.
      if (platform === 'ios' && settings().documents === 'kept open') await new Promise(() => {})
    },
  },
}

export const photos = {
  Media: {
    getAlbums: () => ({ albums: state.albums.map((name) => ({ identifier: name, name })) }),
    createAlbum: ({ name }: { name: string }) => remember('albums', [...state.albums, name]),
    async savePhoto({ path: address, albumIdentifier: album }: { path: string; albumIdentifier?: string }) {
      // On Android a call without an album is refused too, since `undefined` is not in the list.
      if (platform === 'android' && !state.albums.includes(album!)) throw new Error('Album identifier does not exist')
      const { path, data } = find(address)
      await remember('photos', [...state.photos, { path, ...(album && { album }) }])
      if (automated) return {}
      const link = document.createElement('a')
      Object.assign(link, { href: await addressInBrowser(data, 'image/png'), download: path }).click()
      return {}
    },
  },
}
