import type { ImageSource } from 'expo-image'
import { isBoxedObservable } from 'mobx'
import { getSupplyProductImageURL } from '@/common/addresses'
import { isEmpty } from '@/common/emptiness'
import { IMAGE_AUTHORIZATION, isOfOperator } from '@/core/settings/ApiEndpoints'
import type { PictureSource } from '../look/Picture'

interface SourceOptions {
  /** Asks the server for a copy that fits a square of this side. */
  size?: number
  /** Sends the key for protected pictures along. */
  authorized?: boolean
}

/** Picked files, and in a browser also the application's own pictures. */
const isLocal = (address: string) => /^(file:|content:|blob:|data:|\/assets\/)/.test(address)

const authorization = (address: string) =>
  isOfOperator(address) && IMAGE_AUTHORIZATION
    ? { headers: { Authorization: IMAGE_AUTHORIZATION } }
    : undefined

/**
 * What a picture view takes, from the many forms in which screens have a picture: an entry of the picture table, an
 * address, a record with `uri` or `url`, or an observable box of these. Nothing, when it leads to no picture.
 */
export function imageSource(
  given: unknown,
  { size, authorized }: SourceOptions = {},
): PictureSource | undefined {
  const source = isBoxedObservable(given) ? given.get() : given
  if (typeof source === 'number') return source
  if (typeof source === 'string') {
    return source.startsWith('http') ? { uri: source, ...(authorized && authorization(source)) } : undefined
  }
  if (!source || typeof source !== 'object') return
  if ('tintColor' in source) return source

  const record = source as ImageSource & { url?: string }
  const address = String(isEmpty(record.uri) ? (record.url ?? '') : record.uri)
  if (isLocal(address)) return { ...record, uri: address }
  if (!address.startsWith('http')) return
  const uri = getSupplyProductImageURL(address, size)
  return { ...record, uri, ...(authorized && authorization(uri)) }
}
