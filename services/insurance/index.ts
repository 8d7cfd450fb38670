import { BizType } from '@/chat/ChatConstants'
import type { Business } from '../market/business'

export const business: Business = {
  requests: { IN: { chat: { bizType: BizType.INSURANCE, withDesk: true }, closesCompleted: true } },
}
