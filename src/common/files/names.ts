import { AliOSS } from '@/core/settings/ApiEndpoints'
import { isAndroid, isIOS } from '@/platform/system'
import { namedIn, pathIn } from './fileAt'
import { type FixedDocumentType, getFileSuffix, MIME_TYPES } from './kinds'

/** Decodes once, and leaves a "%" that encodes nothing as it is. */
export const decodeAddress = (address: string) =>
  address.replace(/(%[0-9a-f]{2})+/gi, (encoded) => {
    try {
      return decodeURIComponent(encoded)
    } catch {
      return encoded
    }
  })

/** Encodes what an address cannot hold, and nothing twice. */
export const encodeAddress = (address: string) => encodeURI(address).replace(/%25([0-9a-f]{2})/gi, '%$1')

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1)

/** Names come from other users and servers: none leads into a folder or breaks the phone's rules for names. */
export const safeName = (name: string) =>
  lastPart(name)
    // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what it takes out.
    .replace(/[\\:*?"<>|\u0000-\u001f]/g, '_')
    .replace(/^\.+/, '') || 'file'

/** Puts the time before the extension, and never into a folder's name. */
export function insertTimestampForFileName(name: string) {
  if (!name) return name
  const dot = name.lastIndexOf('.')
  const end = dot > name.lastIndexOf('/') ? dot : name.length
  return `${name.slice(0, end)}_${Date.now()}${name.slice(end)}`
}

export const defaultsImageName = (name?: string, type?: string) =>
  name || `${Date.now()}${type === MIME_TYPES.PNG ? '.png' : '.jpg'}`

/** Gives a name without extension one. */
export const completeName = (name: string, suffix?: string) =>
  getFileSuffix(name) || !suffix ? name : `${name.replace(/\.$/, '')}.${suffix}`

export interface NameOptions {
  documentUrl?: string
  documentName?: string
  /** Names the file `documentName` instead of the last part of the address. */
  useDocumentName?: boolean
  skipInsertTimestamp?: boolean
  /** What the file is, when its address has no extension. */
  fixedSuffixType?: (typeof FixedDocumentType)[keyof typeof FixedDocumentType]
}

/** The name under which a download is kept. */
export function downloadName(options: NameOptions) {
  const { documentUrl = '', documentName, useDocumentName, skipInsertTimestamp, fixedSuffixType } = options
  if (useDocumentName && documentName) return safeName(documentName)

  const suffixes = { image: 'png', audio: isIOS ? 'aac' : '' }
  const name = completeName(
    safeName(decodeAddress(namedIn(documentUrl))),
    fixedSuffixType && suffixes[fixedSuffixType],
  )
  return skipInsertTimestamp ? name : insertTimestampForFileName(name)
}

export const fixUriForIOS = (uri: string) => (isIOS ? decodeAddress(uri).replace('file://', '') : uri)

export function getFileNameAndFixUriForIOS(uri?: string) {
  if (!uri) return { uri, displayName: uri }
  const fixed = fixUriForIOS(uri)
  return { uri: fixed, displayName: fixed.includes('/') ? lastPart(fixed) : undefined }
}

export const appendPrefixForAndroid = (uri: string) =>
  isAndroid && !uri.startsWith('file:') ? `file://${uri}` : uri

/** On iOS, files that the main web site would fetch from the object store come from there directly. */
export function replaceAliOSSHost(url: string) {
  const path = url.includes('?path=') && pathIn(url)
  return isIOS && path ? encodeAddress(AliOSS.getFileUrlForPath(decodeAddress(path))) : url
}
