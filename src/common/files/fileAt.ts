import { AliOSS, SOURCE_URL } from '@/core/settings/deployment'

/** The operator's address for what is stored in the bucket: "?path=" says which file. */
const FILE_SERVICE = `${SOURCE_URL}/api/common/r/oss`

/** Servers decode the names in a query, and take the first of two. */
const PATH = /^[^?#]*\?(?:[^#]*?&)??(?:p|%70)(?:a|%61)(?:t|%74)(?:h|%68)=([^&#]*)/

/** Which file an address asks for by "?path=", on any host. */
export const pathIn = (address: string) => address.match(PATH)?.[1]

const withoutQuery = (address: string) => address.split(/[?#]/, 1)[0] ?? ''

/** Where the name of a file stands in its address, on any host. */
export const namedIn = (address: string) => pathIn(address) ?? withoutQuery(address)

/** The address at the object store of a file that has a path there, or that a file service names by one. */
export const bucketAddress = (path: string) => AliOSS.getFileUrlForPath(pathIn(path) ?? path)

/**
 * Which file an address means: servers sign it anew at each reading, and what they add says nothing of the file. A path alone
 * says it only at the operator's own service: anywhere else, it may name somebody else's file.
 */
export function fileAt(address?: string | null) {
  const place = withoutQuery(address ?? '')
  const path = pathIn(address ?? '')
  if (path === undefined) return place
  return place === FILE_SERVICE && !/^https?:/i.test(path) ? path : `${place}?path=${path}`
}
