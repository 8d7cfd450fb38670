import { Hono } from 'hono'
import { paths } from '@/bunkering/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { hasNewChat } from '../market/chats'
import { type Deal, dealsOf, isNew, type Side } from '../market/deals'
import { isSide } from '../market/parties'
import { portsIn } from '../records/portsIn'
import { done, pageOf, route } from '../reply'
import { signedIn, userOf } from '../session'
import { enquiryRecord, invitationRecord } from './records'
import type { Enquiry, EnquiryForm } from './terms'

/** The tab of each status, in the order of the tabs. */
const TABS: Record<string, string> = { O: 'O', Q: 'O', U: 'U', A: 'A', V: 'V', Z: 'X', E: 'X', X: 'X' }

export const lists = new Hono()

interface ListCall {
  category?: string
  bunkerCountStatus?: string
  keyword?: string
  deviceId?: string
  pagination?: { pageIndex: number; pageSize: number }
}

/** One tab, or without one every row that holds the keyword, with the counts of all tabs. */
function listOf<One extends Deal, Row>(mine: One[], side: Side, rowOf: (deal: One) => Row, call: ListCall) {
  const { bunkerCountStatus: tab, keyword = '', pagination } = call
  const countStatuses = [...new Set(Object.values(TABS))].map((status) => {
    const inside = mine.filter((deal) => TABS[deal.status] === status)
    return { status, count: inside.length, remind: inside.filter((deal) => isNew(deal, side)).length }
  })
  const rows = mine
    .filter((deal) => !tab || TABS[deal.status] === tab)
    .map(rowOf)
    .filter((row) => JSON.stringify(row).toLowerCase().includes(keyword.toLowerCase()))
  const { pageIndex: pageNo, pageSize } = pagination ?? {}
  const list = pageOf(rows, { pageNo, pageSize }).content
  return { countStatuses, list, pagination: { recordCount: rows.length } }
}

const enquiriesOf = (isMine: (enquiry: Enquiry) => boolean) =>
  dealsOf<EnquiryForm>('bunkering.enquiry').filter(isMine)

lists.on(...route(paths.buyOrders), async (c) => {
  const mine = enquiriesOf((enquiry) => isSide(enquiry, 'buyer', userOf(c)))
  const rowOf = (enquiry: Enquiry) => portsIn(c, enquiryRecord(enquiry))
  return done(c, listOf(mine, 'buyer', rowOf, await c.req.json()))
})

/** Port agencies have theirs under the same path. */
lists.on(...route(shared.sellOrders), async (c, next) => {
  const call = await c.req.json<ListCall>()
  if (call.category !== 'BU') return next()
  const user = userOf(c)
  const mine = dealsOf('bunkering.offer').filter((bid) => isSide(bid, 'seller', user))
  const rowOf = (bid: Deal) => portsIn(c, { ...invitationRecord(bid), hasNewChat: hasNewChat(bid, user) })
  return done(c, listOf(mine, 'seller', rowOf, call))
})

lists.on(...route(paths.visitorQueryPage), async (c) => {
  const call = await c.req.json<ListCall>()
  const mine = enquiriesOf(({ buyer }) => Boolean(call.deviceId) && buyer?.deviceId === call.deviceId)
  const rowOf = (enquiry: Enquiry) => portsIn(c, enquiryRecord(enquiry))
  const { list, pagination } = listOf(mine, 'buyer', rowOf, call)
  const rfqVisitors = list.map((row) => ({ ...row, rfqContent: JSON.stringify({ details: row.details }) }))
  return done(c, { rfqVisitors, pagination })
})

lists.on(...route(shared.newNumber), (c) => {
  const user = signedIn(c)
  const newFor = (kind: string, side: Side) =>
    dealsOf(kind).filter((deal) => isSide(deal, side, user) && isNew(deal, side)).length
  if (!user) return done(c, { rfqNum: 0, qtnNum: 0 })
  return done(c, {
    rfqNum: newFor('bunkering.enquiry', 'buyer'),
    qtnNum: newFor('bunkering.offer', 'seller'),
  })
})
