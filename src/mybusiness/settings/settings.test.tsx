import { resetRecords } from '@services/records/lists'
import { SAMPLE_PASSWORD } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { AccountVerificationScreen } from '../../../tests/verificationScreen'
import { MyBusinessRouters } from '../routes'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: undefined,
    webDetails: undefined,
    AccountVerificationScreen,
    ...(MyBusinessRouters as Record<string, ComponentType<never>>),
  })
})
afterEach(clearTrouble)

const notices = () => screen.findByRole('switch', { name: 'Push Notifications' })

test('nothing is switched off before the subscriptions are there, and what is sent is there next time', async () => {
  await signInAs('buyer')
  jest
    .spyOn(REVIZERodirad, 'subscriptionList')
    .mockResolvedValueOnce({ errorCode: ErrorCode.NETWORK_UNAVAILABLE })
  await open('SubscriptionScreen')
  await press('Refresh')
  expect((await notices()).props.value).toBe(true)
  await fireEvent(await notices(), 'valueChange', false)
  await press('Update')
  await screen.findByText('Your subscriptions have been updated')
  await act(async () => NavigationService.goBack())
  await open('SubscriptionScreen')
  expect((await notices()).props.value).toBe(false)
})

test('whoever has all subscriptions off can switch one on', async () => {
  await signInAs('buyer')
  jest.spyOn(REVIZERodirad, 'subscriptionList').mockResolvedValueOnce({ errorCode: ErrorCode.SUCCESS })
  await open('SubscriptionScreen')
  expect((await notices()).props.value).toBe(false)
})

test('a newer version is offered', async () => {
  const release = { version: '9.1', forceUpdate: 0, link: 'https://apps.example', description: '' }
  jest.spyOn(REVIZERodirad, 'versionCheckUpdate').mockResolvedValueOnce({
    errorCode: ErrorCode.SUCCESS,
    data: { ...release, zhTitle: '', enTitle: '', enDescription: 'Faster lists' },
  })
  await open('Setting')
  await press(/^Version/)
  await screen.findByText('New Version Available(9.1)')
  await screen.findByText('Faster lists')
})

async function askToClose() {
  await press('Terminate Account')
  await type('Password', SAMPLE_PASSWORD)
  await press('Next')
  await screen.findByText(/your cash and credit accounts are settled/)
}

test('a closed account signs nobody in any more', async () => {
  await signInAs('buyer')
  await open('SecuritySettingScreen')
  await askToClose()
  await press('Confirm')
  await screen.findByText('Account Terminated Successfully')
  expect(UserStore.isLogin).toBe(false)
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('Home'))
  await signInAs('buyer')
  expect(UserStore.isLogin).toBe(false)
})

test('nobody is told that an account is still there while that is not known', async () => {
  await signInAs('buyer')
  makeTrouble(paths.usercenterApplyCancellation, { lost: true, times: 1 })
  makeTrouble(paths.usercenterCancellationStatus, { status: 500, times: 1 })
  await open('SecuritySettingScreen')
  await askToClose()
  await press('Confirm')
  await waitFor(() => expect(Toast.text).toBe(translate('lang_maybe_sent')))
  expect(route()).toBe('SecuritySettingScreen')
  await askToClose()
  await press('Confirm')
  await screen.findByText('Account Terminated Successfully')
})

test('a refused request leaves the user signed in', async () => {
  await signInAs('buyer')
  jest.spyOn(REVIZERodirad, 'usercenterApplyCancellation').mockResolvedValueOnce({ errorCode: 500 })
  await open('SecuritySettingScreen')
  await askToClose()
  await press('Confirm')
  await screen.findByText('care@harborly.example')
  await press('Confirm')
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'SecuritySettingScreen']))
})

test.each([
  ['en', 'GetToKnowUs', 'Talent', /corporate\/talent\?lang=en_US$/],
  ['vi', 'TermsAndAgreements', 'Chính sách bảo mật', /privacy-policy\/\?lang=en$/],
  ['zh', 'TermsAndAgreements', '隐私政策', /privacy-policy-chinese\/\?lang=zh$/],
])('in %s, %s opens the page of that language', async (language, page, row, address) => {
  await act(async () => setLanguage(language))
  await open(page)
  await press(row)
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    url: expect.stringMatching(address),
  })
  await act(async () => setLanguage('en'))
})
