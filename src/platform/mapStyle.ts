import type { StyleSpecification } from 'maplibre-gl'

/** Whoever serves the map. */
export interface MapService {
  /** What "mapbox://" stands for. */
  host: string
  /** Goes with every request there, and to nobody else. */
  token?: string
}

const FORM = /^mapbox:\/\/(?:(styles|sprites|fonts)\/)?([^?]*)(\?.*)?$/

/** Styles name themselves and their parts in a form that only their own service knows: this is the address behind it. */
export function openAddress(address: string, { host }: MapService) {
  const [, kind, path, flags = ''] = FORM.exec(address) ?? []
  switch (kind) {
    case 'styles':
      return `${host}styles/v1/${path}${flags}`
    case 'sprites':
      return `${host}styles/v1/${path}/sprite`
    case 'fonts':
      return `${host}fonts/v1/${path}`
    default:
      // With "secure", the addresses of its tiles are so, too.
      return path === undefined ? address : `${host}v4/${path}.json?secure`
  }
}

export function withToken(address: string, { host, token }: MapService) {
  if (!token || !address.startsWith(host) || address.includes('access_token=')) return address
  return `${address}${address.includes('?') ? '&' : '?'}access_token=${encodeURIComponent(token)}`
}

/** A style with addresses that every map understands. */
export async function loadStyle(address: string, service: MapService): Promise<StyleSpecification> {
  const reply = await fetch(withToken(openAddress(address, service), service))
  if (!reply.ok) throw new Error(`There is no style for the map: ${reply.status}`)
  const style = JSON.parse(await reply.text(), (_, value) =>
    typeof value === 'string' ? openAddress(value, service) : value,
  )
  // A map would wait for them for ever.
  if (!style.layers || !style.sources) throw new Error('The style for the map has nothing to draw')
  return style
}

const UNKNOWN = /^\.(?:paint|layout)\.([^.:[]+): unknown property/

/** This part of a layer with what is known of it. A map refuses one that is there and undefined. */
const known = (part: 'paint' | 'layout', fields: object | undefined, unknown: readonly string[]) =>
  fields && { [part]: Object.fromEntries(Object.entries(fields).filter(([name]) => !unknown.includes(name))) }

/**
 * The style without what a map does not understand of it. A fault says where it is, as in
 * `layers[3].paint.fill-glow: unknown property "fill-glow"`.
 */
export function withoutFaults(style: StyleSpecification, faults: readonly string[]) {
  const faultsOf = (part: string) =>
    faults.flatMap((fault) =>
      fault.startsWith(part) && /^[.:[]/.test(fault.slice(part.length)) ? fault.slice(part.length) : [],
    )
  const layers = style.layers.flatMap((layer, index) => {
    const found = faultsOf(`layers[${index}]`)
    const unknown = found.flatMap((fault) => UNKNOWN.exec(fault)?.[1] ?? [])
    // With another value than the one that was meant, it could cover the others.
    if (unknown.length < found.length) return []
    const { paint, layout } = layer
    return { ...layer, ...known('paint', paint, unknown), ...known('layout', layout, unknown) }
  })
  const sources = Object.entries(style.sources).filter(([id]) => faultsOf(`sources.${id}`).length === 0)
  const others = Object.entries(style).filter(([part]) => faultsOf(part).length === 0)
  return { ...Object.fromEntries(others), layers, sources: Object.fromEntries(sources) } as StyleSpecification
}
