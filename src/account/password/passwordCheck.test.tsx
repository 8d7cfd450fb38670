import { resetRecords } from '@services/records/lists'
import { SAMPLE_PASSWORD } from '@services/records/users'
import { act, screen, waitFor } from '@testing-library/react-native'
import { URLRouter } from '@/core/navigation/URLRouter'
import { appDomainPrefix } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { EditType } from '../constants'
import ChangeEmailScreen from '../email/ChangeEmailScreen'
import '../routes'
import { UserStore } from '../UserStore'
import AccountVerificationScreen from './AccountVerificationScreen'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

beforeEach(async () => {
  resetRecords()
  startSignOn()
  await UserStore.logout()
  await renderScreens({
    Home: undefined,
    login: undefined,
    SetNewPasswordScreen: undefined,
    MyProfileScreen: undefined,
    AccountVerificationScreen,
    ChangeEmailScreen,
  })
  await signInAs('buyer')
})

test.each(['ChangeEmailScreen', 'SetNewPasswordScreen', 'login'])('no link opens %s', async (name) => {
  await act(async () => URLRouter.routeWithURL(appDomainPrefix + name))
  expect([route(), UserStore.isLogin]).toEqual(['Home', true])
})

test('the address changes only after the password', async () => {
  await open('ChangeEmailScreen')
  await waitFor(() => expect(route()).toBe('AccountVerificationScreen'))
  await type('Password', SAMPLE_PASSWORD)
  await press('Next')
  await waitFor(() => expect(route()).toBe('ChangeEmailScreen'))
  await type('Email', 'new@harborly.example')

  await UserStore.logout()
  await signInAs('supplier')
  await open('ChangeEmailScreen', { editType: EditType.EDIT_TYPE_EMAIL })
  await waitFor(() => expect(route()).toBe('AccountVerificationScreen'))
})

test('what else needs the password goes on with the right one alone', async () => {
  const onPassed = jest.fn()
  await open('AccountVerificationScreen', { onPassed })
  await type('Password', 'guessed')
  await press('Next')
  await screen.findByText('Incorrect password')
  expect(onPassed).not.toHaveBeenCalled()
  await type('Password', SAMPLE_PASSWORD)
  await press('Next')
  await waitFor(() => expect(onPassed).toHaveBeenCalled())
  expect(route()).toBe('Home')
})
