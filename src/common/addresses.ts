import { NEWS_SITE_URL } from '@/core/settings/ApiEndpoints'
import { isEmpty } from './emptiness'
import { bucketAddress, pathIn } from './files/fileAt'

/** "?name=value&…" for the end of a path; fields without a value are left out. */
export function makeQueryUrl(parameters: Record<string, unknown> = {}) {
  const pairs = Object.entries(parameters)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}

/** The operator's privacy policy. */
export const privacyPolicy = (inChinese: boolean) =>
  `${NEWS_SITE_URL}/index.php/privacy-policy${inChinese ? '-chinese' : ''}/`

/** Where a stored picture can be had; the object store alone changes pictures on the way out. */
function pictureAddress(path: string | null | undefined, process?: string) {
  if (!path) return ''
  const isStored = !/^[a-z]+:/i.test(path) || pathIn(path)?.startsWith('/')
  const address = isStored ? bucketAddress(path) : path
  if (!process) return address
  return `${address}${address.includes('?') ? '&' : '?'}x-oss-process=image/${process}`
}

export const getSupplyProductImageURL = (path?: string | null, size?: number) =>
  pictureAddress(path, size ? `resize,s_${size}` : undefined)

/** Of that size, whatever its form: the rest is filled up. */
export const getPaddedImageURL = (path: string, width: number, height: number) =>
  pictureAddress(path, `resize,m_pad,h_${Math.trunc(height)},w_${Math.trunc(width)}`)

export const getWebpImageURL = (path?: string | null) => pictureAddress(path, 'format,webp')

interface Picture {
  path?: string
  uri?: string
  url?: string
  documentUrl?: string
}

/** What an image view takes, from the many forms in which records carry a picture. */
export function getImageSouce<Source extends Picture>(source?: Source | string | null) {
  if (typeof source === 'string') return source.startsWith('http') ? { uri: source } : ''
  if (!source) return ''
  if (isEmpty(source.path) && !isEmpty(source.uri)) return source
  const uri = source.path || source.url || source.documentUrl
  return uri ? { uri } : ''
}
