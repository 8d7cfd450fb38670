import { ConversationStore } from '@/chat'
import { kindOf } from '../kinds'
import type { MSOrderRecord } from '../records'

/** With whoever serves it, or with the customer service. */
export const chatAbout = ({ rfqId, isMarine, userId, ...order }: MSOrderRecord) =>
  ConversationStore.getMSChatWithParams(
    rfqId,
    isMarine && !['cash', 'endorsement'].includes(kindOf(order)) ? userId : undefined,
  )
