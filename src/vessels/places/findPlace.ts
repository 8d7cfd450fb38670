import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { MapDataApi } from '../MapDataApi'
import type { MapPlace, PlaceFields } from '../records'
import { flagOf } from './names'

/** What another service knows of a ship or a port. Its id need not be the one that the map goes by. */
export interface KnownPlace extends Pick<PlaceFields, 'imo' | 'mmsi' | 'name' | 'nameZh' | 'countryCode'> {
  portId?: string
  /** UN/LOCODE. */
  portCode?: string
}

const nothing: Result<MapPlace> = { errorCode: ErrorCode.SUCCESS }

const isSame =
  (field: keyof PlaceFields, value: string) =>
  ({ properties }: MapPlace) =>
    String(properties[field]) === value

/** The ship with this number, and nothing where the register knows none. */
export async function findVessel({ imo, mmsi }: KnownPlace): Promise<Result<MapPlace>> {
  const number = imo || mmsi
  if (!number) return nothing
  const { data = [], ...answer } = await MapDataApi.vesselFind(String(number))
  return { ...answer, data: data.find(isSame(imo ? 'imo' : 'mmsi', String(number))) }
}

interface FoundPort extends Result<MapPlace> {
  /** The map has ports of this name, and nothing tells which one it is. */
  isUnclear?: boolean
}

/** Many ports share their name. Without an id or a code that tells them apart, a port is only found where no other one is left. */
export async function findPort(port: KnownPlace): Promise<FoundPort> {
  const { name, nameZh, countryCode, portId, portCode } = port
  const wanted = name || nameZh
  if (!wanted) return nothing
  const { data = [], ...answer } = await MapDataApi.portSearchGql(wanted)
  const same =
    (portId && data.find(isSame('id', portId))) || (portCode && data.find(isSame('unctad', portCode)))
  if (same) return { ...answer, data: same }
  const called = data.filter(isSame(name ? 'name' : 'nameZh', wanted))
  const possible = called.filter(({ properties }) => {
    const country = flagOf(properties)
    return !countryCode || !country || country === countryCode
  })
  const [only] = possible.length === 1 ? possible : []
  return { ...answer, data: only, isUnclear: called.length > 0 && !only }
}
