import { dateCompare } from '@/common/dates'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { NewestApi, type OpenCargo, type OpenVessel } from './NewestApi'

/** Both stand on one page of the ticker; the longer list has its last ones alone. */
export interface OnMarket {
  vessel?: OpenVessel
  cargo?: OpenCargo
}

/** The newest vessels and cargoes that are still to be had. */
export async function loadMarket(): Promise<Result<OnMarket[]>> {
  const [vessels, cargoes] = await Promise.all([NewestApi.newestVessels(), NewestApi.newestCargoes()])
  if (!isDone(vessels)) return { ...vessels, data: undefined }
  if (!isDone(cargoes)) return { ...cargoes, data: undefined }
  const open = vessels.data?.filter(({ openDate }) => dateCompare(openDate, serverTime()) > 0) ?? []
  const wanted = cargoes.data?.filter(({ quotable }) => quotable) ?? []
  const length = Math.max(open.length, wanted.length)
  return {
    errorCode: vessels.errorCode,
    data: Array.from({ length }, (_, index) => ({ vessel: open[index], cargo: wanted[index] })),
  }
}
