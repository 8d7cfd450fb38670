import { ChatStore } from '../ChatStore'
import type { DealIds } from '../records'

const first = { bizType: 'BUNKERING', bizId: 'b1', rfqId: 'r1', supplyId: 's1', quotationId: 'q1' }

test.each<[string, DealIds, DealIds]>([
  ['of another deal', { bizType: 'BUNKERING', supplyId: 's2' }, { bizType: 'BUNKERING', supplyId: 's2' }],
  ['by a notice that names none', {}, first],
  ['by a notification about the same matter', { bizType: 'BUNKERING', bizId: 'b1' }, first],
  ['by a notification about another one', { bizId: 'b2' }, { bizId: 'b2' }],
])('an open chat that is opened again, %s', (_, ids, deal) => {
  const chat = new ChatStore({ conversationId: '7', type: 1, ...first })
  chat.setDeal(ids)
  expect(chat.deal).toEqual(deal)
})
