import type { Method } from '@/core/request/RestClient'
import * as settings from './deployment'
import { withPlaces } from './places'

/** The operator's servers, and where what they do begins. */
export const servers = {
  base: settings.BASE_URL,
  /** The same host, above the API. */
  root: settings.BASE_URL.replace('api/', ''),
  business: `${settings.BASE_URL}business/`,
  bunker: `${settings.BASE_URL}bunker/`,
  /** Most general operations. */
  general: settings.HRBMockURL,
  mall: settings.MALL_URL,
  chartering: settings.CHARTERING_URL,
  map: settings.MAP_URL,
  vessels: settings.VESSEL_URL,
  portCalls: settings.PortCalls_URL,
  data: settings.HRB_URL,
  chat: settings.IM_HTTP_URL,
  notification: settings.IMMockURL,
}
export type Server = keyof typeof servers

/** What a server does when it is asked. */
export interface Operation<By extends Method = Method> {
  method: By
  server: Server
  /**
   * "{id}" in it is the place of a value that goes along, "{line?}" that of one that may be missing, with the slash before it.
   * Null: the servers of this stage lack the operation.
   */
  path: string | null
  /** The names of these values, in the order in which they are given. A stage may have them in another one. */
  places: readonly string[]
  /** The application can do without it: only such a one may be null, and pages ask `isThere` first. */
  isOptional?: boolean
  /** Another one, whose path it has where a stage gives one to that alone. */
  movesWith?: string
}

const by =
  <By extends Method>(method: By) =>
  (server: Server, path: string): Operation<By> => ({
    method,
    server,
    path,
    places: Array.from(path.matchAll(/\{(\w+)/g), ([, name = '']) => name),
  })

export const get = by('GET')
export const post = by('POST')
export const put = by('PUT')
export const remove = by('DELETE')

export const optional = <By extends Method>(operation: Operation<By>): Operation<By> => ({
  ...operation,
  isOptional: true,
})

export const movesWith = <By extends Method>(other: string, operation: Operation<By>): Operation<By> => ({
  ...operation,
  movesWith: other,
})

/** Operations by the names under which a stage may give them other paths. */
export function named<Table extends Record<string, Operation>>(table: Table): Table {
  const here = Object.entries(table).map(([name, operation]) => {
    const moved = settings.ownPaths[operation.movesWith ?? name] ?? operation.path
    const { [name]: path = moved } = settings.ownPaths
    return [name, { ...operation, path: path && withPlaces(path, operation.path ?? '') }]
  })
  return Object.fromEntries(here)
}

/** Whether the servers have what no operator has to have. */
export const isThere = ({ path }: Operation) => path !== null

/** Puts values into the places of its path. */
export function withIds<By extends Method>(operation: Operation<By>, ...ids: (string | number)[]) {
  const path = operation.path?.replace(/(\/?)\{(\w+)\??\}/g, (_, slash: string, name: string) => {
    const id = ids[operation.places.indexOf(name)] ?? ''
    return id === '' ? '' : slash + encodeURIComponent(id)
  })
  return { ...operation, path: path ?? null }
}

/** Its path goes on with a text that the caller has made for it. */
export const withText = <By extends Method>(operation: Operation<By>, text: string) => ({
  ...operation,
  path: operation.path === null ? null : operation.path + text,
})

/** Where an operation lies. */
export const addressOf = ({ server, path }: Operation) => servers[server] + (path ?? '')
