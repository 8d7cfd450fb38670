/*
 * Runs the quotation and enquiry screens against the example services, from the press of a button
 * to the record it changes. The tests change records behind the application's back or disturb a
 * request, then look at what the user is told and which values stand. They lean on the example
 * user 'both', who is the seller in the offers picked by ownOffer. Each test begins with fresh
 * records and newly rendered screens.
 */
import '../../../tests/measuredLists'
import type { Offer } from '@services/chartering/records'
import { deals } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { isSide, userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CargoApi } from '../api/CargoApi'
import { paths } from '../endpoints'
import MakeOfferScreen from '../offer/MakeOfferScreen'
import EnquiryFilterScreen from './EnquiryFilterScreen'
import EnquiryManagementGuestScreen from './EnquiryManagementGuestScreen'
import EnquiryManagementScreen from './EnquiryManagementScreen'
import QuotationDetailsScreen from './QuotationDetailsScreen'
import QuotationManagementScreen from './QuotationManagementScreen'

// Jest lifts this call above the imports, so the factory has to require its module itself.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(startSignOn)
/**
 * Home has no component of its own here; it is where going back ends.
 */
const screens = {
  Home: undefined,
  QuotationManagementScreen: QuotationManagementScreen as ComponentType<never>,
  QuotationDetailsScreen: QuotationDetailsScreen as ComponentType<never>,
  EnquiryManagementScreen: EnquiryManagementScreen as ComponentType<never>,
  MakeOfferScreen: MakeOfferScreen as ComponentType<never>,
  EnquiryManagementGuestScreen: EnquiryManagementGuestScreen as ComponentType<never>,
  EnquiryFilterScreen: EnquiryFilterScreen as ComponentType<never>,
}
// Records and user are reset before signing in, so that no change from an earlier test reaches the
// screens.
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('both')
  await renderScreens(screens)
})

/**
 * Takes the first match. The cast hides an undefined, so a status needs at least one such offer
 * among the example records.
 */
const ownOffer = (status: string) =>
  deals.find(
    (deal) =>
      deal.kind === 'chartering.offer' && deal.status === status && isSide(deal, 'seller', userNamed('both')),
  ) as Offer

/**
 * The screens know a record's id as offerId and its requestId as enquiryId.
 */
const details = ({ id: offerId, requestId: enquiryId }: Offer) => ({ offerId, enquiryId })

test.each(['QuotationDetailsScreen', 'MakeOfferScreen'])(
  'an offer can be taken back on %s until it is accepted, as it was read',
  async (page) => {
    const offer = ownOffer('Q')
    const withdraw = async () => {
      await press('Withdraw')
      // The page and the question it opens both have a button of this name; the last one found
      // confirms.
      await fireEvent.press((await screen.findAllByRole('button', { name: 'Withdraw' })).at(-1) as never)
    }
    await open(page, details(offer))
    await screen.findByRole('button', { name: 'Withdraw' })
    // Changes the offer after the page has read it, so the page now shows an outdated state.
    apply(offer, 'requote', { ...exampleFor(offer, 'requote'), remarks: 'A colleague has revised it' })
    await withdraw()
    // The first try is refused because the offer isn't the one that was read, and its status
    // stays. The second try follows the notice and goes through.
    await screen.findByText(/has changed meanwhile/)
    expect(offer.status).toBe('Q')
    await withdraw()
    await waitFor(() => expect(offer.status).toBe('C'))
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull())
  },
)

/**
 * Fills all that is required but doesn't submit. The date is the one the picker opens with, as OK
 * is pressed without choosing.
 */
async function fillFinalInfo() {
  await type('Final Amount', '1234567.89')
  await press(/Payment Status/)
  await fireEvent.press(await screen.findByText('Partly Paid'))
  await press(/Actual Delivered Date/)
  await press('OK')
}

test('a fixed charter gets its final information once, and then stands among the delivered', async () => {
  const offer = ownOffer('F')
  // Opens the list first: the details page goes back to it after a delivery just when it is
  // already in the stack.
  await open('QuotationManagementScreen', { tab: 2 })
  await screen.findByText(offer.no)
  await open('QuotationDetailsScreen', details(offer))
  // Nothing is filled in yet, so the check stops at its first rule, the amount, and nothing is
  // sent.
  await press('Submit')
  expect((await screen.findAllByText(/Final Amount cannot be empty/)).length).toBeGreaterThan(0)
  await fillFinalInfo()
  await press('Submit')
  await waitFor(() => expect(offer.status).toBe('Z'))
  expect(offer.details.delivery).toMatchObject({ finalAmount: '1234567.89', paymentStatus: 'Partly Paid' })
  await waitFor(() => expect(route()).toBe('QuotationManagementScreen'))
  // The tab was 2 at the start and is now 3, so the list has followed the new params.
  expect(await screen.findByRole('tab', { name: /^Delivered/, selected: true })).toBeTruthy()
  await screen.findByText(offer.no)
})

test.each([
  ['meanwhile', false],
  ['after a try that was lost', true],
])(
  'final information that a colleague has sent %s stands, and nobody is told otherwise',
  async (_, isLost) => {
    const offer = ownOffer('F')
    await open('QuotationDetailsScreen', details(offer))
    await fillFinalInfo()
    memory.isThere = false
    if (isLost) {
      // Just the first request is cut off. The sender can't know whether it arrived, and the next
      // try has to find out.
      makeTrouble(paths.soDelivery, { cut: true, times: 1 })
      await press('Submit')
      await screen.findByText(/may have arrived/)
    }
    // The colleague's sum differs from the 1234567.89 typed here, so the sum shown at the end
    // tells whose information stands.
    apply(offer, 'deliver', { ...exampleFor(offer, 'deliver'), finalAmount: '2154000.00' })
    await press('Submit')
    // After a lost try, Submit asks once more before it sends.
    if (isLost) await press('Send Again')
    await screen.findByText(/has changed meanwhile/)
    expect(await screen.findByText(/2,154,000.00/)).toBeTruthy()
  },
)

test.each([false, true])(
  'final information outlives the application, unless a colleague has sent it meanwhile: %s',
  async (isSent) => {
    const offer = ownOffer('F')
    await open('QuotationDetailsScreen', details(offer))
    await fillFinalInfo()
    // Starts the application again, so the draft can't come from a store still in memory.
    await restart(screens)
    // The colleague sends before the page is opened again, so its first reading already shows the
    // delivery.
    if (isSent) apply(offer, 'deliver', { ...exampleFor(offer, 'deliver'), finalAmount: '2154000.00' })
    await open('QuotationDetailsScreen', details(offer))
    if (isSent) {
      await screen.findByText(/2,154,000.00/)
      // Nothing keeps its user there.
      await act(async () => NavigationService.goBack())
      // Reaching Home shows that the kept draft no longer holds the user back. The steps below are
      // for the other case.
      return expect(route()).toBe('Home')
    }
    // The input shows the sum with separators, while the record further down has the plain
    // '1234567.89'.
    await screen.findByDisplayValue('1,234,567.89')
    await press('Submit')
    await waitFor(() => expect(offer.status).toBe('Z'))
    expect(offer.details.delivery).toMatchObject({ finalAmount: '1234567.89', paymentStatus: 'Partly Paid' })
  },
)

test('a sum that is changed after a lost answer is not told as submitted', async () => {
  const offer = ownOffer('F')
  await open('QuotationDetailsScreen', details(offer))
  await fillFinalInfo()
  // Here the request does its work and just the answer is lost: the first sum is the one found at
  // the end.
  makeTrouble(paths.soDelivery, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/may have arrived/)
  // The new sum no longer equals the recorded one, so Quotation's isSent can't take the record for
  // this draft. The user is told of a change and sees 1,234,567.89, not a success for 1300000.
  await type('Final Amount', '1300000')
  await press('Submit')
  await screen.findByText(/has changed meanwhile/)
  expect(await screen.findByText(/1,234,567.89/)).toBeTruthy()
})

test('an owner finds the enquiries for which the company was asked', async () => {
  const { no } = ownOffer('O')
  await open('EnquiryManagementScreen')
  await fireEvent.press(await screen.findByRole('tab', { name: 'Invited' }))
  // The search field is found by its hint, which is the title that the screen gives to
  // SearchHeader.
  await type('Enquiry Management', no)
  // The search starts with a delay, so the test waits until the one enquiry with this number is
  // left.
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Make Offer' })).toHaveLength(1))
  expect(screen.getByText(no)).toBeTruthy()
  await press('Make Offer')
  await waitFor(() => expect(route()).toBe('MakeOfferScreen'))
})

test('a guest is only asked for what the filter names, and it goes with the list', async () => {
  const ask = jest.spyOn(CargoApi, 'getOpenEnquiryList')
  // Waits for at least one request and gives the argument of the latest. The spy still lets the
  // real call through.
  const asked = () => waitFor(() => expect(ask).toHaveBeenCalled()).then(() => ask.mock.lastCall?.[0])
  // Names every criterion as undefined, so one that was left over makes the comparison fail.
  const nothing = { vesselType: undefined, portId: undefined, laycanFrom: undefined, laycanTo: undefined }
  await open('EnquiryManagementGuestScreen')
  expect(await asked()).toMatchObject(nothing)
  await press('Filter')
  await press(/^Vessel Type/)
  await fireEvent.press(await screen.findByText('Oil Tanker'))
  await press(/^Load . Delivery Port/)
  await type('Search', 'rotterdam')
  await fireEvent.press((await screen.findAllByText('Rotterdam'))[0] as never)
  // Forgets the request from the opening, or asked would return at once with that one.
  ask.mockClear()
  await press('Confirm')
  const portId = portAt('NLRTM').id
  expect(await asked()).toMatchObject({ ...nothing, vesselType: 'TANKER', portId })
  // Leaving the list unmounts it and empties the shared filter, so the next visit has to ask
  // without criteria again.
  await act(async () => NavigationService.goBack())
  ask.mockClear()
  await open('EnquiryManagementGuestScreen')
  expect(await asked()).toMatchObject(nothing)
})
