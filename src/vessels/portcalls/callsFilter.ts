import dayjs from 'dayjs'
import { DateUnit, isUnit, type Period } from '@/components/charts/period'
import type { Port } from '@/core/api/ports'
import { serverTime } from '@/core/session/serverTime'
import { MapDataApi } from '../MapDataApi'

/** Calls at a port, or at all, in a period in epoch milliseconds. */
export interface CallsFilter {
  port?: Partial<Port>
  startDate: number
  endDate: number
}

export const PAGE_SIZE = 10

export const lastYear = (): CallsFilter => {
  const now = serverTime()
  return { startDate: dayjs(now).subtract(1, 'year').valueOf(), endDate: now }
}

const after = (time: number, unit: DateUnit) =>
  unit === DateUnit.QUARTER
    ? dayjs(time).add(3, 'month')
    : dayjs(time).add(1, unit.toLowerCase() as 'week' | 'month' | 'year')

/** From now on, up to the end of the last day on the phone's calendar. */
export function spanAhead(period: Period) {
  const now = serverTime()
  const [first, last] = isUnit(period)
    ? [now, after(now, period)]
    : [period.startDate, dayjs(period.endDate).endOf('day')]
  return { startDate: Math.max(first, now), endDate: last.valueOf() }
}

/** These services count in whole seconds. */
export const toSend = (time: number) => Math.floor(time / 1000) * 1000

/** Where a ship has called. */
export const loadCalls = (mmsi: string, { port, startDate, endDate }: CallsFilter, pageNo = 1) =>
  MapDataApi.getPortHistoryList({
    page: { pageNo, pageSize: PAGE_SIZE },
    vesselId: mmsi,
    portId: port?.portId ?? '',
    startAta: toSend(startDate),
    endAta: toSend(endDate),
  })
