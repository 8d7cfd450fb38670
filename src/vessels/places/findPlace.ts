import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { MapDataApi } from '../MapDataApi'
import type { MapPlace, PlaceFields } from '../records'
import { flagOf } from './names'

/** What another service knows of a ship or a port: not the id that the map goes by. */
export type KnownPlace = Pick<PlaceFields, 'imo' | 'mmsi' | 'name' | 'nameZh' | 'countryCode'>

const nothing: Result<MapPlace> = { errorCode: ErrorCode.SUCCESS }

const isSame =
  (field: keyof KnownPlace, value: string) =>
  ({ properties }: MapPlace) =>
    String(properties[field]) === value

/** The ship with this number, and nothing where the register knows none. */
export async function findVessel({ imo, mmsi }: KnownPlace): Promise<Result<MapPlace>> {
  const number = imo || mmsi
  if (!number) return nothing
  const { data = [], ...answer } = await MapDataApi.vesselFind(String(number))
  return { ...answer, data: data.find(isSame(imo ? 'imo' : 'mmsi', String(number))) }
}

/** The port of this name. Where there are several, the country tells them apart. */
export async function findPort({ name, nameZh, countryCode }: KnownPlace): Promise<Result<MapPlace>> {
  const wanted = name || nameZh
  if (!wanted) return nothing
  const { data = [], ...answer } = await MapDataApi.portSearchGql(wanted)
  const found = data.filter(isSame(name ? 'name' : 'nameZh', wanted))
  const isThere = ({ properties }: MapPlace) => flagOf(properties) === countryCode
  return { ...answer, data: found.length > 1 && countryCode ? found.find(isThere) : found[0] }
}
