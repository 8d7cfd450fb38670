import type { Nested } from '@/core/api/calls'
import { serverApi } from '@/core/request/serverApi'
import * as paths from '@/core/settings/ApiEndpoints'
import { MessageTemplate } from '../ChatConstants'
import type { ChatCard } from '../records'

const api = serverApi(paths.BASE_URL)
const quiet = { loading: false, errors: false }

const PATHS: Record<string, string | undefined> = {
  [MessageTemplate.Chartering.CARGO]: paths.charteringEnquiryTemplateMessage,
  [MessageTemplate.Chartering.VESSEL]: paths.charteringVesselTemplateMessage,
  [MessageTemplate.Chartering.ORDER]: paths.charteringOfferTemplateMessage,
  [MessageTemplate.Supply.RFQ]: paths.supplyRFQTemplateMessage,
  [MessageTemplate.Supply.ORDER]: paths.supplyOrderTemplateMessage,
}

/** The card of a business record, from the business that it belongs to. */
export async function loadCard(template: string, id?: string) {
  const path = PATHS[template]
  if (!path || !id) return undefined
  const { data } = await api.get<Nested<ChatCard | null>>(path, { ...quiet, parameters: { id } })
  return data?.data ?? undefined
}

export const loadServiceOrder = (rfqId: string) =>
  api.get<{ ext?: ChatCard }>(paths.marineServiceOrderInfo, { errors: false, parameters: { rfqId } })
