import { services } from '@services/app'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_ADD_TO_CART } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode } from '@/core/request/ErrorCode'
import { configSessionStorage, loginInformation } from '@/core/session/loginInformation'
import { REVIZERodirad as api } from './REVIZERodirad'

let sent: { call: string; query: Record<string, string>; body: unknown }[] = []
let reply: { errorCode: number; data?: unknown }

// Answers in place of the services, so that a case can choose the reply.
beforeEach(() => {
  sent = []
  reply = { errorCode: 0 }
  configSessionStorage()
  jest.spyOn(services, 'request').mockImplementation((address, init) => {
    const { pathname, searchParams } = new URL(String(address))
    const { client, ...query } = Object.fromEntries(searchParams)
    const body = init?.body ? JSON.parse(String(init.body)) : undefined
    sent.push({ call: `${init?.method} ${pathname}`, query, body })
    return Response.json(reply)
  })
})

afterEach(() => {
  jest.restoreAllMocks()
  loginInformation.removeItem('identity')
})

const details = { dwt: 5, remarks: 'soon' }

test.each<[string, () => Promise<unknown>, string, object]>([
  [
    'a vessel for sale goes alone, whatever RFQ it names',
    () => api.createRFQ(details, 'SNP', '9'),
    'POST /hrb/rfq/vessel-for-sale',
    { body: details },
  ],
  [
    'a vessel wanted',
    () => api.createRFQ(details, 'SNPP', '9'),
    'POST /hrb/rfq/vessel-wanted',
    { body: { details, remarks: 'soon' } },
  ],
  [
    'a charter offer',
    () => api.createRFQ(details, 'OFF'),
    'POST /hrb/quotation/charter-offer',
    { body: details },
  ],
  [
    'a changed RFQ',
    () => api.createRFQ(details, 'SSSPA', '9'),
    'POST /hrb/rfq/modify',
    { body: { details, id: '9' } },
  ],
  [
    'a new RFQ',
    () => api.createRFQ(details, 'SSSPA', ''),
    'POST /hrb/rfq/create',
    { body: { details, remarks: 'soon' } },
  ],
  [
    'an empty country is still named',
    () => api.getPortByRegionCountry('5', ''),
    'GET /hrb/regions/ports',
    { query: { regionId: '5', countryId: '' } },
  ],
  [
    'a quotation to edit',
    () => api.getQuotation('q', 'SS', 'SSSPA', 'edit', 'r'),
    'GET /hrb/quotation/edit-info',
    { query: { quotationId: 'q', role: 'SS', subCategory: 'SSSPA', edit: 'edit', rfqId: 'r' } },
  ],
])('%s', async (_, send, call, expected) => {
  await send()
  expect(sent).toEqual([{ call, query: {}, ...expected }])
})

test('the cart is announced when it changed, and an addition only when asked', async () => {
  const announced = jest.fn()
  const subscription = EventBus.subscribe(EVENT_ADD_TO_CART, announced)
  const item = { productId: '1', qty: 2, userId: 'u' }
  await api.addToCart(item)
  expect(announced).not.toHaveBeenCalled()
  await api.addToCart(item, true)
  await api.updateCart('1', 3)
  expect(announced).toHaveBeenCalledTimes(2)
  reply = { errorCode: 1001 }
  await api.updateCart('1', 3)
  expect(announced).toHaveBeenCalledTimes(2)
  subscription.remove()
})

test('a privilege is refused aloud unless the server grants it', async () => {
  reply = { errorCode: 0, data: { status: 'S' } }
  expect(await api.verifyPrivilege('SS')).toBe(true)
  expect(sent[0]?.query).toEqual({ categry: 'SS' })
  reply = { errorCode: 0, data: null }
  expect(await api.verifyPrivilege('SS')).toBe(false)
  expect(Toast.current?.message).toBe('You do not have permission to use this function')
})

test('notifications belong to the session: without one nothing is sent', async () => {
  expect((await api.getUnreadCount()).errorCode).toBe(ErrorCode.LOGIN_EXPIRED)
  expect(sent).toEqual([])
  loginInformation.setItem('identity', { sub: 'u1' })
  await api.pushNotificationListPage({ userId: 'u2', pageNo: 1 })
  const body = { userId: 'u2', application: 'hrb', pageNo: 1 }
  expect(sent).toEqual([{ call: 'POST /notification/push/page', query: {}, body }])
  await api.getUnreadCountAll()
  expect(sent[1]?.call).toBe('GET /notification/push/unread/all/hrb/u1')
})

test('a refusal of the notification service, which has codes of its own, is told like any other', async () => {
  loginInformation.setItem('identity', { sub: 'u1' })
  reply = { retCode: 500, retMsg: 'closed' } as never
  expect(await api.getUnreadCount()).toEqual({ errorCode: 500, errorMessage: 'closed' })
})
