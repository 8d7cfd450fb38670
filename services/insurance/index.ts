/*
 * Joins the contract, routes and refusals of the insurance desk into one `Business` value, with
 * the chat settings of its requests.
 */
import { BizType } from '@/chat/ChatConstants'
import { paths } from '@/insurance/endpoints'
import type { Business } from '../market/business'
import * as contract from './contract'
import { insurances } from './enquiries'
import { refusals } from './refusals'

export const business: Business = {
  requests: { IN: { chat: { bizType: BizType.INSURANCE, withDesk: true }, closesCompleted: true } },
  agreed: { paths, ...contract },
  paths: [insurances],
  refusals,
}
