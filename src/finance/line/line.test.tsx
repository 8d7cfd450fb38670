import { userNamed } from '@services/market/parties'
import { hurryDesk } from '@services/market/waiting'
import { outbox } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import SelectionList from '@/components/select/SelectionList'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { quietly, readingOnly } from '@/core/request/quietly'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { currentUser } from '@/core/user/currentUser'
import { hideUserData } from '@/core/user/userData'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { FinanceApi } from '../FinanceApi'
import { LedraApi } from '../LedraApi'
import MyWalletScreen from '../wallet/MyWalletScreen'
import CreditActiveContactScreen from './CreditActiveContactScreen'
import CreditAdditionalInfoScreen from './CreditAdditionalInfoScreen'
import CreditBasicInfoScreen from './CreditBasicInfoScreen'
import { CreditCard } from './CreditCard'
import LedraScreen from './LedraScreen'
import { enquiry, LedraStore } from './LedraStore'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

beforeEach(resetRecords)
afterEach(clearTrouble)

async function start(user: 'buyer' | 'supplier' | 'both' | 'newcomer') {
  await signInAs(user)
  const screens = {
    MyWalletScreen,
    CreditActiveContactScreen,
    CreditAdditionalInfoScreen,
    CreditBasicInfoScreen,
    LedraScreen,
  }
  await renderScreens({
    Home: undefined,
    BunkerPaymentSelectScreen: undefined,
    login: undefined,
    SelectionList,
    SendingEmailSuccessScreen: undefined,
    ...(screens as unknown as Record<string, ComponentType<never>>),
  })
}

test.each([
  ['an account', 'buyer', 'MyWalletScreen'],
  ['an indicative limit', 'supplier', 'CreditActiveContactScreen'],
  ['neither', 'both', 'LedraScreen'],
] as const)('a company with %s is led to what it has, and back to its payment', async (_, user, page) => {
  await start(user)
  await open('BunkerPaymentSelectScreen')
  await act(LedraStore.routeCredit)
  expect(route()).toBe(page)
  await press('Back')
  expect(route()).toBe('BunkerPaymentSelectScreen')
})

test('a company gets a limit, a better one for its figures, and the account', async () => {
  await start('both')
  await open('LedraScreen')
  await type('Contact Number', '123')
  await press('Enquire')
  await screen.findByText('Contact number must be 7 to 13 digits')
  await type('Contact Number', '81230003')
  await press('Enquire')
  await screen.findByText('Your indicative credit limit is')

  await open('CreditBasicInfoScreen')
  await press('Next')
  for (const label of ['Number of Vessels', 'Total Capacity (DWT)']) await type(label, '12')
  for (const label of ['Total Assets', 'Total Liabilities', "Last Year's Revenue"])
    await type(`${label} (USD)`, '5000000')
  await type("Last Year's Profit (USD)", '-20000')
  await type('Current Assets (USD)', '900000,50')
  await type('Current Liabilities (USD)', '300000.50')
  await press('Submit')
  await screen.findByText('60,000 USD')

  await act(LedraStore.addDocumentAndActiveCredit)
  hurryDesk()
  await act(LedraStore.routeCredit)
  await screen.findByText('USD 60,000.00')

  // As from a phone that does not know of it yet.
  await open('LedraScreen')
  await press('Enquire')
  await waitFor(() => expect(route()).toBe('MyWalletScreen'))
})

test('whoever has no company finds one by its name', async () => {
  await start('newcomer')
  await open('LedraScreen')
  await type('Contact Person', 'Priya Raman')
  await type('Contact Number', '81230006')
  await press(/^\W*Company/)
  await type('Search', 'amber')
  await press('Amber Quay Maritime Co., Ltd.')
  const enquire = jest.spyOn(LedraApi, 'getCreditLimit')
  await press('Enquire')
  await waitFor(() =>
    expect(enquire.mock.lastCall?.[0]).toMatchObject({
      companyName: 'Amber Quay Maritime Co., Ltd.',
      contactCountryId: expect.stringMatching(/^\d+$/),
    }),
  )
  enquire.mockRestore()
})

test('what is typed after a session has expired stays at the next sign-in', async () => {
  await start('newcomer')
  await act(async () => {
    hideUserData()
    currentUser.signOut()
  })
  await open('LedraScreen')
  await type('Contact Person', 'Priya Raman')
  await act(() => signInAs('newcomer'))
  expect(await screen.findByDisplayValue('Priya Raman')).toBeTruthy()
})

test('a company that was only named at registration gets no credit, and its user is told what to do', async () => {
  Object.assign(userNamed('newcomer'), { companyName: 'Skerry Lines' })
  await start('newcomer')
  await open('LedraScreen')
  await screen.findByText('Skerry Lines')
  await type('Contact Person', 'Priya Raman')
  await type('Contact Number', '81230006')
  await press('Enquire')
  await screen.findByText('Please register your company or join one first.')
  expect(screen.getByText('Join a Company')).toBeVisible()
})

test('a company that has applied can go on, also when the phone has forgotten how far it was', async () => {
  await start('both')
  await open('LedraScreen')
  await press('Enquire')
  await press('Credit Application')
  for (const step of ['Upload Documents', 'Activate Now', 'Re-assess']) await screen.findByText(step)
  expect(screen.queryByText('Your documents are being reviewed')).toBeNull()
  // The wallet has read the account anew.
  await waitFor(() => expect(LedraStore.account.status).toBe('idle'))
  const { data } = LedraStore.account
  const record = jest.spyOn(FinanceApi, 'getMyCredit')
  // The papers have arrived, however slow the line is.
  record.mockReturnValueOnce(new Promise(() => {}))
  await act(LedraStore.addDocumentAndActiveCredit)
  await act(async () => NavigationService.popToTop())
  await act(async () => LedraStore.forget())
  await open('MyWalletScreen')
  await screen.findByText('Your documents are being reviewed')
  await press('Re-assess')
  await press('Cancel')
  await screen.findByText('Activate Now')
  await press('Re-assess')
  await press('Re-assess')
  // Then it begins anew.
  await screen.findByText('Instant Credit Limit Enquiry')
  record.mockResolvedValueOnce({ errorCode: 0, data })
  await act(LedraStore.refresh)
  expect(LedraStore.isInReview).toBe(false)
  record.mockRestore()
})

const { getCreditLimit } = LedraApi

/** As some servers may tell it. */
async function withApplication(contact: object) {
  const { data, ...answer } = await getCreditLimit(contact)
  const { creditRecordQueryId: companyApplyCreditQueryId } =
    (await readingOnly(FinanceApi.getMyCredit)).data ?? {}
  return { ...answer, data: { ...data, companyApplyCreditQueryId } }
}

test.each([
  ['the answer', withApplication],
  ['only the company record', getCreditLimit],
])('the figures alone begin an application too, which %s names', async (_, answering) => {
  await start('both')
  await open('CreditAdditionalInfoScreen')
  const enquire = jest.spyOn(LedraApi, 'getCreditLimit').mockImplementation(answering)
  LedraStore.form.onFigureChange('currentAsset', '500000')
  await act(LedraStore.getCreditLimitByAdditionalInfo)
  expect(enquire).toHaveBeenCalledTimes(1)
  enquire.mockRestore()
  expect([route(), LedraStore.creditLimit]).toEqual(['CreditActiveContactScreen', 50_000])
})

test('figures go out also where no record names the application', async () => {
  await start('both')
  await open('CreditAdditionalInfoScreen')
  const record = jest.spyOn(FinanceApi, 'getMyCredit')
  record.mockResolvedValue({ errorCode: 0, data: { status: 'NotOpen' } })
  const better = { errorCode: 0, data: { creditLimit: 50_000 } }
  jest.spyOn(LedraApi, 'getCreditLimitByAdditionalInfo').mockResolvedValueOnce(better)
  await act(LedraStore.getCreditLimitByAdditionalInfo)
  expect([route(), LedraStore.creditLimit]).toEqual(['CreditActiveContactScreen', 50_000])
  record.mockRestore()
})

test('a better limit is shown also where the wallet lay between', async () => {
  await start('supplier')
  await act(LedraStore.routeCredit)
  await press('Credit Application')
  await press('Additional Information')
  await open('CreditAdditionalInfoScreen')
  await type('Current Assets (USD)', '500000')
  await act(LedraStore.getCreditLimitByAdditionalInfo)
  await screen.findByText('50,000 USD')
})

test('figures that are answered without a limit leave the one from before', async () => {
  await start('both')
  await open('LedraScreen')
  await press('Enquire')
  await screen.findByText('Your indicative credit limit is')
  jest.spyOn(LedraApi, 'getCreditLimitByAdditionalInfo').mockResolvedValueOnce({ errorCode: 0 })
  await act(LedraStore.getCreditLimitByAdditionalInfo)
  expect(LedraStore.creditLimit).toBe(20_000)
})

test('an application stays while the record of the company does not name it, until it is dropped', async () => {
  await start('both')
  await open('LedraScreen')
  await press('Enquire')
  await screen.findByText('Your indicative credit limit is')
  const record = jest.spyOn(FinanceApi, 'getMyCredit')
  record.mockResolvedValue({ errorCode: 0, data: { status: 'NotOpen' } })
  await open('MyWalletScreen')
  for (const step of ['Upload Documents', 'Activate Now']) await screen.findByText(step)
  expect(LedraStore.creditLimit).toBe(20_000)
  await press('Re-assess')
  await press('Re-assess')
  await screen.findByText('Instant Credit Limit Enquiry')
  record.mockRestore()
})

test('who may have an account is not asked to apply when it cannot be loaded', async () => {
  await start('buyer')
  makeTrouble(paths.getMyCredit, { status: 500, times: 1 })
  await open('MyWalletScreen')
  await press('OK')
  await press('Refresh')
  await screen.findByText('Unpaid Bills')
})

test('nor is who has applied, when the wallet is opened again', async () => {
  await start('supplier')
  await open('MyWalletScreen')
  await screen.findByText('Activate Now')
  await press('Back')
  makeTrouble(paths.getMyCredit, { status: 500, times: 1 })
  await open('MyWalletScreen')
  await press('OK')
  expect(screen.queryByText('Instant Credit Limit Enquiry')).toBeNull()
  await press('Refresh')
  await screen.findByText('Activate Now')
})

test('an account stays on its page while it renews itself', async () => {
  await start('buyer')
  await open('MyWalletScreen')
  await screen.findByText('Unpaid Bills')
  makeTrouble(paths.getMyCredit, { delay: 200, times: 1 })
  const renewal = quietly(LedraStore.getCreditData)
  await act(async () => {})
  expect(screen.getByText('Unpaid Bills')).toBeTruthy()
  await act(() => renewal)
})

test('a company whose account cannot be loaded is offered no credit', async () => {
  await signInAs('buyer')
  LedraStore.forget()
  makeTrouble(paths.getMyCredit, { status: 500, times: 1 })
  await renderScreens({ Me: CreditCard as ComponentType<never> })
  await screen.findByText('Credit Balance (USD)')
  await waitFor(() => expect(LedraStore.account.isError).toBe(true))
  expect(screen.getByText('--')).toBeTruthy()
  expect(screen.queryByText('Activate Now')).toBeNull()
  // Nobody has asked for it. It comes with the network.
  expect(SingleAlert.timer).toBeUndefined()
  await act(async () => AppStatusStore.setServerReachable(false))
  await act(async () => AppStatusStore.setServerReachable(true))
  await waitFor(() => expect(screen.queryByText('--')).toBeNull())
})

test('the next user of the phone gets nothing of the last one', async () => {
  await start('buyer')
  makeTrouble(paths.getMyCredit, { delay: 800 })
  const loading = LedraStore.getCreditData()
  await act(UserStore.logout)
  await signInAs('both')
  await loading
  expect([LedraStore.creditData, LedraStore.hasCreditAccount]).toEqual([{}, false])
})

test('the next user whose account cannot be loaded is not led by what the last one had', async () => {
  await signInAs('supplier')
  await act(LedraStore.getCreditData)
  await act(UserStore.logout)
  await start('buyer')
  makeTrouble(paths.getMyCredit, { status: 500, times: 1 })
  await act(LedraStore.routeCredit)
  expect(route()).toBe('MyWalletScreen')
})

test.each([
  ['', /^Email/],
  ['anna@', /valid email/],
])('whose e-mail is "%s" is asked for one before the account is opened', async (email, says) => {
  await start('supplier')
  await act(LedraStore.getCreditData)
  await act(async () => LedraStore.form.contact.onContactEmailChange(email))
  await act(LedraStore.activeLedra)
  expect([route(), Toast.text]).toEqual(['CreditBasicInfoScreen', expect.stringMatching(says)])
  await type('Email', 'anna@amber.example')
  await act(LedraStore.activeLedra)
  expect(route()).toBe('SendingEmailSuccessScreen')
})

test('the e-mail that opens the account goes out once, also when its answer was lost', async () => {
  await start('supplier')
  await act(LedraStore.getCreditData)
  await open('LedraScreen')
  await act(async () => LedraStore.form.autofillCompanyInfo())
  const print = jest.spyOn(outbox, 'print')
  makeTrouble(paths.companyEmailSend, { lost: true, times: 1 })
  await act(LedraStore.activeLedra)
  expect(route()).toBe('LedraScreen')
  await act(LedraStore.activeLedra)
  expect([route(), print.mock.calls.length]).toEqual(['SendingEmailSuccessScreen', 1])
})

test('figures and papers outlive the application until they are sent', async () => {
  const end = async () => {
    await restart({ CreditAdditionalInfoScreen })
    // Its memory is gone, and its session over.
    await act(async () => {
      currentUser.signOut()
      enquiry.startAnew()
    })
    await act(() => signInAs('supplier'))
    // A wallet that was only looked at has closed.
    await act(async () => LedraStore.clearEditData())
    await act(LedraStore.getCreditData)
    const { figures, getDocuments } = LedraStore.form
    return [figures.currentAsset, getDocuments().map(({ documentName }) => documentName)]
  }
  await start('supplier')
  await act(LedraStore.routeCredit)
  await open('CreditAdditionalInfoScreen')
  await type('Current Assets (USD)', '500000')
  const { certificateDocumentObservable: papers } = LedraStore.form
  await act(async () =>
    papers.follow([{ name: 'certificate.pdf', type: 'application/pdf', uri: '1', remoteUri: '1' }]),
  )
  // These bring neither.
  await act(LedraStore.getCreditLimit)
  await act(LedraStore.activeLedra)
  expect(await end()).toEqual(['500000', ['certificate.pdf']])
  await act(LedraStore.addDocumentAndActiveCredit)
  expect(await end()).toEqual(['', []])
})

describe('figures wait over a session that has ended while they were sent', () => {
  beforeEach(async () => {
    await start('both')
    await open('MyWalletScreen')
    await open('CreditAdditionalInfoScreen')
    await type('Current Assets (USD)', '500000')
    makeTrouble(paths.companyCreditLimit, { status: 401, times: 1 })
    await act(async () => void LedraStore.getCreditLimitByAdditionalInfo())
    await waitFor(() => expect(route()).toBe('login'))
  })

  test('for whoever typed them, and go out then', async () => {
    await act(() => signInAs('both'))
    await act(async () => NavigationService.goBack())
    await waitFor(() => expect(route()).toBe('CreditActiveContactScreen'))
    expect(LedraStore.creditLimit).toBe(50_000)
  })

  test('and another user neither sees nor sends them', async () => {
    await act(() => signInAs('buyer'))
    await act(async () => NavigationService.goBack())
    await waitFor(() => expect(route()).toBe('Home'))
    expect([LedraStore.form.figures.currentAsset, LedraStore.state]).toEqual(['', undefined])
  })
})

test('a late answer opens nothing over what the user has gone on to', async () => {
  await signInAs('buyer')
  await act(LedraStore.getCreditData)
  await start('supplier')
  makeTrouble(paths.getMyCredit, { delay: 300, times: 1 })
  // Neither press goes by what was known of the last user.
  await act(() => Promise.all([LedraStore.routeCredit(), LedraStore.routeCredit()]))
  expect(route()).toBe('CreditActiveContactScreen')

  makeTrouble(paths.getMyCredit, { delay: 300, times: 1 })
  const late = LedraStore.routeCredit()
  await open('BunkerPaymentSelectScreen')
  await act(() => late)
  expect(route()).toBe('BunkerPaymentSelectScreen')
})
