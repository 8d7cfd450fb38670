import { isDone } from '@/core/request/ErrorCode'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceSummary } from '../records'
import { MarineServicePortStore } from '../service/servicePort'

/** With its place among all, from 1: some rows further on, the operator asks for feedback. */
export interface ListedService extends ServiceSummary {
  place: number
  total: number
}

type Answer = Awaited<ReturnType<typeof MarineServiceApi.getMaineServicesList>>

export const PAGE = 10

/** A page of services as lists take it. `most`: a longer list ends there. */
export function listed(answer: Answer, page: number, most = Number.POSITIVE_INFINITY) {
  if (!isDone(answer)) return undefined
  const { data: services = [], total: all = most } = answer.data ?? {}
  const total = Math.min(all, most)
  const rows = services.map(
    (service, index): ListedService => ({ ...service, total, place: (page - 1) * PAGE + index + 1 }),
  )
  return { rows, total }
}

/** A page of what there is at the service port: of a category, or by what was typed. */
export async function findServices(wanted: { categoryId?: string; keyword?: string }, page: number) {
  const { portId } = MarineServicePortStore.selectPort
  const pagination = { pageIndex: page, pageSize: PAGE }
  return listed(await MarineServiceApi.getMaineServicesList({ ...wanted, portId, pagination }), page)
}
