import { pinyin } from 'pinyin-pro'
import seaPorts from 'sea-ports/lib/ports.json'
import { countryOf } from './countries'
import { sampleId } from './lists'
import { PORT_NAMES } from './portNames'

export interface Port {
  id: string
  portId: string
  name: string
  nameZh?: string
  /** UN/LOCODE. */
  portCode: string
  countryId: string
  countryName: string
  countryNameZh: string
  /** Two-letter code. */
  countryCode: string
  countryCode3d: string
  lon: number
  lat: number
  timezone: string
}

interface SeaPort {
  name: string
  coordinates?: number[]
  timezone?: string
}

const known = new Map(
  PORT_NAMES.trim()
    .split(/,\s+/)
    .map((row) => {
      const [code = '', nameZh, ...name] = row.split(' ')
      return [code, { nameZh, name: name.join(' ') }]
    }),
)

/** The application names these five itself. */
const IDS: Record<string, string> = {
  SGSIN: '193815923449200000',
  AEFJR: '193815923801456000',
  HKHKG: '193815931753856992',
  NLRTM: '193815939135832000',
  CNZOS: '193815927777656000',
}

/** Two large ports lack their place in the source, and several large ones are in it twice. */
const PLACES: Record<string, number[]> = { CNFOC: [119.46, 26.05], CNSTG: [116.73, 23.34] }
const TWICE = 'CNSGH CNNBO CNDAL CNQIN CNXAM CNXGA CNXGG CNYTG CNYQS KRICH KRJGE KRKWU DJPOD SADMN QAMES'

function portOf([portCode, source]: [string, SeaPort], index: number) {
  const { name, coordinates = PLACES[portCode], timezone = 'UTC' } = source
  const country = countryOf(portCode.slice(0, 2))
  const [lon, lat] = coordinates ?? []
  if (!country || lon === undefined || lat === undefined || TWICE.includes(portCode)) return []
  const id = IDS[portCode] ?? sampleId('1093300000000000001', index)
  const port: Port = {
    id,
    portId: id,
    name: known.get(portCode)?.name || name.replace(/ \(ex .*\)| Apt$| Port$/g, ''),
    nameZh: known.get(portCode)?.nameZh,
    portCode,
    countryId: country.id,
    countryName: country.name,
    countryNameZh: country.nameZh,
    countryCode: country.iso,
    countryCode3d: country.iso3,
    lon,
    lat,
    timezone,
  }
  return [port]
}

export const ports = Object.entries(seaPorts as Record<string, SeaPort>).flatMap(portOf)

const byCode = new Map(ports.map((port) => [port.portCode, port]))

export function portAt(code: string) {
  const port = byCode.get(code)
  if (!port) throw new Error(`No port ${code}`)
  return port
}

/** The ports that pickers offer first, by the business that asks. */
const POPULAR: Record<string, string> = {
  popular: 'SGSIN AEFJR NLRTM CNZOS HKHKG KRPUS USHOU GIGIB MYPKG BEANR',
  shipSupply: 'SGSIN CNSHA CNNGB HKHKG KRPUS NLRTM AEFJR BRSSZ',
  marineService: 'SGSIN MYPKG HKHKG CNSHA CNZOS LKCMB AEDXB ZADUR NLRTM DEHAM',
}

export const popularPorts = (kind = 'popular') => (POPULAR[kind] ?? '').split(' ').filter(Boolean).map(portAt)

/** Regions as the clocks know them: "Asia/Singapore" lies in Asia. */
const regionOf = ({ timezone }: Port) => timezone.split('/')[0] ?? ''

export const regions = [...new Set(ports.map(regionOf))].map((name, index) => ({
  id: sampleId('120000000000000001', index),
  name,
  type: 'region',
}))

/** The ports of a region and a country; either id may be empty. */
export function portsWithin(regionId = '', countryId = '') {
  const region = regions.find(({ id }) => id === regionId)?.name
  return ports.filter(
    (port) => (!regionId || regionOf(port) === region) && (!countryId || port.countryId === countryId),
  )
}

/** 上海 is found as "shanghai" and as "sh" too. */
function spellingsOf(nameZh = '') {
  const syllables = pinyin(nameZh, { toneType: 'none', type: 'array' })
  return [syllables.join(''), syllables.map((syllable) => syllable.charAt(0)).join('')]
}

const searched = ports.map((port) => ({
  port,
  names: [port.name.toLowerCase(), port.nameZh ?? ''],
  spellings: [...spellingsOf(port.nameZh), port.portCode.toLowerCase()],
}))

const busiest = new Set(Object.values(POPULAR).flatMap((codes) => codes.split(' ')))

/** Ports by name, Chinese name, pinyin or UN/LOCODE: first the names that begin with the text, and large ports. */
export function findPorts(text = '') {
  const wanted = text.trim().toLowerCase()
  if (!wanted) return ports
  const begins = (word: string) => word.startsWith(wanted)
  const contains = (word: string) => word.includes(wanted)
  const rankOf = ({ port, names, spellings }: (typeof searched)[number]) => {
    const size = busiest.has(port.portCode) ? 0 : port.nameZh ? 1 : 2
    if (names.some(begins)) return size
    if (spellings.some(begins)) return 3 + size
    return names.some(contains) ? 6 + size : undefined
  }
  return searched
    .map((entry) => ({ port: entry.port, rank: rankOf(entry) }))
    .filter(({ rank }) => rank !== undefined)
    .sort((a, b) => Number(a.rank) - Number(b.rank))
    .map(({ port }) => port)
}
