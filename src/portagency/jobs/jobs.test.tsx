import '../../../tests/measuredLists'
import { type Deal, deals } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import type { AgencyAccount } from '@services/portagency/calls/records'
import { exampleEstimate, exampleFinal } from '@services/portagency/calls/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { chatStore } from '@/chat'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isUnsent } from '@/core/navigation/unsent'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { PortAgencyApi } from '../PortAgencyApi'
import '../routes'
import FDASubmissionScreen from './FDASubmissionScreen'
import JobList from './JobList'
import PDASubmissionScreen from './PDASubmissionScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const accountWith = (isRight: (account: AgencyAccount) => boolean) =>
  deals.find(
    (deal) =>
      deal.kind === 'portagency.account' &&
      isSide(deal, 'seller', userNamed('supplier')) &&
      isRight(deal as AgencyAccount),
  ) as AgencyAccount & Deal

const PILOTAGE = 'Pilotage, in and out'

const typed = async (label: string | RegExp) => (await screen.findByLabelText(label)).props.value

const screens = {
  Home: undefined,
  JobList: JobList as never,
  PDASubmissionScreen,
  FDASubmissionScreen,
  SendingEnquirySuccessScreen,
  login: undefined,
}

beforeAll(startSignOn)
beforeEach(async () => {
  clearTrouble()
  resetRecords()
  UserStore.resetData()
  await renderScreens(screens)
  await signInAs('supplier')
})

const isNew = ({ status, details }: AgencyAccount) => status === 'O' && !details.selectedCurrency

test('an agency prices the usual lines of the port, and revises its estimate', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '2100')
  expect(await typed('Port dues, USD')).toBe('1,555.56')
  await type('Harbour tugs, SGD', '')
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add Item' }))[0] as never)
  await type('10, SGD', '135')
  await press('Send Offer')
  expect(await screen.findAllByText('Please enter the name of the cost')).toBeTruthy()
  await type('Port Expenses 10', 'Gangway watch')
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const items = () =>
    account.details.cargoOperationsJobInfo?.services.map(({ expenseItem, pdaUsd }) => [expenseItem, pdaUsd])
  expect(items()).toContainEqual(['Gangway watch', 100])
  expect(items()).not.toContainEqual(['Harbour tugs', expect.anything()])
  account.details.contactEmail = ''

  await open('PDASubmissionScreen', { rfqId: account.requestId })
  expect([await typed('Port dues, SGD'), await typed('Harbour tugs, SGD')]).toEqual(['2,100', ''])
  await type('Gangway watch, USD', '120')
  // Its own address stays where the estimate has none.
  expect(await typed(/^Email/)).toMatch(/@/)
  await press('Send Revised PDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(items()).toContainEqual(['Gangway watch', 120])
})

test('an estimate that still waits for something takes the place of its own form, and of nothing opened since', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '2100')
  let goOn = () => {}
  const waiting = new Promise<void>((resolve) => {
    goOn = resolve
  })
  jest.spyOn(Contact.prototype, 'completeCountry').mockReturnValueOnce(waiting)
  await press('Send Offer')
  await open('JobList')
  await act(async () => goOn())
  await waitFor(() => expect(NavigationService.isInRouteStack('PDASubmissionScreen')).toBe(false))
  expect([route(), account.history.at(-1)?.step]).toEqual(['JobList', 'offer'])
})

test('where the server says no rate, an estimate begins at that of today', async () => {
  const services = [{ expenseItem: 'Port dues', pdaLocal: 1350, pdaUsd: 1000 }]
  const costs = { errorCode: 0, data: { cargoOperationsJobInfo: { services } } }
  jest.spyOn(PortAgencyApi, 'paServiceList').mockResolvedValueOnce(costs)
  await open('PDASubmissionScreen', { rfqId: accountWith(isNew).requestId })
  expect(await typed('Exchange Rate (SGD/USD)')).toBe('1.35')
  expect(await typed('Port dues, SGD')).toBe('1,350')
})

test('sixty costs survive a lost answer and an expired session, and go out once', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  const [add] = await screen.findAllByRole('button', { name: 'Add Item' })
  for (let line = 10; line <= 60; line++) {
    await fireEvent.press(add as never)
    await type(`Port Expenses ${line}`, `Cost ${line}`)
    await type(`Cost ${line}, SGD`, '10')
  }
  makeTrouble(paths.paReqDetails, { cut: true, times: 1 })
  await press('Send Offer')
  await waitFor(() => expect(Toast.text).toMatch(/try again|connection/))
  makeTrouble(paths.paQuotationCreate, { cut: true })
  await press('Send Offer')
  await screen.findByText(/may have arrived/)
  clearTrouble()
  // Whoever has signed in again is known to the next call.
  makeTrouble(paths.paReqDetails, { status: 401, times: 1 })
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('supplier'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.details.cargoOperationsJobInfo?.services).toHaveLength(60)
  expect(account.history.filter(({ step }) => step === 'offer')).toHaveLength(1)
})

test('what a colleague has sent meanwhile is shown before anything goes out', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Harbour tugs, SGD', '999')
  const { cargoOperationsJobInfo: job, ...others } = exampleEstimate(account)
  const services = job?.services.map((line) => ({ ...line, pdaLocal: 1350, pdaUsd: 1000 })) ?? []
  await act(async () => apply(account, 'offer', { ...others, cargoOperationsJobInfo: { services } }))
  await press('Send Offer')
  await waitFor(async () => expect(await typed('Port dues, SGD')).toBe('1,350'))
  expect(await typed('Harbour tugs, SGD')).toBe('999')
  expect(await typed('Pre-Funding (%)')).toBe('80')
  expect(account.history.filter(({ step }) => step === 'offer')).toHaveLength(1)
})

test('an estimate that the end of the application has cut short goes on as it was', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Harbour tugs, SGD', '999')
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add Item' }))[0] as never)
  await type('Port Expenses 10', 'Gangway watch')
  await type('Gangway watch, USD', '77')
  await type('Remarks', 'With the tides')
  await fireEvent.changeText(await screen.findByLabelText(/^Contact Person/), 'Mara')
  await restart(screens)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  expect(await typed('Harbour tugs, SGD')).toBe('999')
  expect(await typed('Gangway watch, USD')).toBe('77')
  expect([await typed('Remarks'), await typed(/^Contact Person/)]).toEqual(['With the tides', 'Mara'])
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(true)
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  await restart(screens)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  expect(await typed('Harbour tugs, SGD')).toBe('999')
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(false)
})

test('in another language, only what was typed for a cost with another name is gone, and its user looks at it again', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '999')
  await type('Remarks', 'With the tides')
  await restart(screens)
  setLanguage('zh')
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await screen.findByDisplayValue('With the tides')
  const [isThere, told, text] = [
    screen.queryByDisplayValue('999') !== null,
    Toast.text,
    translate('lang_changed_meanwhile'),
  ]
  setLanguage('en')
  expect([isThere, told]).toEqual([false, text])
})

test('what was cut short does not take the place of an estimate that was sent since', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '999')
  await restart(screens)
  const { cargoOperationsJobInfo: job, ...others } = exampleEstimate(account)
  const services = job?.services.map((line) => ({ ...line, pdaLocal: 1350, pdaUsd: 1000 })) ?? []
  apply(account, 'offer', { ...others, cargoOperationsJobInfo: { services } })
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  expect(await typed('Port dues, SGD')).toBe('1,350')
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(false)
})

test('so does a final account', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  const params = { rfqId: account.requestId, quotationId: quotationIdOf(account) }
  await open('FDASubmissionScreen', params)
  await type('Pilotage, in and out, SGD', '2000')
  await type('Pilotage, in and out, Reason for Variance', 'Waited for two hours')
  await type('Remarks', 'All well')
  await restart(screens)
  await open('FDASubmissionScreen', params)
  expect(await typed('Pilotage, in and out, SGD')).toBe('2,000')
  expect(await typed('Pilotage, in and out, Reason for Variance')).toBe('Waited for two hours')
  expect(await typed('Remarks')).toBe('All well')
})

test('a final account that a colleague has sent meanwhile is not sent over unread', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Port dues, SGD', '2000')
  await act(async () => apply(account, 'deliver', exampleFinal(account)))
  const costs = () =>
    account.details.cargoOperationsJobInfo?.services.map(({ expenseItem, actLocal }) => [
      expenseItem,
      actLocal,
    ])
  const pilotage = costs()?.find(([name]) => name === PILOTAGE)
  await press('Submit FDA')
  await press('Submit Revised FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(costs()).toEqual(expect.arrayContaining([['Port dues', 2000], pilotage]))
  expect(account.details.paConfirmDeliveryRemark).toBe('All went well.')
})

test('nor is the one that the owner has sent back to a colleague since', async () => {
  const account = accountWith(({ status, details }) => status === 'V' && details.isToRevise === true)
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Remarks', 'With the receipts')
  await act(async () => {
    apply(account, 'redeliver', exampleFinal(account))
    apply(account, 'askRevise')
  })
  await press('Submit Revised FDA')
  await waitFor(() => expect(Toast.text).toMatch(/changed/))
  expect(account.history.at(-1)?.step).toBe('askRevise')
})

test('a final account is put right when its answer was lost', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Port dues, SGD', '2000')
  makeTrouble(paths.fdaQuotationCreate, { lost: true })
  await press('Submit FDA')
  await screen.findByText(/may have arrived/)
  expect(account.status).toBe('V')
  clearTrouble()
  await type('Port dues, SGD', '2222')
  await press('Submit FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const dues = account.details.cargoOperationsJobInfo?.services.find(
    ({ expenseItem }) => expenseItem === 'Port dues',
  )
  expect(dues?.actLocal).toBe(2222)
})

/** Presses once, and no answer comes. The server has taken it, and does not know by which key. */
async function pressAndLose(operation: Parameters<typeof makeTrouble>[0], button: string) {
  memory.isThere = false
  makeTrouble(operation, { lost: true })
  await press(button)
  await screen.findByText(/may have arrived/)
  clearTrouble()
}

test('an estimate whose answer was lost is found in its record, and goes out once', async () => {
  const account = accountWith(isNew)
  const offers = () => account.history.filter(({ step }) => ['offer', 'revise'].includes(step))
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await pressAndLose(paths.paQuotationCreate, 'Send Offer')
  await press('Send Offer')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(offers()).toHaveLength(1)

  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '2100')
  await pressAndLose(paths.paQuotationUpdate, 'Send Revised PDA')
  await press('Send Revised PDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(offers()).toHaveLength(2)
})

test('what was put right after a lost answer outlives the application, and revises the estimate that has come', async () => {
  const account = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await type('Port dues, SGD', '2100')
  await pressAndLose(paths.paQuotationCreate, 'Send Offer')
  await type('Port dues, SGD', '2200')
  await restart(screens)
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  await waitFor(async () => expect(await typed('Port dues, SGD')).toBe('2,200'))
  await press('Send Revised PDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.history.slice(-2).map(({ step }) => step)).toEqual(['offer', 'revise'])
  expect(account.details.cargoOperationsJobInfo?.services).toContainEqual(
    expect.objectContaining({ expenseItem: 'Port dues', pdaLocal: 2200 }),
  )
})

test('an estimate that may have arrived does not come back half written', async () => {
  const { requestId: rfqId } = accountWith(isNew)
  await open('PDASubmissionScreen', { rfqId })
  await type('Port dues, SGD', '2100')
  await pressAndLose(paths.paQuotationCreate, 'Send Offer')
  await restart(screens)
  await open('PDASubmissionScreen', { rfqId })
  expect(await typed('Port dues, SGD')).toBe('2,100')
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(false)
})

test('an estimate that is put back after a lost answer goes out as it was', async () => {
  const account = accountWith(({ status, details }) => status === 'O' && Boolean(details.selectedCurrency))
  await open('PDASubmissionScreen', { rfqId: account.requestId })
  const prefund = await typed('Pre-Funding (%)')
  await type('Pre-Funding (%)', '7')
  await pressAndLose(paths.paQuotationUpdate, 'Send Revised PDA')
  await type('Pre-Funding (%)', prefund)
  await press('Send Revised PDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.details.prefund).toBe(`${prefund}%`)
})

test('what is put right in a final account that has come after all is a revision of it', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Port dues, SGD', '2000')
  await pressAndLose(paths.fdaQuotationCreate, 'Submit FDA')
  await type('Port dues, SGD', '2222')
  await press('Submit FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.history.slice(-2).map(({ step }) => step)).toEqual(['deliver', 'redeliver'])
  expect(account.details.cargoOperationsJobInfo?.services).toContainEqual(
    expect.objectContaining({ expenseItem: 'Port dues', actLocal: 2222 }),
  )
})

test('what was taken out of a final account after a lost answer does not go out again unread', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Remarks', 'The pilots are still to send their bill')
  await pressAndLose(paths.fdaQuotationCreate, 'Submit FDA')
  await type('Remarks', '')
  await press('Submit FDA')
  await waitFor(() => expect(Toast.text).toMatch(/changed/))
  expect(account.history.at(-1)?.step).toBe('deliver')
  await type('Remarks', '')
  await press('Submit Revised FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.details.paConfirmDeliveryRemark).toBe('')
})

test('a final account that its page shows after a lost answer is told as sent, and goes out once', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await type('Port dues, SGD', '2000')
  await pressAndLose(paths.fdaQuotationCreate, 'Submit FDA')
  await open('login')
  await act(async () => NavigationService.goBack())
  await press('Submit Revised FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.history.at(-1)?.step).toBe('deliver')
})

test('a final account that has arrived is told as sent, also where its call has no chat', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  const tell = jest.spyOn(chatStore.Actions, 'createOrderConversations')
  makeTrouble('chat/conversations/order', { status: 404 })
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  Toast.clear()
  await press('Submit FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  await waitFor(() => expect(tell).toHaveBeenCalled())
  await act(async () => void (await tell.mock.results[0]?.value))
  expect(Toast.text).toBe('')
})

test('what was estimated in dollars is paid in the currency of the port', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  Object.assign(account.details, { selectedCurrency: 'USD', exchangeRate: 1 })
  await open('FDASubmissionScreen', { rfqId: account.requestId, quotationId: quotationIdOf(account) })
  await fireEvent.press(await screen.findByText('SGD'))
  await type('Port dues, SGD', '2700')
  await press('Submit FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(account.details).toMatchObject({ selectedCurrency: 'SGD', exchangeRate: 1.35 })
  expect(account.details.cargoOperationsJobInfo?.services).toContainEqual(
    expect.objectContaining({ expenseItem: 'Port dues', actLocal: 2700, actUsd: 2000 }),
  )
})

test('a final account says why a cost differs, and is revised when the owner asks for it', async () => {
  const account = accountWith(({ status, details }) => status === 'A' && details.payment === 'PRP')
  const params = { rfqId: account.requestId, quotationId: quotationIdOf(account) }
  await open('FDASubmissionScreen', params)
  await type('Pilotage, in and out, SGD', '2000')
  await type('Pilotage, in and out, Reason for Variance', 'Waited for two hours')
  await press('Submit FDA')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const pilotage = () =>
    account.details.cargoOperationsJobInfo?.services.find(({ expenseItem }) => expenseItem === PILOTAGE)
  expect(pilotage()).toMatchObject({ actLocal: 2000, reason: 'Waited for two hours' })

  // Some servers keep times as text.
  Object.assign(account.details, { ata: '2026-12-20 10:30:00' })
  apply(account, 'askRevise')
  await open('JobList')
  await fireEvent.press(await screen.findByRole('tab', { name: /Delivered/ }))
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Submit Revised FDA' }))[0] as never)
  await waitFor(() => expect(route()).toBe('FDASubmissionScreen'))
  await open('FDASubmissionScreen', params)
  expect(await screen.findByText(/^20 Dec 2026/)).toBeTruthy()
})
