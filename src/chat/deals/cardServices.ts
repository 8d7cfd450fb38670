import { type Nested, send, silent } from '@/core/api/calls'
import { paths } from '../endpoints'
import { cardOfLine } from '../lines'
import type { ChatCard } from '../records'

/** The card of a business record, from the business that it belongs to. */
export async function loadCard(template: string, id?: string) {
  const from = cardOfLine(template)?.from
  if (!from || !id) return undefined
  const { data } = await send<Nested<ChatCard | null>>(from, { ...silent, parameters: { id } })
  // No card says of which record it is.
  return data?.data ? { ...data.data, id } : undefined
}

export const loadServiceOrder = (rfqId: string) =>
  send<{ ext?: ChatCard }>(paths.marineServiceOrderInfo, { errors: false, parameters: { rfqId } })
