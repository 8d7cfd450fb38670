import { type Deal, deals } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { makeOfferSend } from '../endpoints'
import '../routes'
import BunkeringOfferEditor from './BunkeringOfferEditor'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const price = (grade: string) => `${grade}, Unit price (USD/MT)`
const typed = async (label: string) => (await screen.findByLabelText(label)).props.value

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
  await renderScreens({ Home: undefined, BunkeringOfferEditor, SendingEnquirySuccessScreen })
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

  makeTrouble(makeOfferSend, { cut: true })
  await press('Send Offer')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send Offer' })).toBeEnabled())
  expect([route(), await typed(price('VLSFO')), invitation.status]).toEqual([
    'BunkeringOfferEditor',
    '548.5',
    'O',
  ])

  clearTrouble()
  makeTrouble(makeOfferSend, { delay: 50 })
  const send = screen.getByRole('button', { name: 'Send Offer' })
  await fireEvent.press(send)
  await fireEvent.press(send)
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(invitation.history.filter(({ step }) => step === 'offer' || step === 'requote')).toHaveLength(1)

  await press('View My Sell Orders')
  expect(await screen.findByRole('button', { name: 'Requote' })).toBeTruthy()
  expect(await typed(price('VLSFO'))).toBe('548.5')
})

test('an offer that comes too late is refused aloud, and keeps its prices', async () => {
  await screen.findByLabelText(price('VLSFO'))
  await typePrices()
  apply(invitation, 'lose')
  await press('Send Offer')
  expect(await screen.findByText('The buyer has accepted another offer meanwhile')).toBeTruthy()
  expect([route(), await typed(price('LSMGO'))]).toEqual(['BunkeringOfferEditor', '702'])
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
