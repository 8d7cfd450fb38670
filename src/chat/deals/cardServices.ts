import type { Nested } from '@/core/api/calls'
import { serverApi } from '@/core/request/serverApi'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import * as paths from '../endpoints'
import { cardOfLine } from '../lines'
import type { ChatCard } from '../records'

const api = serverApi(BASE_URL)
const quiet = { loading: false, errors: false }

/** The card of a business record, from the business that it belongs to. */
export async function loadCard(template: string, id?: string) {
  const path = cardOfLine(template)?.path
  if (!path || !id) return undefined
  const { data } = await api.get<Nested<ChatCard | null>>(path, { ...quiet, parameters: { id } })
  return data?.data ?? undefined
}

export const loadServiceOrder = (rfqId: string) =>
  api.get<{ ext?: ChatCard }>(paths.marineServiceOrderInfo, { errors: false, parameters: { rfqId } })
