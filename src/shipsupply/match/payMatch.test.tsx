import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { CURRENCIES } from '@services/money/amounts'
import { BANK, balance, book, cashOf } from '@services/money/books'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import type { Wanted } from '@services/shipsupply/orders/records'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { signedIn } from '../../../tests/marketCalls'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import '../routes'
import { Match } from './Match'
import SupplyCashOrderConfirmedScreen from './SupplyCashOrderConfirmedScreen'
import SupplyDetailsOfferScreen from './SupplyDetailsOfferScreen'
import SupplyTTOrderConfirmedScreen from './SupplyTTOrderConfirmedScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

interface CodePage {
  parameters: { reference: string }
  verifyAction(verification: object): Promise<unknown>
  findOut(): Promise<void>
}

const buyer = userNamed('buyer')
const cash = () => balance(cashOf(buyer.companyId ?? ''))

function offeredMatch() {
  const isOffered = ({ details, buyer: owner, ...deal }: Deal<Wanted>) =>
    details.channel === 'MATCH' &&
    owner?.userId === buyer.id &&
    bidsOf(deal as Deal).some(({ status }) => status === 'Q')
  return dealsOf<Wanted>('shipsupply.enquiry').find(isOffered) as Deal
}

/** A match whose order its buyer has confirmed. */
async function orderedMatch() {
  const { id } = offeredMatch()
  await signedIn('buyer').post(paths.acceptMatchOffer, { id })
  await signedIn('buyer').post(paths.confirmMatchOffer, { id })
  return id
}

beforeEach(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  resetRecords()
  memory.isThere = false
  await signInAs('buyer')
})

test.each([
  ['the check of the code, which pays nothing', paths.otpCheck, 0],
  ['the payment, which its status shows then', paths.salesOrderPay, 1],
])('where the answer is lost to %s, a match is paid once at most', async (_, operation, times) => {
  await renderScreens({
    Home: undefined,
    login: undefined,
    verifyOTPCodeScreen: undefined,
    SupplyDetailsOfferScreen,
  })
  const [id, before] = [await orderedMatch(), cash()]
  await open('SupplyDetailsOfferScreen', { id })
  await press('Pay')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  makeTrouble(operation, { lost: true, times: 1 })
  const page = NavigationService.getCurrentRoute()?.params as CodePage
  const otpRef = page.parameters.reference
  await act(() => page.verifyAction({ ...page.parameters, otpCode: sentTo(accounts.buyer), otpRef }))
  if (!times) await screen.findByText(/Payment could not be completed/)
  await act(page.findOut)
  if (times) await screen.findByText('Payment Successful')
  await waitFor(() => expect(route()).toBe('SupplyDetailsOfferScreen'))
  expect(before - cash() > 0).toBe(times > 0)
  expect(screen.queryAllByRole('button', { name: 'Pay' })).toHaveLength(1 - times)
})

/** Withdraws all that the buyer's company has: it is as if it had no account. */
const closeAccount = () =>
  CURRENCIES.forEach((currency) => {
    const cents = balance(cashOf(buyer.companyId ?? ''), currency)
    if (cents) book({ from: cashOf(buyer.companyId ?? ''), to: BANK, cents, currency })
  })

test.each([
  ['by transfer: the bank’s details follow', 'SupplyTTOrderConfirmedScreen', /Account No/],
  [
    'from an account that is not there: the buyer chooses anew',
    'SupplyCashOrderConfirmedScreen',
    /Change Now/,
  ],
])('a match is paid %s', async (_, page, told) => {
  await renderScreens({
    Home: undefined,
    ShipSupplyNavigator: undefined,
    SupplyDetailsOfferScreen,
    SupplyTTOrderConfirmedScreen,
    SupplyCashOrderConfirmedScreen,
    MariveSupplyListScreen: undefined,
  })
  const id = await orderedMatch()
  await open('SupplyDetailsOfferScreen', { id })
  if (page === 'SupplyTTOrderConfirmedScreen') {
    await press(/^Payment Method/)
    await fireEvent.press(await screen.findByRole('radio', { name: /T\/T/ }))
  } else closeAccount()
  await press('Pay')
  await waitFor(() => expect(route()).toBe(page))
  expect(await screen.findByText(told)).toBeTruthy()
  await press('OK')
  await waitFor(() => expect(NavigationService.getCurrentRoute()?.params).toEqual({ tab: 1 }))
})

test('a lost acceptance is not the one by which a colleague has accepted another price', async () => {
  const request = offeredMatch()
  const [offer] = bidsOf(request).filter(({ status }) => status === 'Q')
  const match = new Match(request.id)
  await match.load()
  const read = match.offer.data?.grandTotalAmount
  makeTrouble(paths.acceptMatchOffer, { cut: true, times: 1 })
  await match.accept()
  if (!offer) throw new Error('There is no offer')
  direct(offer, 'requote', { ...exampleFor(offer, 'requote'), totalQuotationAmount: 99_000 })
  expect(direct(offer, 'accept')).toBeUndefined()
  const again = match.accept()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  alerts.closeAll()
  await again
  expect(match.offer.data?.grandTotalAmount).toBe(read)
})
