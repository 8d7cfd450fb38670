import '../../../tests/measuredLists'
import { offerOf } from '@services/chartering/invitations'
import { makeOffer } from '@services/chartering/offers/makeOffer'
import { post } from '@services/chartering/posting'
import type { Cargo, Offer } from '@services/chartering/records'
import { type Deal, deals, requestOf } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { companyNamed, isSide, userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { isAnythingUnsent } from '@/core/user/useWritten'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { chartering } from '..'
import { OfferApi } from '../api/OfferApi'
import { paths } from '../endpoints'
import FindCargoDetailScreen from '../market/details/FindCargoDetailScreen'
import DealScreen from './DealScreen'
import NegotiateAndChatScreen from './NegotiateAndChatScreen'
import OffersScreen from './OffersScreen'
import OrderScreen from './OrderScreen'
import { offerText, readOffer } from './offerMessage'

jest.mock('expo-document-picker')
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(connectLines)
beforeAll(loadDeviceId)
beforeAll(startSignOn)
const screens = {
  Home: undefined,
  CharteringShipownerOffersScreen: OffersScreen,
  CharteringShipownerOfferTermsScreen: DealScreen,
  CharteringUploadRecapScreen: OrderScreen,
  LiftSubScreen: DealScreen,
  MyOrderFixedScreen: DealScreen,
  NegotiateAndChatScreen,
  SendingEnquirySuccessScreen,
  CharteringNavigator: undefined,
  MakeOfferScreen: undefined,
  QuotationDetailsScreen: undefined,
  FindVessel: undefined,
  login: undefined,
  FindCargoDetail: FindCargoDetailScreen,
}
beforeEach(async () => {
  resetRecords()
  await renderScreens(screens)
})

/** Of the sample charterer and the owner Amber Quay, to which "both" belongs. */
const sampleIn = (status: string, type = 'VC') =>
  deals.find(
    (deal) =>
      deal.kind === 'chartering.offer' &&
      deal.status === status &&
      isSide(deal, 'buyer', userNamed('cargoOwner')) &&
      isSide(deal, 'seller', userNamed('both')) &&
      (requestOf(deal) as Cargo).details.charteringType === type,
  ) as Offer

const idsOf = ({ id: offerId, requestId: enquiryId }: Deal) => ({ offerId, enquiryId })

async function attach(button: string, name: string) {
  const file = new File(Paths.cache, name)
  file.write(`the text of ${name}`)
  const asset = { uri: file.uri, name, mimeType: 'application/pdf', size: 20, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  await press(button)
  await press('Files')
  await screen.findByText(name)
  await waitFor(() => expect(screen.queryByText(/Uploading|Processing/)).toBeNull())
}

test('two owners offer: the charterer compares, accepts what was read, and the deal is fixed on those terms', async () => {
  const offer = sampleIn('Q')
  const cargo = requestOf(offer) as Cargo
  const rival = offerOf(cargo, companyNamed('Northern Lantern'))
  apply(rival, 'offer', { ...exampleFor(rival, 'offer'), freight: '41.25', vesselName: 'Fjord Lantern' })

  await signInAs('cargoOwner')
  await open('CharteringShipownerOffersScreen', { enquiryId: cargo.id })
  await screen.findByText('Compare the quotations')
  expect(await screen.findByLabelText('Freight: 38.50')).toBeTruthy()
  expect(await screen.findByLabelText('Freight: 41.25')).toBeTruthy()

  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await press('Accept Offer')
  expect(await screen.findAllByText('Please confirm that you have read the terms')).toBeTruthy()
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  const [laycanFrom, laycanTo] = [new Date(2031, 4, 3), new Date(2031, 4, 6)].map(Number)
  const revised = { freight: '44.00', laycanFrom, laycanTo, remarks: 'Laytime in all 72 hours' }
  apply(offer, 'requote', { ...exampleFor(offer, 'requote'), ...revised })
  await press('Accept Offer')
  await screen.findByText(/has changed meanwhile/)
  expect(await screen.findByText('44.00 USD/MT')).toBeTruthy()
  expect(offer.status).toBe('Q')
  // The tick was for other terms.
  await press('Accept Offer')
  expect(await screen.findAllByText('Please confirm that you have read the terms')).toBeTruthy()
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  await press('Accept Offer')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect([offer.status, rival.status, cargo.status]).toEqual(['A', 'X', 'A'])

  await signInAs('both')
  await open('CharteringUploadRecapScreen', idsOf(offer))
  await attach('Upload Recap', 'recap.pdf')
  await press('Submit')
  expect(await screen.findAllByText('Valid Till cannot be empty')).toBeTruthy()
  await press(/Valid Till/)
  await press('OK')
  await press('Submit')
  await waitFor(() => expect(offer.status).toBe('S'))
  expect(offer.details.recap).toMatchObject({
    recapDocuments: [{ documentName: 'recap.pdf', fileType: 'PDF' }],
    expireTime: Math.floor(Number(offer.details.subjectDueTime) / 60_000) * 60_000,
  })

  await signInAs('cargoOwner')
  await open('LiftSubScreen', idsOf(offer))
  await screen.findByText('recap.pdf')
  await fireEvent.changeText(await screen.findByLabelText('Remarks'), 'Stem confirmed')
  await press('Lift Subjects')
  await screen.findByText('Fixed Order')
  expect(await screen.findByText('Stem confirmed')).toBeTruthy()
  expect([offer.status, cargo.status]).toEqual(['F', 'F'])
  // What was asked for stands there no longer.
  expect(screen.getAllByText('03 May 2031 - 06 May 2031')).toHaveLength(2)
  expect(screen.getByText('Laytime in all 72 hours')).toBeTruthy()
})

test('a fixed deal is not shown without its terms, unless the server has them no longer', async () => {
  const offer = sampleIn('F')
  offer.details.remarks = 'Laytime in all 72 hours'
  await signInAs('cargoOwner')
  makeTrouble(paths.getMyCargoOfferDetails, { status: 500 })
  const load = () => OfferApi.getDeal({ ...idsOf(offer), isOrder: false })
  expect((await load()).data).toBeUndefined()
  makeTrouble(paths.getMyCargoOfferDetails, { status: 404 })
  const { offerStatus, offerRemarks } = (await load()).data ?? {}
  expect([offerStatus, offerRemarks]).toEqual(['FIXED', undefined])
  clearTrouble()
  expect((await load()).data?.offerRemarks).toBe('Laytime in all 72 hours')
})

test('whoever finds the session over at an acceptance keeps the page, and reads what was revised meanwhile', async () => {
  const offer = sampleIn('Q')
  await signInAs('cargoOwner')
  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  makeTrouble(paths.getMyCargoOfferDetails, { status: 401, times: 1 })
  await press('Accept Offer')
  await waitFor(() => expect(route()).toBe('login'))
  apply(offer, 'requote', { ...exampleFor(offer, 'requote'), freight: '44.00' })
  await act(() => signInAs('cargoOwner'))
  await act(async () => NavigationService.goBack())
  expect(await screen.findByText('44.00 USD/MT')).toBeTruthy()
  expect([route(), offer.status]).toEqual(['CharteringShipownerOfferTermsScreen', 'Q'])
})

test('a step whose answer was lost is done, also where nothing but the deal tells', async () => {
  makeTrouble(shared.whatBecameOf, { status: 404 })
  const [offer, onSubjects] = [sampleIn('Q'), sampleIn('S') ?? sampleIn('S', 'TC')]
  await signInAs('cargoOwner')
  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  makeTrouble(paths.charteringAcceptOffer, { lost: true, times: 1 })
  await press('Accept Offer')
  await waitFor(() => expect([route(), offer.status]).toEqual(['SendingEnquirySuccessScreen', 'A']))

  await open('LiftSubScreen', idsOf(onSubjects))
  makeTrouble(paths.liftSubAction, { lost: true, times: 1 })
  await press('Lift Subjects')
  await waitFor(() => expect(Toast.current?.message).toMatch(/may have arrived/))
  await press('Lift Subjects')
  await screen.findByText('Fixed Order')
  expect(Toast.current?.message).toBe('The subjects are lifted. The deal is fixed.')
})

test.each([
  ['CharteringUploadRecapScreen', 'both', 'A', 'Upload Recap', 'Submit', 'S'],
  ['LiftSubScreen', 'cargoOwner', 'S', 'Upload Other Documents', 'Lift Subjects', 'F'],
] as const)(
  '%s: the papers of a step outlive the application',
  async (page, user, status, button, send, next) => {
    const offer = sampleIn(status) ?? sampleIn(status, 'TC')
    await signInAs(user)
    await open(page, idsOf(offer))
    await attach(button, 'terms.pdf')
    if (status === 'A') {
      await press(/Valid Till/)
      await press('OK')
    }
    await restart(screens)
    await open(page, idsOf(offer))
    await screen.findByText('terms.pdf')
    await press(send)
    await waitFor(() => expect(offer.status).toBe(next))
  },
)

test('papers that waited while a colleague has sent the recap are given up', async () => {
  const offer = sampleIn('A') ?? sampleIn('A', 'TC')
  await signInAs('both')
  await open('CharteringUploadRecapScreen', idsOf(offer))
  await attach('Upload Recap', 'terms.pdf')
  await restart(screens)
  apply(offer, 'recap', exampleFor(offer, 'recap'))
  await open('CharteringUploadRecapScreen', idsOf(offer))
  await screen.findByText(/wait for the charterer/)
  await act(async () => NavigationService.goBack())
  expect([route(), isAnythingUnsent()]).toEqual(['Home', false])
})

test('a recap that was replaced after a lost answer is not called sent: the page shows the one that has arrived', async () => {
  const offer = sampleIn('A') ?? sampleIn('A', 'TC')
  await signInAs('both')
  await open('CharteringUploadRecapScreen', idsOf(offer))
  await attach('Upload Recap', 'wrong.pdf')
  await press(/Valid Till/)
  await press('OK')
  makeTrouble(paths.offerRecapSendAction, { lost: true, times: 1 })
  await press('Submit')
  await waitFor(() => expect(Toast.current?.message).toMatch(/may have arrived/))
  await attach('Upload Recap', 'right.pdf')
  await press('Submit')
  await screen.findByText(/has changed meanwhile/)
  await screen.findByText('wrong.pdf')
  expect([route(), offer.status]).toEqual(['CharteringUploadRecapScreen', 'S'])
})

test('an acceptance that was lost has not arrived because a colleague has accepted other terms', async () => {
  makeTrouble(shared.whatBecameOf, { status: 404 })
  const offer = sampleIn('Q')
  await signInAs('cargoOwner')
  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  makeTrouble(paths.charteringAcceptOffer, { cut: true, times: 1 })
  await press('Accept Offer')
  await waitFor(() => expect(Toast.current?.message).toMatch(/may have arrived/))
  apply(offer, 'requote', { ...exampleFor(offer, 'requote'), freight: '44.00' })
  apply(offer, 'accept')
  await press('Accept Offer')
  await press('Send Again')
  expect(await screen.findByText('44.00 USD/MT')).toBeTruthy()
  expect(route()).toBe('CharteringShipownerOfferTermsScreen')
})

// The lists of a user may be older than the deal.
test.each([
  ['cargoOwner', 'A', 'CharteringShipownerOfferTermsScreen', /now sends the recap/, undefined],
  ['cargoOwner', 'S', 'CharteringShipownerOfferTermsScreen', /lift the subjects before/, 'Lift Subjects'],
  ['both', 'Q', 'MyOrderFixedScreen', /revise it until/, 'Revise Offer'],
  ['both', 'S', 'CharteringUploadRecapScreen', /wait for the charterer/, undefined],
  ['both', 'F', 'CharteringUploadRecapScreen', /send the final information/, 'Delivery Information'],
  ['both', 'C', 'CharteringUploadRecapScreen', /was cancelled/, undefined],
] as const)('%s finds a deal in %s on the page that is due, whichever route led there', async (...row) => {
  const [user, status, name, says, step] = row
  await signInAs(user)
  const offer = sampleIn(status) ?? sampleIn(status, 'TC')
  await open(name, { ...idsOf(offer), isOrder: user === 'both' })
  await screen.findByText(says)
  const steps = ['Accept Offer', 'Revise Offer', 'Submit', 'Lift Subjects', 'Delivery Information']
  expect(steps.filter((title) => screen.queryByRole('button', { name: title }))).toEqual(step ? [step] : [])
})

test.each([
  ['an own offer', 'seller', 'Revise Offer'],
  ['an offer for an own cargo', 'buyer', 'Accept Offer'],
] as const)('the message centre leads a ship owner to %s as its %s', async (_, side, step) => {
  await signInAs('both')
  const offer = deals.find(
    (deal) =>
      deal.kind === 'chartering.offer' && deal.status === 'Q' && isSide(deal, side, userNamed('both')),
  ) as Offer
  const messageInfo = { offerId: offer.id, rfqId: offer.requestId }
  const link = chartering.negotiations?.CHARTERING?.({ messageInfo } as never)
  await act(async () => NavigationService.open(link as RouteLink))
  await press('View Terms')
  await waitFor(() => expect(route()).toBe('CharteringShipownerOfferTermsScreen'))
  expect(await screen.findByRole('button', { name: step })).toBeTruthy()
})

test('an owner whose offer has run out makes another one, also where the market does not show the cargo', async () => {
  const { details } = requestOf(sampleIn('Q')) as Cargo
  const cargo = post({ userId: userNamed('cargoOwner').id }, { ...details, cargoStatus: 'PRIVATE_ORDER' })
  const offer = offerOf(cargo, companyNamed('Amber Quay'))
  apply(offer, 'offer', exampleFor(offer, 'offer'))
  apply(offer, 'expire')
  await signInAs('both')
  await open('MyOrderFixedScreen', { ...idsOf(offer), isOrder: true })
  await press('Make Offer')
  await waitFor(() => expect(route()).toBe('MakeOfferScreen'))
})

test('the card of an offer in a chat opens all of its terms, and that of a cargo the way to its offers', async () => {
  const offer = sampleIn('Q')
  await signInAs('cargoOwner')
  const pressCard = async (code: 'chartering.order' | 'chartering.cargo', id?: string) => {
    const target = chartering.cards?.[code]?.open
    const link = typeof target === 'function' ? target({ id }, {} as never, true) : undefined
    await act(async () => NavigationService.open(link as RouteLink))
  }
  await pressCard('chartering.order', offer.id)
  expect(await screen.findByText('2.5 %')).toBeTruthy()
  await pressCard('chartering.cargo', offer.requestId)
  await press('Offers Received')
  await waitFor(() => expect(route()).toBe('CharteringShipownerOffersScreen'))
})

test('a charterer who waits for a recap in vain can give up', async () => {
  const offer = sampleIn('A') ?? sampleIn('A', 'TC')
  await signInAs('cargoOwner')
  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await press('Close Enquiry')
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Close Enquiry' })).at(-1) as never)
  await screen.findByText('This deal was cancelled.')
  expect([offer.status, requestOf(offer)?.status]).toEqual(['C', 'C'])
})

/** For a cargo that was posted from this phone. */
async function offerForGuest() {
  await act(() => UserStore.logout())
  const { details } = requestOf(sampleIn('Q')) as Cargo
  const cargo = post({ deviceId: getUniqueID() }, details)
  const offer = offerOf(cargo, companyNamed('Amber Quay'))
  apply(offer, 'offer', exampleFor(offer, 'offer'))
  return { cargo, offer }
}

test('a guest accepts an offer for a cargo that was posted from this phone', async () => {
  const { cargo } = await offerForGuest()
  await open('CharteringShipownerOffersScreen', { enquiryId: cargo.id })
  await press('View Terms')
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  await press('Accept Offer')
  await waitFor(() => expect([route(), cargo.status]).toEqual(['SendingEnquirySuccessScreen', 'A']))
})

test('whoever signs in over an offer for a cargo that was posted from this phone accepts it', async () => {
  const { cargo, offer } = await offerForGuest()
  await open('CharteringShipownerOfferTermsScreen', idsOf(offer))
  await fireEvent.press(await screen.findByLabelText(/I have read these terms/))
  await signInAs('cargoOwner')
  await press('Accept Offer')
  await waitFor(() => expect([route(), cargo.status]).toEqual(['SendingEnquirySuccessScreen', 'A']))
})

test.each([
  [{ chatType: 'chat', chatResource: 'cargo' }, 'Chat', 'Ship Owner'],
  [{ chatType: 'chat', chatResource: 'order' }, 'Chat', 'Charterer'],
  [{ chatType: 'negotiate', chatResource: 'cargo' }, 'Negotiate', 'Demurrage'],
  [{}, 'Negotiate', undefined],
])('above the chat of %j stand its own facts, and an offer can be revised', async (form, title, fact) => {
  await signInAs('both')
  await open('NegotiateAndChatScreen', { ...idsOf(sampleIn('Q')), isOrder: true, ...form })
  await screen.findByText(/The charterer has your offer/)
  expect(screen.getByText(title)).toBeTruthy()
  const facts = ['Ship Owner', 'Charterer', 'Demurrage'].filter((label) =>
    screen.queryByText(new RegExp(`^${label}`)),
  )
  expect(facts).toEqual(fact ? [fact] : [])
  expect(Boolean(screen.queryByRole('button', { name: 'Revise Offer' }))).toBe(!fact)
})

test('what an owner revises while both talk stands above the chat at once', async () => {
  await screen.unmount()
  await signInToChat('cargoOwner')
  await renderScreens({ Home: undefined, NegotiateAndChatScreen })
  const offer = sampleIn('Q')
  await open('NegotiateAndChatScreen', idsOf(offer))
  await screen.findByText('38.50 USD/MT')
  await screen.findByLabelText('Type a message here')
  const terms = { ...exampleFor(offer, 'requote'), freight: '36.75' }
  await act(
    async () =>
      void makeOffer(userNamed('both'), { ...terms, enquiryId: offer.requestId, offerId: offer.id } as never),
  )
  // In the message, and above it.
  await waitFor(() => expect(screen.getAllByText('36.75 USD/MT')).toHaveLength(2))
})

test.each([
  [
    { offerId: 7, charteringType: 'TC', dailyHire: 9500, dailyHireUnit: 'USD_DAY' },
    'Daily Hire: 9,500.00 USD/Day\nCapacity: --',
  ],
  [
    { offerId: '7', freight: '120', freightType: 'WS', demurrage: '18000' },
    'Freight: 120 Worldscale\nDemurrage: 18,000.00 USD/Day',
  ],
  [{ freight: '120' }, ''],
])('the message %j', (offer, text) => expect(offerText(JSON.stringify(offer))).toBe(text))

test('a text that is no offer is none', () =>
  expect([readOffer('Aye'), readOffer('null')]).toEqual([undefined, undefined]))
