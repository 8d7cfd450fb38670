import type { Enquiry } from '@services/bunkering/terms'
import { type Deal, deals, requestOf } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { BunkerApi } from '../BunkerApi'
import { paths } from '../endpoints'
import '../routes'
import BunkerEnquiryDetailsScreen from './BunkerEnquiryDetailsScreen'
import BunkeringOfferEditor from './BunkeringOfferEditor'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const price = (grade: string) => `${grade}, Unit price (USD/MT)`
const typed = async (label: string) => (await screen.findByLabelText(label)).props.value

const screens = {
  Home: undefined,
  BunkeringOfferEditor,
  BunkerEnquiryDetailsScreen,
  SupplierOffersScreen: undefined,
  SendingEnquirySuccessScreen,
  login: undefined,
}

/** An enquiry of the sample buyer that waits for the supplier's offer. */
let invitation: Deal

beforeAll(startSignOn)
beforeEach(async () => {
  clearTrouble()
  resetRecords()
  invitation = deals.find(
    (deal) =>
      deal.kind === 'bunkering.offer' && deal.status === 'O' && isSide(deal, 'seller', userNamed('supplier')),
  ) as Deal
  UserStore.resetData()
  await renderScreens(screens)
  await signInAs('supplier')
  await open('BunkeringOfferEditor', { item: { rfqId: invitation.requestId } })
})

async function typePrices() {
  for (const text of ['548', '548,', '548.5']) await type(price('VLSFO'), text)
  await type(price('LSMGO'), '702')
  await type('Extra Cost (USD)', '1250.75')
}

test('an offer is checked and counted as it is typed, and sent once, whatever the line does', async () => {
  await type(price('VLSFO'), '548.5')
  await press('Send Offer')
  expect(await screen.findAllByText('Unit price (USD/MT) of LSMGO cannot be empty')).toBeTruthy()
  await typePrices()
  expect(await screen.findByText('USD 385,855.75')).toBeTruthy()
  // The buyer's own words and contact are not the supplier's.
  expect(await typed('Remarks')).toBe('')
  expect(await typed('Email')).toBe(userNamed('supplier').email)

  makeTrouble(paths.makeOfferSend, { cut: true })
  await press('Send Offer')
  await waitFor(() => expect(Toast.text).toMatch(/connection was lost/))
  expect([route(), await typed(price('VLSFO')), invitation.status]).toEqual([
    'BunkeringOfferEditor',
    '548.5',
    'O',
  ])

  clearTrouble()
  makeTrouble(paths.makeOfferSend, { delay: 50 })
  const send = screen.getByRole('button', { name: 'Send Offer' })
  await fireEvent.press(send)
  await fireEvent.press(send)
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(invitation.history.filter(({ step }) => step === 'offer' || step === 'requote')).toHaveLength(1)

  await press('View My Sell Orders')
  expect(await screen.findByRole('button', { name: 'Requote' })).toBeTruthy()
  expect(await typed(price('VLSFO'))).toBe('548.5')
})

test('an offer that the end of the application has cut short goes on as it was', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  await restart(screens)
  await open('BunkeringOfferEditor', { item: { rfqId: invitation.requestId } })
  expect([await typed(price('VLSFO')), await typed(price('LSMGO'))]).toEqual(['548.5', '702'])
  expect(await screen.findByText('USD 385,855.75')).toBeTruthy()
})

test('what was put right after a lost answer outlives the application, as new prices of the offer that has come', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  makeTrouble(paths.makeOfferSend, { lost: true })
  await press('Send Offer')
  await screen.findByText(/may have arrived/)
  clearTrouble()
  await type('Remarks', 'By barge alone')
  await restart(screens)
  await open('BunkeringOfferEditor', { item: { rfqId: invitation.requestId } })
  await screen.findByDisplayValue('By barge alone')
  await press('Requote')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(invitation.history.slice(-2).map(({ step }) => step)).toEqual(['offer', 'requote'])
})

test('new prices that were cut short wait while the enquiry has run out, until it is asked for anew', async () => {
  const enquiry = requestOf(invitation) as Enquiry
  const productList = enquiry.details.productList.map((line) => ({ ...line, unitPrice: 600 }))
  const ovDateWithTz = new Date(Date.now() + 9 * 3_600_000).toISOString()
  apply(invitation, 'offer', { productList, ovDateWithTz })
  const item = { rfqId: enquiry.id, quotationId: quotationIdOf(invitation) }
  await open('Home')
  await open('BunkeringOfferEditor', { item })
  await type(price('VLSFO'), '548.5')
  await restart(screens)
  apply(enquiry, 'expire')
  await open('BunkeringOfferEditor', { item })
  await screen.findByText('My Quotation')
  await open('Home')
  apply(enquiry, 'edit', {})
  await open('BunkeringOfferEditor', { item })
  expect([await typed(price('VLSFO')), await typed(price('LSMGO'))]).toEqual(['548.5', ''])
})

test('an offer that comes too late is refused aloud, and cannot be sent again', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  apply(invitation, 'lose')
  await press('Send Offer')
  expect(await screen.findByText('The buyer has already accepted another offer')).toBeTruthy()
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Send Offer' })).toBeNull())
})

test('an enquiry that has changed meanwhile is read before it is offered for, and each price stays with its grade', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  const enquiry = requestOf(invitation) as Enquiry
  const [, gasoil] = enquiry.details.productList
  const productList = [
    { ...gasoil, maxQty: 400 },
    { grade: 'MGO', minQty: 10, maxQty: 20 },
  ]
  apply(enquiry, 'edit', { productList })
  await press('Send Offer')
  expect(await screen.findByText(/changed meanwhile/)).toBeTruthy()
  expect([await typed(price('LSMGO')), await typed(price('MGO')), invitation.status]).toEqual([
    '702',
    '',
    'O',
  ])

  await type(price('MGO'), '690')
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(invitation.details).toMatchObject({
    productList: [
      { grade: 'LSMGO', maxQty: 400, unitPrice: 702 },
      { grade: 'MGO', unitPrice: 690 },
    ],
  })
})

test('prices that a colleague has sent meanwhile are shown, and not written over', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  const grades = (requestOf(invitation) as Enquiry).details.productList
  const productList = grades.map((line) => ({ ...line, unitPrice: 600 }))
  const ovDateWithTz = new Date(Date.now() + 9 * 3_600_000).toISOString()
  apply(invitation, 'offer', { productList, extraCost: 90, remarks: 'By barge', ovDateWithTz })
  await press('Send Offer')
  await screen.findByText(/changed meanwhile/)
  expect([await typed(price('LSMGO')), await typed('Remarks'), route()]).toEqual([
    '702',
    'By barge',
    'BunkeringOfferEditor',
  ])
  await press('Requote')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  // It holds as long as the page said.
  const kept = { remarks: 'By barge', ovDateWithTz: ovDateWithTz.slice(0, 19) }
  expect(invitation.details).toMatchObject({ ...kept, extraCost: 1250.75 })
})

test.each([{ status: 500 }, { cut: true }, { garbled: true }])(
  'what cannot be read again is not offered for: %j',
  async (trouble) => {
    await screen.findByLabelText(price('VLSFO'))
    await typePrices()
    makeTrouble(paths.bunkerRfqDetails, trouble)
    await press('Send Offer')
    expect(await screen.findByText(/went wrong|network|error/i)).toBeTruthy()
    expect(screen.queryByText(/check that first/)).toBeNull()
    expect([route(), await typed(price('LSMGO')), invitation.status]).toEqual([
      'BunkeringOfferEditor',
      '702',
      'O',
    ])
  },
)

test('who finds the session over signs in again, and the offer goes out as it was typed', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  makeTrouble(paths.bunkerRfqDetails, { status: 401, times: 1 })
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('supplier'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(invitation.status).toBe('Q')
})

test.each([
  ['a supplier whom it was sent to makes an offer', 'supplier', 'BunkeringOfferEditor'],
  ['its buyer, who sells bunkers too, compares the offers', 'both', 'SupplierOffersScreen'],
] as const)('from the card of an enquiry, %s', async (_, account, page) => {
  const enquiry = deals.find(
    (deal) =>
      deal.kind === 'bunkering.enquiry' && deal.status === 'O' && isSide(deal, 'buyer', userNamed('both')),
  )
  await act(() => signInAs(account))
  await open('BunkerEnquiryDetailsScreen', { item: { rfqId: enquiry?.id } })
  if (account === 'supplier') await press('Make Offer')
  await waitFor(() => expect(route()).toBe(page))
})

const [BUYERS, OWN] = [userNamed('buyer').email, userNamed('supplier').email]

/** The supplier's account has offered for the enquiry. */
function quote() {
  const productList = [{ unitPrice: 548 }, { unitPrice: 702 }]
  const ovDateWithTz = new Date(Date.now() + 9 * 3_600_000).toISOString()
  apply(invitation, 'offer', { productList, ovDateWithTz, contactName: 'Dock Office', contactEmail: OWN })
}

/** Servers may say less of an offer, or give it the status of its enquiry. */
function answerWith(name: 'getOfferDetail' | 'getrfqDetails', said: object) {
  const read: (id: string) => ReturnType<typeof BunkerApi.getOfferDetail> = BunkerApi[name]
  jest.spyOn(BunkerApi, name).mockImplementation(async (...[id]: [string, boolean?]) => {
    const { data, ...answer } = await read(id)
    return { ...answer, data: data && { ...data, ...said } }
  })
}

test('an offer that its server still calls new is requoted, and the buyer can be written to', async () => {
  quote()
  answerWith('getOfferDetail', { status: 'O', userContact: undefined })
  const requote = jest.spyOn(BunkerApi, 'requoteOffer')
  await open('BunkeringOfferEditor', {
    item: { rfqId: invitation.requestId, quotationId: quotationIdOf(invitation) },
  })
  expect(await screen.findByRole('button', { name: 'Chat' })).toBeTruthy()
  // It stands in the form alone.
  expect(screen.queryByText(OWN)).toBeNull()
  await press('Requote')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(requote).toHaveBeenCalledTimes(1)
  jest.restoreAllMocks()
})

test('an offer that its buyer has accepted is only read, whatever its status', async () => {
  quote()
  await open('BunkeringOfferEditor', {
    item: { rfqId: invitation.requestId, quotationId: quotationIdOf(invitation), acceptedDttm: Date.now() },
  })
  expect(await screen.findByText('Dock Office')).toBeTruthy()
  expect([screen.queryByText('Requote'), screen.queryByLabelText(price('VLSFO'))]).toEqual([null, null])
})

test('a first offer is made also where others have quoted, and after what the buyer has written', async () => {
  answerWith('getrfqDetails', { status: 'Q' })
  await open('BunkerEnquiryDetailsScreen', { item: { rfqId: invitation.requestId } })
  await press('Make Offer')
  expect(await screen.findByText('Delivery by barge, please.')).toBeTruthy()
  expect([screen.getByText(BUYERS), screen.getByRole('button', { name: 'Send Offer' })]).toHaveLength(2)
  jest.restoreAllMocks()
})

test('the card of an enquiry shows the own offer beside what the buyer has written', async () => {
  quote()
  await open('BunkerEnquiryDetailsScreen', { item: { rfqId: invitation.requestId } })
  expect(await screen.findByText('Delivery by barge, please.')).toBeTruthy()
  for (const text of [BUYERS, 'Dock Office', /^Tide/]) expect(screen.getByText(text)).toBeTruthy()
})

test('prices stay with the enquiry that they were typed for', async () => {
  const other = deals.findLast(
    ({ kind, status, seller }) =>
      kind === 'bunkering.offer' && status === 'O' && seller?.companyId === invitation.seller?.companyId,
  )
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  await open('BunkeringOfferEditor', { item: { rfqId: other?.requestId } })
  expect(await screen.findByText(other?.no ?? '')).toBeTruthy()
  expect(await typed(price('VLSFO'))).toBe('')
})

test('of two lines of one grade, a new price stays with the one that it was typed for', async () => {
  const enquiry = requestOf(invitation) as Enquiry
  const [line] = enquiry.details.productList
  apply(enquiry, 'edit', { productList: [line, { ...line, maxQty: 900 }] })
  quote()
  await open('BunkeringOfferEditor', {
    item: { rfqId: invitation.requestId, quotationId: quotationIdOf(invitation) },
  })
  const boxes = () => screen.findAllByLabelText(price('VLSFO'))
  await waitFor(async () => expect((await boxes())[1]?.props.value).toBe('702'))
  const [, second] = await boxes()
  if (second) await fireEvent.changeText(second, '690')
  apply(invitation, 'requote', { ...invitation.details, remarks: 'By barge' })
  await press('Requote')
  await screen.findByText(/changed meanwhile/)
  expect((await boxes()).map(({ props }) => props.value)).toEqual(['548', '690'])
})
