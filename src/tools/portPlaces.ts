import { observable, runInAction } from 'mobx'
import type { Port } from '@/core/api/ports'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import type { Position } from '@/platform/mapParts'
import { findPort, positionOf } from '@/vessels'

/** Where ports lie that do not say it themselves, by their ids. */
const places = observable.map<string, Position>({}, { deep: false })

/** Nothing for a port that has not been found yet. */
export const placeOf = (port: Port) => positionOf({ properties: port }) ?? places.get(port.id)

/**
 * For its mark on a map: the lists that ports are chosen from need not say where they lie. Answers whether it could be any of
 * several ports of its name.
 */
export async function findPlace(port: Port): Promise<Result<boolean>> {
  if (placeOf(port)) return { errorCode: ErrorCode.SUCCESS, data: false }
  const { data: found, isUnclear, ...answer } = await findPort(port)
  const place = found && positionOf(found)
  if (place) runInAction(() => places.set(port.id, place))
  return { ...answer, data: isUnclear }
}
