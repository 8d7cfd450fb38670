import { type DateValue, DISPLAY_TIME_V1, format, longFormatUTC } from '@/common/dates'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { serverTime } from '@/core/session/serverTime'

const ETA = /^(\d\d)-(\d\d) (\d\d):(\d\d)$/

/** No voyage takes so long: an arrival that lies further away is one of the year before or after. */
const LONGEST = 300 * 24 * 3_600_000

/** Ships report the time of arrival without a year; one that is not known has no day. */
export function readETA(text: string) {
  const [month = 0, day = 0, hour = 0, minute = 0] = (ETA.exec(text) ?? []).slice(1).map(Number)
  if (month < 1 || month > 12 || day < 1 || day > 31 || hour > 23 || minute > 59) return undefined
  const now = serverTime()
  const year = new Date(now).getUTCFullYear()
  const times = [year, year - 1, year + 1].map((one) => Date.UTC(one, month - 1, day, hour, minute))
  return times.find((time) => Math.abs(now - time) < LONGEST)
}

/** What does not read as a time is shown as the ship reports it, unless it means that there is none. */
const asReported = (text: string) => (ETA.test(text) ? EMPTY_PLACEHOLDER : text)

export function formatAISETA(text?: string) {
  if (!text) return EMPTY_PLACEHOLDER
  const time = readETA(text)
  return time === undefined ? asReported(text) : `${longFormatUTC(time)} (UTC)`
}

/** The same in the phone's zone: "15 Mar 2024 22:30 (UTC +8)". */
export function formatAISETAOffset(text?: string) {
  if (!text) return EMPTY_PLACEHOLDER
  const time = readETA(text)
  if (time === undefined) return asReported(text)
  const hours = -new Date(time).getTimezoneOffset() / 60
  const offset = hours === 0 ? '' : ` ${hours < 0 ? '-' : '+'}${Math.abs(hours)}`
  return `${format(time, DISPLAY_TIME_V1)} (UTC${offset})`
}

export const formatAISETD = (time?: DateValue) =>
  isEmpty(time) ? EMPTY_PLACEHOLDER : `${longFormatUTC(time)} (UTC)`

function inDegrees(value: number, [positive, negative]: string, isCompact = false) {
  const size = Math.abs(value)
  const degrees = Math.floor(size)
  const minutes = 60 * (size - degrees)
  const seconds = Math.floor(60 * (minutes - Math.floor(minutes)))
  const blank = isCompact ? '' : ' '
  return `${degrees}°${blank}${Math.floor(minutes)}'${blank}${seconds}"${blank}${value >= 0 ? positive : negative}`
}

/** Of a ship whose place is known: it may lie on the equator. */
export const latitudeOf = (lat: number) => inDegrees(lat, 'NS')

/** Reports have 0 where nothing is known. */
const degreesOf = (value: number | undefined, signs: string, isCompact: boolean) =>
  value ? inDegrees(value, signs, isCompact) : EMPTY_PLACEHOLDER

export const convertLonToDMS = (lon?: number, isCompact = false) => degreesOf(lon, 'EW', isCompact)
export const convertLatToDMS = (lat?: number, isCompact = false) => degreesOf(lat, 'NS', isCompact)

const SALE_SECTORS: Record<string, string | undefined> = {
  'DRY BULK': 'DRY BULK',
  DRY: 'DRY BULK',
  TANKER: 'TANKER',
  CONTAINER: 'CONTAINER',
  YACHT: 'YACHT',
  OSV: 'OFFSHORE',
  OTHERS: 'OTHER',
}

/** The sector in which ships like this are sold; of several, a list of those that there are. */
export function getSNPVesselTypeBySector(sector?: string): string | string[] | undefined {
  if (!sector?.includes(',')) return SALE_SECTORS[sector?.trim() ?? '']
  return sector.split(',').flatMap((code) => SALE_SECTORS[code.trim()] ?? [])
}

export const getNMWithMeter = (metres: number) => Math.trunc((metres / 1000) * 0.5399568)
