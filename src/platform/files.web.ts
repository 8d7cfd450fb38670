import axios from 'axios'
import type { Folder, TransferOptions } from './files'

export type { Folder, TransferOptions }

const read = async (address: string) => (await fetch(address)).blob()

function saveAs(address: string, name: string) {
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}

/** A page sees no folders, only what the user picked or what it fetched itself, under "blob:" addresses. */
export const files = {
  exists: (address: string) => address.startsWith('blob:'),
  size: async (address: string) => (await read(address)).size,
  remove: (address: string) => URL.revokeObjectURL(address),
  find: (_name: string, _folder?: Folder): string | undefined => undefined,
  write: (text: string, _name: string) => URL.createObjectURL(new Blob([text], { type: 'text/plain' })),
  body: async (address: string, name: string, type: string): Promise<Blob> =>
    new File([await read(address)], name, { type }),

  async download(url: string, name: string, folder?: Folder, { signal, onProgress }: TransferOptions = {}) {
    const { data } = await axios.get<Blob>(url, {
      responseType: 'blob',
      signal,
      onDownloadProgress: ({ loaded, total }) => onProgress?.(loaded, total ?? -1),
    })
    const address = URL.createObjectURL(data)
    if (folder !== 'CACHE') saveAs(address, name)
    return address
  },

  open: async (address: string) => files.preview(address),

  async preview(address: string) {
    // The address may come from another user: "javascript:" would run in this page.
    if (!/^(https?|blob):/i.test(address)) throw new Error(`Not a web address: ${address}`)
    window.open(address, '_blank', 'noopener')
  },
}
