import { Hono } from 'hono'
import { MessageTemplate } from '@/chat/ChatConstants'
import { paths } from '@/shipsupply/endpoints'
import { dealCard } from '../market/chats'
import { done, route } from '../reply'

/** What a chat shows of a request or an order. */
export const cards = new Hono()

const { RFQ, ORDER } = MessageTemplate.Supply
for (const [from, code] of [
  [paths.supplyRFQTemplateMessage, RFQ],
  [paths.supplyOrderTemplateMessage, ORDER],
] as const)
  cards.on(...route(from), (c) => done(c, { data: dealCard(c, code, c.req.query('id') ?? '') }))
