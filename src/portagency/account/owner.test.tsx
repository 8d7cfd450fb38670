/*
 * Plays an owner's way through port agency accounts on real screens against the example services:
 * comparing offers, accepting, paying in advance, having the final account revised and confirming
 * it. Each test picks a deal by its status, moves it with apply as the other side or another phone
 * would, then presses what the owner sees. It checks both the screen and the deal itself, since a
 * page can look right while nothing was taken. Lost answers, failing lists and guests are played
 * as well.
 */
import '../../../tests/measuredLists'
import { bidsOf, type Deal, deals, requestOf } from '@services/market/deals'
import { sendRequest } from '@services/market/enquiries'
import { companyNamed, isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import type { AgencyAccount } from '@services/portagency/calls/records'
import { exampleEstimate, exampleFinal } from '@services/portagency/calls/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import '..'
import CallList from '../calls/CallList'
import SOOfferListScreen from '../calls/SOOfferListScreen'
import { paths as portagencyPaths } from '../endpoints'
import { PortAgencyApi } from '../PortAgencyApi'
import type { PortCall } from '../records'
import AccountPage from './AccountPage'

// Jest lifts this call above the imports, so the factory has to fetch its replacement with require
// instead of using an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

/**
 * The tests recognise a payment by this route name and by the params it was opened with. No
 * payment is made here.
 */
const PAYMENT = 'BunkerPaymentSelectScreen'
/** What the screen in front was opened with. */
const payment = () => NavigationService.getCurrentRoute()?.params

/** The buyer's first account that has come so far, with an agency for which the supplier signs in. */
const accountOf = (status: string, payment?: string) =>
  deals.find(
    (deal) =>
      deal.kind === 'portagency.account' &&
      deal.status === status &&
      isSide(deal, 'buyer', userNamed('buyer')) &&
      isSide(deal, 'seller', userNamed('supplier')) &&
      (deal as AgencyAccount).details.payment === payment,
  ) as AgencyAccount

/**
 * Only the lists and the account page are real. The others have no component, because the tests
 * look just at whether they were reached and with which params.
 */
const screens = {
  Home: undefined,
  CallList: CallList as never,
  SOOfferListScreen,
  PDADetailsScreen: AccountPage,
  PANegotiateScreen: undefined,
  PortAgencyNavigator: undefined,
  MapVesselListScreen: undefined,
  [PAYMENT]: undefined,
  login: undefined,
}

// Both run once before the first test. The device id has to be loaded by then, because askAsGuest
// takes it as the buyer of a guest's call.
beforeAll(startSignOn)
beforeAll(loadDeviceId)
// The tests change the shared deals in place, so the records are put back before each one. Every
// test starts signed in as the buyer, and those about guests or agencies change that themselves.
beforeEach(async () => {
  clearTrouble()
  resetRecords()
  UserStore.resetData()
  await renderScreens(screens)
  await signInAs('buyer')
})

test('an owner compares two agencies, and accepts the account that was read, to pay what it said', async () => {
  const account = accountOf('O')
  // Another account of the same request is another agency's answer to the same call, which gives
  // the list of offers two entries to compare.
  const rival = deals.find(
    ({ requestId, id }) => requestId === account.requestId && id !== account.id,
  ) as AgencyAccount
  // The dollar sums follow from the rate: 1355.5 / 1.35 is 1,004.07, and 1500 / 1.35 is 1,111.11.
  // With a prefund of 60%, a total of 1,000 asks for 600 in advance.
  const lines = (pdaLocal: number, pdaUsd: number) => ({
    selectedCurrency: 'SGD',
    exchangeRate: 1.35,
    prefund: '60%',
    cargoOperationsJobInfo: { services: [{ expenseItem: 'Port dues', pdaLocal, pdaUsd }] },
  })
  apply(account, 'offer', lines(1355.5, 1004.07))
  apply(rival, 'offer', lines(1500, 1111.11))
  await open('SOOfferListScreen', { rfqId: account.requestId })
  expect(await screen.findByLabelText('Est. Grand Total: 1,004.07')).toBeTruthy()
  expect(screen.getByLabelText('Est. Grand Total: 1,111.11')).toBeTruthy()
  await fireEvent.press(screen.getAllByRole('button', { name: 'View' })[0] as never)
  await waitFor(() => expect(route()).toBe('PDADetailsScreen'))

  const accept = () => press('Confirm & Pay Now')
  // An empty stay is a fault in the form, so this first press must leave the account offered.
  await type('Port Stay', '')
  await accept()
  expect(account.status).toBe('O')
  await type('Port Stay', '2.5')
  // The agency changes its price while the page still shows 1,004.07. The next press must not
  // accept a sum that the owner has not seen. It brings up the new prepayment of 600.00, and only
  // the press after that accepts.
  apply(account, 'revise', lines(1350, 1000))
  await accept()
  expect(await screen.findAllByText('USD 600.00')).toBeTruthy()
  expect(account.status).toBe('O')
  await accept()
  await waitFor(() => expect(route()).toBe(PAYMENT))
  expect(payment()).toMatchObject({ feeAmount: 600, isPDA: true, ownerId: account.seller?.companyId })
  // The 2.5 days typed above reach the call as hours: 2.5 * 24 = 60.
  expect((requestOf(account) as Deal<PortCall>).details.portStayHours).toBe(60)
})

test('who changes the call on another phone accepts an estimate for the call as it is now', async () => {
  const account = accountOf('O')
  apply(account, 'offer', exampleEstimate(account))
  const call = requestOf(account) as Deal<PortCall>
  const bunkersOf = (quantity: number) => ({ bunkers: [{ bunkerType: 'VLSFO', quantity }] })
  // Writes to the call directly, past the open page, as an edit from another phone would.
  const change = (quantity: number) =>
    apply(call, 'edit', {
      ...call.details,
      purposes: ['BUNKERING_OPERATIONS', 'HUSBANDRY'],
      bunkeringOperationsJobInfo: bunkersOf(quantity),
      // Some servers send no fields for what an owner has named.
      husbandryJobInfo: { services: [{ serviceId: '', serviceName: 'Wash the ladder', isCustom: true }] },
    })
  change(650)
  // Offered again after the change to 650 MT, so the estimate fits the call when the page opens.
  // Only the later change to 700 MT makes it outdated.
  apply(account, 'offer', exampleEstimate(account))
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await screen.findByText('VLSFO 650 MT')
  await type('Bunker Supplier', 'Kelong Bunkers')
  await type('Bunker Surveyor', 'Straits Survey')
  change(700)
  // This press finds the call changed and shows the 700 MT instead of accepting. The next one
  // finds nothing new to read, but the estimate is older than the call, so the owner is asked
  // whether to take it all the same.
  await press('Confirm & Pay Now')
  await screen.findByText('VLSFO 700 MT')
  expect(account.status).toBe('O')
  await press('Confirm & Pay Now')
  // The agency has not estimated that.
  await screen.findByText('To Be Revised')
  expect(account.status).toBe('O')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe(PAYMENT))
  expect(account.status).toBe('A')
  // The quantity is the one from the other phone and the supplier is the one typed here: reading
  // the call again must not wipe out what the owner has entered.
  expect(call.details.bunkeringOperationsJobInfo).toMatchObject({
    ...bunkersOf(700),
    bunkerSupplier: 'Kelong Bunkers',
  })
})

/** What an agency asks for a call that was sent before anybody signed in on the phone. */
function askAsGuest(deviceId = getUniqueID()) {
  // The details are borrowed from an example call. The buyer is known by device id alone, and a
  // single company is asked, so exactly one account comes back.
  const { details } = requestOf(accountOf('O')) as Deal<PortCall>
  const call = sendRequest<PortCall>({
    line: 'PA',
    kind: 'portagency.call',
    bidKind: 'portagency.account',
    details: { ...details, contactCompanyName: 'Quay Lines' },
    buyer: { deviceId },
    companyIds: [companyNamed('Tide')],
  })
  const [account] = bidsOf(call) as [AgencyAccount]
  apply(account, 'offer', exampleEstimate(account))
  return account
}

test('a guest reads what agencies ask, and signs in to accept and to pay it', async () => {
  await act(() => UserStore.logout())
  const account = askAsGuest()
  await open('CallList')
  await press('View PDA')
  await press('View PDA')
  await press('Confirm & Pay Now')
  // The acceptance waits at the sign-in. Once the guest is signed in and back on the page, it goes
  // on to the payment without a second press.
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe(PAYMENT))
  // The account was tied to a phone only. Signing in and accepting has claimed it for the user.
  expect(account.buyer?.userId).toBe(userNamed('buyer').id)

  // The same account has to be payable from the list of offers too, now that it belongs to the
  // signed-in buyer.
  await act(async () => NavigationService.popToTop())
  await open('SOOfferListScreen', { rfqId: account.requestId })
  await press('Pay Now')
  await waitFor(() => expect(payment()).toMatchObject({ ownerId: account.seller?.companyId }))
})

test('what comes back with a sign-in is read before an estimate is accepted with it', async () => {
  const account = askAsGuest()
  const openIt = () =>
    open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await openIt()
  // The typed 9 has to outlast the restart. It is not on the page when the guest presses the
  // button, and comes back only with the sign-in.
  await type('Port Stay', '9')
  await restart(screens)
  await act(async () => currentUser.signOut())
  await openIt()
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByDisplayValue('9')
  // An acceptance would have arrived by then.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)))
  // The form now says something other than it did at the press, so the waiting acceptance is
  // dropped. The owner sees the 9 and has to press once more.
  expect([route(), account.status]).toEqual(['PDADetailsScreen', 'O'])
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe(PAYMENT))
})

test('the agency that a guest has asked is no owner of the call', async () => {
  // With another phone's id, the call does not belong to the device on which the supplier signs
  // in. The page then has to show the agency's side.
  const account = askAsGuest('another phone')
  await signInAs('supplier')
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  expect(await screen.findByRole('button', { name: 'Revise Offer' })).toBeTruthy()
})

test.each([
  ['buyer', 'Confirm FDA'],
  ['supplier', 'FDA'],
] as const)('the %s reads an account while the list of calls fails', async (reader, text) => {
  // An account that is delivered but not yet confirmed, which both its buyer and its agency can
  // read.
  const account = accountOf('V', 'PRP')
  await signInAs(reader)
  const lists = [jest.spyOn(PortAgencyApi, 'getBuyOrders'), jest.spyOn(PortAgencyApi, 'getSellOrders')]
  for (const list of lists) list.mockResolvedValue({ errorCode: 500, errorMessage: 'Out of order' })
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  expect(await screen.findByText(text)).toBeTruthy()
  if (reader === 'buyer') {
    // Reading alone must do without the list. Once the owner confirms, the account is read
    // together with the list, so its failure stops the confirmation and the status stays V.
    expect(lists[0]).not.toHaveBeenCalled()
    // Who is paid in the end, only the list says.
    await fireEvent.press(screen.getByRole('checkbox', { name: /agree/ }))
    await press('Confirm FDA')
    await waitFor(() => expect(Toast.text).toBe('Out of order'))
    expect(account.status).toBe('V')
  }
  // Spies outlive a test unless they are restored, and the tests that follow need the real lists.
  for (const list of lists) list.mockRestore()
})

test('an account that is only read has no buttons, but for the payment of a final one', async () => {
  // With noBotton set, an account at V loses its confirmation and shows no payment. The one at Z
  // still offers to pay what is left.
  for (const [status, payment, isPayable] of [
    ['V', 'PRP', false],
    ['Z', 'PRP', true],
  ] as const) {
    const account = accountOf(status, payment)
    const params = { rfqId: account.requestId, quotationId: quotationIdOf(account), noBotton: true }
    await open('PDADetailsScreen', params)
    expect(await screen.findByText(/^Final Grand Total/)).toBeTruthy()
    expect(screen.queryByRole('button', { name: 'Confirm FDA' })).toBeNull()
    expect(screen.queryByRole('button', { name: 'Pay Now' }) !== null).toBe(isPayable)
    await act(async () => NavigationService.popToTop())
  }
})

test('an owner has the final account revised, takes it, and pays the rest', async () => {
  const account = accountOf('V', 'PRP')
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  // These remarks are carried into the chat as its draft. What is typed later, after the revision,
  // is what ends up as the final remarks of the call.
  await type('Remarks', 'The pilot came once')
  await press('Ask Agency to Revise')
  await waitFor(() => expect(route()).toBe('PANegotiateScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ draft: 'The pilot came once' })
  expect(account.details.isToRevise).toBe(true)
  // The agency answers while the owner is in the chat, so the account page has to show the new
  // remark when the owner comes back to it.
  apply(account, 'redeliver', { ...exampleFinal(account), paConfirmDeliveryRemark: 'One pilot.' })
  await act(async () => NavigationService.goBack())
  await screen.findByText('One pilot.')
  await type('Remarks', 'Thank you')
  // Confirming without the checkbox only asks for agreement. The status check proves that nothing
  // was sent.
  await press('Confirm FDA')
  expect(await screen.findByText(/Please agree/)).toBeTruthy()
  expect(account.status).toBe('V')
  await fireEvent.press(screen.getByRole('checkbox', { name: /agree/ }))
  await press('Confirm FDA')
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe(PAYMENT))
  expect(requestOf(account)?.details).toMatchObject({ finalRemarks: 'Thank you' })
  // The same payment screen serves both payments: isPDA is true for the advance and false for the
  // rest after the final account.
  expect(payment()).toMatchObject({ isPDA: false })
})

test('a list of calls that says more than their pages has changed nothing', async () => {
  const account = accountOf('V', 'PRP')
  // Taken before the spy is set, so the mock can call the real function without calling itself.
  const { getBuyOrders } = PortAgencyApi
  const listed = jest.spyOn(PortAgencyApi, 'getBuyOrders').mockImplementation(async (query) => {
    const { data, ...answer } = await getBuyOrders(query)
    return {
      ...answer,
      data: data && { ...data, list: data.list.map((row) => ({ ...row, operationStatus: 0 })) },
    }
  })
  // The rows of the list now carry another operationStatus than the account was read with. That
  // must not count as a change, or the confirmation would be held back for a new reading.
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/ }))
  await press('Confirm FDA')
  await waitFor(() => expect(account.status).toBe('Z'))
  listed.mockRestore()
})

test('a revised account goes back again, also when nobody knows whether the first one did', async () => {
  const account = accountOf('V', 'PRP')
  const sendBack = async () => {
    await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
    await press('Ask Agency to Revise')
    await waitFor(() => expect(account.details.isToRevise).toBe(true))
  }
  // The request arrives but its answer does not, and asking what became of it fails too. The only
  // way left to find out is to read the account.
  makeTrouble(portagencyPaths.askRevise, { lost: true })
  makeTrouble(paths.whatBecameOf, { cut: true })
  const { askRevise } = PortAgencyApi
  // The account is cut off only once the request is being sent, because the page needs it to open
  // in the first place. Once is enough: the second round must run undisturbed.
  jest.spyOn(PortAgencyApi, 'askRevise').mockImplementationOnce((quotationId) => {
    // Nor can the account be read then.
    makeTrouble(portagencyPaths.paQuotationDetails, { cut: true })
    return askRevise(quotationId)
  })
  await sendBack()
  await screen.findByText(/may have arrived/)
  clearTrouble()
  await act(async () => NavigationService.goBack())
  // The agency delivers again, which makes a new revision. What is sent is named by account and
  // revision, so the second request is not mistaken for the first, whose fate stayed unknown.
  apply(account, 'redeliver', exampleFinal(account))
  await sendBack()
})

test('an acceptance of which no answer has come leads on to its payment', async () => {
  memory.isThere = false
  const account = accountOf('O')
  apply(account, 'offer', exampleEstimate(account))
  // The acceptance is taken, but its answer is lost. That the account now stands as accepted, with
  // the same sums, has to be enough to go on.
  makeTrouble(portagencyPaths.padAccept, { lost: true })
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe(PAYMENT))
  // Exactly one step in the history shows that the acceptance was not applied a second time.
  expect(account.history.filter(({ step }) => step === 'accept')).toHaveLength(1)
})

test('what a colleague has accepted at another price meanwhile is read before it is paid', async () => {
  memory.isThere = false
  const account = accountOf('O')
  apply(account, 'offer', exampleEstimate(account))
  // Here the acceptance itself fails to get through, so the account is still open for the
  // colleague to accept below.
  makeTrouble(portagencyPaths.padAccept, { cut: true })
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await press('Confirm & Pay Now')
  await screen.findByText(/may have arrived/)
  clearTrouble()
  // Only the services are replaced, which changes the total. The sums the owner has read then no
  // longer match those that were accepted, so no payment opens by itself and Pay Now waits on the
  // page.
  const services = [{ expenseItem: 'Port dues', pdaLocal: 1350, pdaUsd: 1000 }]
  apply(account, 'revise', { ...exampleEstimate(account), cargoOperationsJobInfo: { services } })
  apply(account, 'accept')
  await press('Confirm & Pay Now')
  await press('Send Again')
  await screen.findByText(/has changed meanwhile/)
  expect(await screen.findByRole('button', { name: 'Pay Now' })).toBeTruthy()
  expect(route()).toBe('PDADetailsScreen')
})

test.each([
  ['fails', { errorCode: 1001 }],
  ['is behind', { errorCode: 0, data: { list: [] } }],
])('nobody pays before the agency is known: the list %s after the acceptance', async (_, answer) => {
  const account = accountOf('O')
  apply(account, 'offer', exampleEstimate(account))
  // The status is looked at on every call: the real list answers until the account is accepted,
  // and the broken answer comes right after. Opening the page and accepting therefore work as
  // usual.
  const load = PortAgencyApi.getBuyOrders
  const list = jest
    .spyOn(PortAgencyApi, 'getBuyOrders')
    .mockImplementation(async (query) => (account.status === 'A' ? answer : load(query)))
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await press('Confirm & Pay Now')
  await screen.findByText(/agency to be paid could not be read/)
  expect(route()).toBe('PDADetailsScreen')
  // With the real list back, the same button can find out whom to pay.
  list.mockRestore()
  // The bar takes no press before the acceptance has ended.
  await waitFor(async () => {
    // The block is run again until the payment is open. A query that finds no button gives an
    // empty array instead of throwing, and the route check then fails and leads to the next try.
    const [button] = screen.queryAllByRole('button', { name: 'Pay Now' })
    if (button) await fireEvent.press(button)
    expect(route()).toBe(PAYMENT)
  })
  expect(payment()).toMatchObject({ ownerId: account.seller?.companyId })
})

test('an estimate of which nothing is paid in advance is only confirmed', async () => {
  const account = accountOf('O')
  // A prefund of 0% makes the advance 0, so the button says Confirm without a payment, and
  // accepting ends on the account page.
  apply(account, 'offer', { ...exampleEstimate(account), prefund: '0%' })
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await press('Confirm')
  await waitFor(() => expect(account.status).toBe('A'))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull())
  expect(screen.queryByRole('button', { name: 'Pay Now' })).toBeNull()
  expect(route()).toBe('PDADetailsScreen')
})

test('what is due is paid from the offers too', async () => {
  // Accepted already, with its advance still unpaid: no acceptance comes first, and the list
  // itself leads to the payment.
  const account = accountOf('A', 'PPM')
  await open('SOOfferListScreen', { rfqId: account.requestId })
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe(PAYMENT))
  expect(payment()).toMatchObject({
    quotationId: quotationIdOf(account),
    ownerId: account.seller?.companyId,
    isPDA: true,
  })
  // Whoever leaves it stands on the account: the offers are over.
  await act(async () => (payment() as { goBackCallBack(): void }).goBackCallBack())
  // Leaving the payment puts the account in place of the offers, which are gone from the stack, so
  // going back cannot reach them.
  expect(route()).toBe('PDADetailsScreen')
  expect(await screen.findByRole('button', { name: 'Pay Now' })).toBeTruthy()
  expect(NavigationService.isInRouteStack('SOOfferListScreen')).toBe(false)
})

test('an owner accepts an estimate for another vessel', async () => {
  const account = accountOf('O')
  apply(account, 'offer', exampleEstimate(account))
  await open('PDADetailsScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await press(/Vessel Name/)
  // The helper gives the params of whatever screen is in front, which here is the vessel picker.
  // Its callback is kept before going back, and called afterwards.
  const picker = payment() as { onVesselSelect(vessel: object): void }
  await act(async () => NavigationService.goBack())
  // The picked vessel has no imo, so the store puts an empty one in its place. Leaving it out
  // would keep the old vessel's number beside the new name.
  await act(async () => picker.onVesselSelect({ vesselId: '7', vesselName: 'Lantern Grace', gt: 9000 }))
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe(PAYMENT))
  // She has not the number of the one before.
  expect(requestOf(account)?.details).toMatchObject({ vesselId: '7', vesselName: 'Lantern Grace', imo: '' })
})

test('each call in the list says what there is to do next', async () => {
  await open('CallList')
  // Each pair is a tab and the button that at least one of its calls must show. The tab is matched
  // by part of its name, so the name may say more than that.
  for (const [tab, button] of [
    ['Open', 'View PDA'],
    ['In Progress', 'Pay Now'],
    ['Delivered', 'Check FDA'],
    ['Completed', 'Pay Now'],
  ] as const) {
    await fireEvent.press(screen.getByRole('tab', { name: new RegExp(tab) }))
    expect((await screen.findAllByRole('button', { name: button })).length).toBeGreaterThan(0)
  }
  // What was paid, this list does not say, and so not what is left.
  expect(screen.getAllByText('Total Amount:').length).toBeGreaterThan(0)
  expect(screen.queryByText('Balance Due:')).toBeNull()
})
