import { serverTime } from '@/core/session/serverTime'
import { type CallField, ServiceCall } from './ServiceCall'

const DAY = 86_400_000

test.each([
  ['who was to come last week has left', new ServiceCall(), '', 'eta'],
  ['who stays is still there', new ServiceCall(), '9', undefined],
  ['some ask for what was done before', new ServiceCall([], true), '', undefined],
])('%s', (_, call, stay, fault) => {
  call.contact.fillGiven({ contactEmail: 'master@lantern.example' })
  call.setEta(new Date(serverTime() - 7 * DAY))
  call.setPortStay(stay)
  expect(call.fault?.at).toBe(fault)
})

test.each<[string, CallField[], string | undefined]>([
  ['a request is changed long after its day', [], undefined],
  ['its quotation is accepted for a new one', ['eta'], 'eta'],
])('%s', (_, required, fault) => {
  const call = new ServiceCall(required)
  const contactInfo = { email: 'master@lantern.example' }
  call.fill({ orderInfo: { eta: serverTime() - 7 * DAY }, contactInfo })
  expect(call.fault?.at).toBe(fault)
})
