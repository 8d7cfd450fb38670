import type { OrderedService } from '../records'
import { nextSteps } from './steps'

const REVIEW = 'SS_order_btn_write_review'
const PAY = 'MS_Acknowledged_pay_now'

const named = (serviceCode: string): OrderedService => ({ serviceId: '', serviceName: '', serviceCode })

test.each([
  ['a tug', { type: 3, service: named('1-TB') }, [REVIEW, PAY]],
  ['a crew endorsement', { type: 7, service: named('') }, [REVIEW, PAY]],
  ['what no list has', { type: 3, service: named('3-CS') }, [REVIEW]],
])('whoever may write a review of %s, and still owes a part', (_, { type, service }, titles) => {
  const order = {
    ...{ type, status: 'Pending Payment', allowableReview: true },
    details: { serviceInfos: [service], orderInfo: { rfqId: '1', rfqNo: 'MS000001' }, contactInfo: {} },
  }
  expect(nextSteps(order).map(({ title }) => title)).toEqual(titles)
})
