import { randomUUID } from 'expo-crypto'
import { Directory, File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { openBrowserAsync } from 'expo-web-browser'
import { isAndroid } from './system'

export type Folder = 'DCIM' | 'CACHE'

export interface TransferOptions {
  signal?: AbortSignal
  onProgress?: (done: number, total: number) => void
}

const DOWNLOADS = 'file:///storage/emulated/0/Download'

function folderOf(kind?: Folder): Directory {
  if (kind === 'CACHE') return Paths.cache
  if (!isAndroid) return Paths.document
  // Android tells only of what is there whether it may be written: each folder is made by its parent.
  return (kind === 'DCIM' ? ['Harborly'] : ['Harborly', 'HRB']).reduce((parent, name) => {
    const folder = new Directory(parent, name)
    return folder.exists ? folder : parent.createDirectory(name)
  }, new Directory(DOWNLOADS))
}

/** Files of the phone come as addresses, and from older messages as bare paths. */
const fileAt = (address: string) =>
  address.startsWith('/') ? new File('file:///', address) : new File(address)

/** The phone's files. Each has an address that begins with "file:". */
export const files = {
  exists(address: string) {
    try {
      return fileAt(address).exists
    } catch {
      // Some other phone's kind of address.
      return false
    }
  },

  size: async (address: string) => fileAt(address).size,

  remove(address: string) {
    const file = fileAt(address)
    if (file.exists) file.delete()
  },

  /** The address of a file in one of the folders, if it is there. */
  find(name: string, folder?: Folder) {
    const file = new File(folderOf(folder), name)
    return file.exists ? file.uri : undefined
  },

  /** For what is sent and then removed. */
  write(text: string, name: string) {
    const file = new File(Paths.cache, name)
    file.write(text)
    return file.uri
  },

  /** What an upload takes for a file; the phone reads it as it sends. */
  body: async (address: string, name: string, type: string) =>
    ({ uri: fileAt(address).uri, name, type }) as unknown as Blob,

  /** Only a whole file gets its name. Rejects when the server refuses. */
  async download(url: string, name: string, folder?: Folder, { signal, onProgress }: TransferOptions = {}) {
    const part = folderOf(folder).createFile(`${randomUUID()}.part`, null)
    try {
      await File.downloadFileAsync(url, part, {
        // The empty file is there already.
        idempotent: true,
        signal,
        onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(bytesWritten, totalBytes),
      })
      part.rename(name)
      return part.uri
    } catch (error) {
      if (part.exists) part.delete()
      throw error
    }
  },

  /** Hands a file to an application of the phone that takes its type. */
  open: (address: string, mimeType?: string) => shareAsync(fileAt(address).uri, { mimeType }),

  /** Shows a document that lies on a server or on the phone. */
  async preview(address: string, mimeType?: string) {
    if (/^https?:/i.test(address)) await openBrowserAsync(address)
    else await files.open(address, mimeType)
  },
}
