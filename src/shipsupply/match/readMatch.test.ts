import { stepOf } from './matchSteps'
import { readMatch } from './readMatch'
import type { MatchAnswer } from './records'

test.each([
  ['Quotation_Accepted', undefined, 'order'],
  ['Pending_Payment', undefined, 'pay'],
  ['Paid', undefined, undefined],
  ['Paid', 3, 'receive'],
  ['Completed', 3, 'review'],
] as const)('%s (%s) goes on where the server names no order', (status, generateStatus, step) => {
  const answer: MatchAnswer = { id: '7', status, generateStatus, channel: 'MATCH', createTime: 0 }
  const match = readMatch({ ...answer, grandTotalAmount: 1800 })
  expect(stepOf(match)).toBe(step)
  expect(match.order).toMatchObject({ id: match.orderId, grandTotalAmount: 1800 })
})
