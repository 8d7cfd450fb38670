import { BizType } from '@/chat/ChatConstants'
import type { Business } from '../market/business'
import { insurances } from './enquiries'
import { refusals } from './refusals'

export const business: Business = {
  requests: { IN: { chat: { bizType: BizType.INSURANCE, withDesk: true }, closesCompleted: true } },
  paths: [insurances],
  refusals,
}
