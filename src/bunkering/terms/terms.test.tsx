/*
 * Drives the screens of offers and terms against the services of the tests, from reading an
 * enquiry to arriving at payment. A test usually calls `start`, opens a screen, and changes a deal
 * behind its back with `apply` or spoils a call with `makeTrouble`. It then checks the route, the
 * messages and the status of the deal itself. Deals, toasts and navigation are shared by the
 * tests, so `start` has to come before anything is opened.
 */
import { offerUntil } from '@services/bunkering/examples'
import type { Terms } from '@services/bunkering/terms'
import { sentByGuest } from '@services/bunkering/testing'
import { bidsOf, type Deal, deals, findDeal } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { HOUR } from '@services/market/times'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { autorun } from 'mobx'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { paths } from '../endpoints'
import { findSentByGuest } from '../guestEnquiries'
import type { EnquiryRecord } from '../records'
import '../routes'
import SupplierOffersScreen from './SupplierOffersScreen'
import { SupplierOffersStore } from './SupplierOffersStore'
import SupplierOfferTermsScreen from './SupplierOfferTermsScreen'

// Jest lifts this call above the imports, so the factory has to fetch its module with `require`
// itself.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

// Errors are still printed; only logs and warnings are muted. The device id is loaded here because
// guests' enquiries are filed under `getUniqueID()`, which is read without waiting.
beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
})

async function start(account?: 'buyer') {
  // The page of the test before may still ask for what is gone then.
  await quiet()
  // Records and user are cleared before anyone signs in, and the screens come last, so that they
  // open for the right user. Without an account the test goes on as a guest.
  resetRecords()
  UserStore.resetData()
  if (account) await signInAs(account)
  // The payment and login pages need no component here: the tests look only at the route and its
  // parameters.
  await renderScreens({
    Home: undefined,
    SupplierOffersScreen: SupplierOffersScreen as ComponentType<never>,
    SupplierOfferTermsScreen: SupplierOfferTermsScreen as ComponentType<never>,
    BunkerPaymentSelectScreen: undefined,
    login: undefined,
  })
  // What signing in or rendering has said must not pass for a message that a test waits for, nor
  // spoil a check that nothing was said.
  Toast.clear()
}

/**
 * Asks the deal in the services, not the page, so a page that merely claims success does not pass.
 */
const statusOf = (enquiryId: string) => findDeal(enquiryId)?.status
const feeAmount = () => (NavigationService.getCurrentRoute()?.params as { feeAmount?: number })?.feeAmount

/** The sample with two offers. */
function quoted() {
  // Offers carry the `requestId` of their enquiry. Asking for a deal without one finds the enquiry
  // itself, not an offer for it.
  const enquiry = deals.find(({ no, requestId }) => no === 'BU000002' && !requestId)
  if (!enquiry) throw new Error('The sample is gone')
  return enquiry.id
}

const suppliersBid = (enquiryId: string) =>
  bidsOf<Terms>(findDeal(enquiryId) as Deal).find((one) =>
    isSide(one, 'seller', userNamed('supplier')),
  ) as Deal<Terms>

/** The supplier's account asks for this price for each grade. */
function requote(enquiryId: string, unitPrice: number, more: object = {}) {
  // `more` is spread last and wins over what the bid had. The bid is returned so that a further
  // step, such as 'accept', can be applied to it.
  const bid = suppliersBid(enquiryId)
  const productList = bid.details.productList.map((line) => ({ ...line, unitPrice }))
  apply(bid, 'requote', { ...bid.details, productList, ...more })
  return bid
}

/**
 * Ends on the terms of the first offer in the list. Tests that requote rely on this being the
 * offer that `suppliersBid` finds; otherwise the open page would not be affected.
 */
async function openTerms(enquiryId: string) {
  await open('SupplierOffersScreen', { item: { id: enquiryId } })
  await fireEvent.press((await screen.findAllByText('View'))[0] as never)
  await screen.findByText('Confirm & Pay Now')
}

test('who was asked and has made no offer stands after the offers, and others do not stand there', async () => {
  await start('buyer')
  const id = quoted()
  const store = new SupplierOffersStore()
  await store.page.load({ id })
  const [, second = ''] = store.page.data?.offerList.map(({ companyId }) => companyId) ?? []
  const { enquiry } = store.page.data ?? {}
  // One who has offered and one who has not. The first supplier of the sample is left out, so its
  // offer has nobody to belong to and must be dropped.
  const asked = ['silent', second].map((one) => ({ id: one, name: one, chatBizId: `chat ${one}` }))
  Object.assign(store.page, { data: { enquiry: { ...enquiry, details: { matchedSuppliers: asked } } } })
  const list = await store.getSupplierOffers(`${id}/simple`)
  // Two have offered.
  expect(list).toMatchObject([
    { companyId: second, quotationStatus: 'Q', chatBizId: `chat ${second}` },
    { companyId: 'silent', isPending: true },
  ])

  // A failed call leaves no offers, and so both who were asked count as pending, in the order they
  // were asked.
  makeTrouble(paths.getSupplierOffers, { status: 500, times: 1 })
  expect(await store.getSupplierOffers(`${id}/simple`)).toMatchObject([
    { isPending: true },
    { isPending: true },
  ])
})

test('a buyer sees a new total before anything is accepted, and then pays exactly that', async () => {
  await start('buyer')
  const id = quoted()
  await openTerms(id)
  expect(screen.getAllByText('USD 384,630.00')).toBeTruthy()
  // The page has already read 384,630, so from here on it shows an outdated total.
  requote(id, 600, { contactName: 'Dock Office' })
  // Another server may take it.
  const accept = jest.spyOn(BunkerEnquiryApi, 'acceptSupplierOfferDetails')
  // The spy lets calls through and only counts them. The first press must stop at the dialog:
  // nothing is sent and the enquiry stays at 'Q'.
  await press('Confirm & Pay Now')
  await screen.findByText(/New total: USD 414,350.00/)
  expect(accept).not.toHaveBeenCalled()
  expect([statusOf(id), route()]).toEqual(['Q', 'SupplierOfferTermsScreen'])

  await press('OK')
  expect(screen.getByText('Dock Office')).toBeTruthy()
  // The page now shows the new terms, the contact included, so the same button accepts them. The
  // fee must be the 414,350 of the dialog and not the 384,630 read first.
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect([statusOf(id), feeAmount()]).toEqual(['U', 414_350])
})

/** Each offer says so. */
function writeTotal(totalQuotationAmount: string) {
  // Taken before the spy is set. Calling the method by its name inside the mock would call the
  // mock again, without end.
  const read = BunkerEnquiryApi.getSupplierOfferDetails
  const reading = jest.spyOn(BunkerEnquiryApi, 'getSupplierOfferDetails')
  return reading.mockImplementation(async (...query) => {
    const answer = await read(...query)
    const details = { ...answer.data?.details, totalQuotationAmount }
    return { ...answer, data: { ...answer.data, details } } as never
  })
}

test('a total that a supplier has written with an exponent is paid as it shows', async () => {
  await start('buyer')
  const id = quoted()
  // 420.0 × 10 is 4,200: the page must show it and the payment must receive it as the same number.
  const reading = writeTotal('420.0E1')
  await openTerms(id)
  expect(screen.getAllByText('USD 4,200.00')).toBeTruthy()
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(feeAmount()).toBe(4200)
  reading.mockRestore()
})

test('an offer whose total is no amount cannot be accepted', async () => {
  await start('buyer')
  // JavaScript's `Number` would read this as hexadecimal and give 4,200, the amount of the test
  // above. Here it must count as no amount at all, and not as zero either.
  const reading = writeTotal('0x1068')
  await open('SupplierOffersScreen', { item: { id: quoted() } })
  await fireEvent.press((await screen.findAllByText('View'))[0] as never)
  // Waits for something that is there in any case. Before the page has loaded, the absence of the
  // button would prove nothing.
  await screen.findByText('Ship Owner Information')
  expect([screen.queryByText('Confirm & Pay Now'), screen.queryByText('USD 0.00')]).toEqual([null, null])
  reading.mockRestore()
})

// Remarks and validity belong to `termsOf` but not to `pricesOf`. The total stays equal, so the
// buyer gets a passing message here and not the dialog about a new total.
test.each([
  { remarks: 'The barge costs USD 9,000 more' },
  { ovDateWithTz: new Date(Date.now() + HOUR).toISOString() },
])(
  'terms that the buyer has not read are not accepted, though the prices are the same: %j',
  async (terms) => {
    await start('buyer')
    const id = quoted()
    await openTerms(id)
    const bid = suppliersBid(id)
    apply(bid, 'requote', { ...bid.details, ...terms })
    // Spying on a method that is already spied on returns the same spy, with the calls of earlier
    // cases. They are cleared so that only this press counts.
    const accept = jest.spyOn(BunkerEnquiryApi, 'acceptSupplierOfferDetails').mockClear()
    await press('Confirm & Pay Now')
    await waitFor(() => expect(Toast.text).toMatch(/changed/))
    expect(accept).not.toHaveBeenCalled()
    // The page needs time to take in the new terms. The second press then accepts what is on show.
    await quiet()
    await press('Confirm & Pay Now')
    await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  },
)

test('an enquiry is there also where its offers cannot be read', async () => {
  await start('buyer')
  // Without `times` the trouble lasts. The store takes an unreadable list for an empty one, and
  // gives up only where the enquiry itself fails.
  makeTrouble(paths.getOfferList, { status: 500 })
  await open('SupplierOffersScreen', { item: { id: quoted() } })
  expect(await screen.findByText('BU000002')).toBeTruthy()
})

test('offers come whole, also where the terms of one cannot be read', async () => {
  await start('buyer')
  // The terms of both offers are read side by side, and just one reading fails. That offer falls
  // back on the total from the list, so both totals appear, while 350.00 comes only from the terms
  // that were read. The reading is silent, hence no toast.
  makeTrouble(paths.getSupplierOfferDetails, { status: 500, times: 1 })
  await open('SupplierOffersScreen', { item: { id: quoted() } })
  expect(await screen.findAllByText('View')).toHaveLength(2)
  // Its total stands in the list.
  expect(screen.getAllByText('350.00')).toHaveLength(1)
  for (const total of ['384,630.00', '386,700.00']) expect(screen.getByText(total)).toBeTruthy()
  expect(Toast.text).toBe('')
})

test('an acceptance whose answer was lost goes on from where it stands', async () => {
  await start('buyer')
  const id = quoted()
  await openTerms(id)
  // The server cannot say what became of the call, which leaves the offer itself as the only
  // witness.
  makeTrouble(shared.whatBecameOf, { status: 404 })
  makeTrouble(paths.acceptSupplierOfferDetails, { lost: true, times: 1 })
  const { acceptSupplierOfferDetails: accept } = BunkerEnquiryApi
  // Reading breaks only once the acceptance is on its way. Broken any earlier, it would also stop
  // the page from checking the terms before it sends.
  jest.spyOn(BunkerEnquiryApi, 'acceptSupplierOfferDetails').mockImplementationOnce((acceptance) => {
    // Nor can anything be read then.
    makeTrouble(paths.getSupplierOfferDetails, { status: 500 })
    return accept(acceptance)
  })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(Toast.current?.message).toMatch(/Something went wrong/))
  await quiet()
  // The offer can be read again, though the other question stays unanswered. It now shows an order
  // at the prices the buyer has read, so the second press leads to payment.
  clearTrouble()
  for (const call of [shared.whatBecameOf, paths.updateContact]) makeTrouble(call, { status: 404 })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect([statusOf(id), feeAmount()]).toEqual(['U', 384_630])
  expect(screen.queryByText(/connection was lost/)).toBeNull()
})

test('a contact whose answer was lost is not asked about: the offer names it', async () => {
  await start('buyer')
  memory.isThere = false
  const id = quoted()
  await openTerms(id)
  // The contact goes out in the same press as the acceptance. The second press must get through by
  // itself: no dialog is answered in between.
  makeTrouble(paths.updateContact, { lost: true, times: 1 })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(Toast.current?.message).toMatch(/may have arrived/))
  await quiet()
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(statusOf(id)).toBe('U')
})

/**
 * Leaves the terms page open after a try whose outcome the buyer does not know, and returns the
 * enquiry's id. What the tests then apply to the bid plays the colleague, and their next press is
 * the second try.
 */
async function loseAcceptance() {
  await start('buyer')
  memory.isThere = false
  const id = quoted()
  await openTerms(id)
  makeTrouble(paths.acceptSupplierOfferDetails, { cut: true, times: 1 })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(Toast.current?.message).toMatch(/may have arrived/))
  await quiet()
  return id
}

test('what a colleague has accepted at another price after a lost try is not paid as it was read', async () => {
  // The lost try comes first, then the new price, then the colleague's acceptance. The offer is an
  // order by now, but its prices differ from those read, so it does not count as the buyer's own
  // acceptance.
  apply(requote(await loseAcceptance(), 600), 'accept')
  await press('Confirm & Pay Now')
  await screen.findByText(/New total: USD 414,350.00/)
  await press('OK')
  // Nothing is left to confirm, so the button only offers payment, at the colleague's 414,350.
  await press('Pay Now')
  await waitFor(() => expect(feeAmount()).toBe(414_350))
})

test('what a colleague has accepted and paid after a lost try is not paid again', async () => {
  const bid = suppliersBid(await loseAcceptance())
  // After 'pay' the order is past 'U', which `isSettled` takes as done. The buyer is told of the
  // acceptance and stays on the page.
  for (const step of ['accept', 'pay']) apply(bid, step)
  await press('Confirm & Pay Now')
  await waitFor(() => expect(Toast.current?.message).toMatch(/accepted/i))
  expect(route()).toBe('SupplierOfferTermsScreen')
})

/** Tasks and links name nothing else. */
const openOffer = (bid: Deal, offerStatus: 'Confirm' | 'PayNow') =>
  open('SupplierOfferTermsScreen', {
    offerDetailsParams: { offerStatus, offerDetails: { quotationId: quotationIdOf(bid) } },
  })

test.each([
  ['reads the offers', ({ requestId = '' }: Deal) => openTerms(requestId)],
  ['opens an offer by its link', (bid: Deal) => openOffer(bid, 'Confirm')],
])('a guest %s, and signs in to accept it', async (_, openIt) => {
  await start()
  // A toast gives way to the next one, so looking once at the end could miss a message. This
  // collects each as it comes.
  const told: unknown[] = []
  const stop = autorun(() => told.push(Toast.current?.message))
  const { enquiry, bid } = sentByGuest(getUniqueID(), {
    companyName: 'Nordlys',
    contactName: 'Mara',
    contactEmail: 'm@quay.example',
    contactNo: '81234567',
    vesselId: '7',
    vesselName: 'Nordlys',
  })
  // The offer stays open for an hour, long enough to be accepted within the test.
  apply(bid, 'offer', offerUntil(Date.now() + HOUR))

  await openIt(bid)
  await press('Confirm & Pay Now')
  // The press is not repeated after signing in: going back from the login must carry the
  // acceptance through to payment.
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  // 200 x 548 + 350
  expect([statusOf(enquiry.id), feeAmount()]).toEqual(['U', 109_950])
  // Leaving the payment leads to the order's page, now read as the user's own. At no point may the
  // guest's enquiry have been reported as missing.
  await act(async () => NavigationService.goBack())
  await screen.findByText('Timeline')
  stop()
  expect(told.join()).not.toMatch(/no such/)
})

test('a guest finds the oldest of many enquiries by its id, and none by an unknown one', async () => {
  await start()
  // The first one sent is the oldest. The screen gets nothing but its id, so the store has to find
  // the row among all twelve.
  const [oldest] = Array.from({ length: 12 }, () => sentByGuest(getUniqueID()).enquiry)
  await open('SupplierOffersScreen', { item: { id: oldest?.id } })
  expect(await screen.findByText(oldest?.no ?? '')).toBeTruthy()
  await open('SupplierOffersScreen', { item: { id: '7' } })
  expect(await screen.findByText('There is no such enquiry')).toBeTruthy()
})

test('who has ordered is known from the enquiry where the offer does not say it', async () => {
  await start('buyer')
  const read = BunkerEnquiryApi.getSupplierOfferDetails
  // Only the first reading lacks the contact. The offer is opened by its quotation id alone, so
  // the buyer's email can reach the page only through the enquiry.
  jest.spyOn(BunkerEnquiryApi, 'getSupplierOfferDetails').mockImplementationOnce(async (id) => {
    const { data, ...answer } = await read(id)
    return { ...answer, data: data && { ...data, userContact: undefined } }
  })
  const unpaid = deals.find(
    (deal) =>
      deal.kind === 'bunkering.offer' && deal.status === 'U' && isSide(deal, 'buyer', userNamed('buyer')),
  )
  await openOffer(unpaid as Deal, 'PayNow')
  expect(await screen.findByText(userNamed('buyer').email)).toBeTruthy()
})

test.each([
  ['with an offer shows its prices, and no total', 'BU000002', 'USD 384,630.00', 'Quotation Details'],
  ['without any shows what was asked for', 'BU000001', undefined, 'My Enquiry'],
])('an enquiry that closed %s', async (_, rfqNo, total, title) => {
  await start('buyer')
  const enquiry = deals.find(({ no, requestId }) => no === rfqNo && !requestId) as Deal
  const { data } = await BunkerEnquiryApi.getOrderDetails(enquiry.id)
  // A real enquiry is made to look expired. Neither it nor the empty offer names a quotation, so
  // the page must work out by itself whether there is one to show.
  const enquiryDetails = { ...(data as EnquiryRecord), status: 'E', quotationId: undefined }
  await open('SupplierOfferTermsScreen', {
    offerDetailsParams: { offerStatus: 'View', enquiryDetails, offerDetails: {} },
  })
  await screen.findByText(title)
  expect(screen.getByText('Expired')).toBeTruthy()
  if (total) expect(screen.queryByText(total)).toBeNull()
})

test('the page of a guest goes on as that of the user who has signed in', async () => {
  await start()
  const { enquiry } = sentByGuest(getUniqueID())
  await open('SupplierOffersScreen', { item: await findSentByGuest() })
  await screen.findByText(enquiry.no)
  // Changed after the guest's page was read. The remark can appear only if signing in makes the
  // open page load again.
  enquiry.details.remarks = 'By barge'
  await act(() => signInAs('buyer'))
  expect(await screen.findByText('By barge')).toBeTruthy()
})

// The last one: afterwards the application takes it to be later.
test('an offer that runs out on the open page can no longer be accepted there', async () => {
  await start('buyer')
  const id = quoted()
  const end = Date.now() + HOUR
  requote(id, 500, { ovDateWithTz: new Date(end).toISOString() })
  await open('SupplierOffersScreen', { item: { id } })
  const [view] = await screen.findAllByText('View')
  // Set once the list is there, so that the timers it records are those of the terms page.
  const timers = jest.spyOn(global, 'setTimeout')
  await fireEvent.press(view as never)
  await quiet()
  // The offer ends 3,600,000 ms after `end` was reckoned, a little less by now. A wait above
  // 3,000,000 ms, or 50 minutes, picks out its timer from the short ones.
  const runsOut = timers.mock.calls.find(([, wait = 0]) => wait > 3_000_000)?.[0]
  // Nothing that is awaited comes while it is watched.
  timers.mockRestore()
  await screen.findByText('Confirm & Pay Now')
  // The clock is put one second past the end before the timer's callback is called by hand. At the
  // real time the offer would still be open.
  const now = jest.spyOn(Date, 'now').mockReturnValue(end + 1000)
  await act(async () => runsOut?.())
  await screen.findByText('Expired')
  expect(screen.queryByText('Confirm & Pay Now')).toBeNull()
  now.mockRestore()
})
