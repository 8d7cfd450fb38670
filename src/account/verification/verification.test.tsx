import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { VERIFICATION_URL } from '@/core/settings/ApiEndpoints'
import * as deployment from '@/core/settings/deployment'
import { UserStore } from '../UserStore'
import { MachineVerificationWebScreen } from './MachineVerificationWebScreen'

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="web view" {...props} />
  },
}))

const view = () => screen.getByTestId('web view', { includeHiddenElements: true })

/** On a host of its own, where nothing else is a page of the operator. */
beforeAll(() => {
  jest.replaceProperty(deployment, 'VERIFICATION_URL', 'https://check.example/pages/')
  jest
    .spyOn(deployment, 'isPageOfOperator')
    .mockImplementation((address) => address?.startsWith('https://check.example/pages/') ?? false)
})

test('only a result from the operator’s own page counts', async () => {
  const onVerifyComplete = jest.fn()
  await render(<MachineVerificationWebScreen formStore={UserStore} onVerifyComplete={onVerifyComplete} />)
  const passed = { sessionId: '1', sig: 'right' }
  // Android tells only the host.
  const post = (data: string, url = 'https://check.example') =>
    fireEvent(view(), 'message', { nativeEvent: { data, url } })
  for (const data of ['', 'loaded', '[]', '{"sessionId":""}']) await post(data)
  await post(JSON.stringify(passed), 'https://elsewhere.example/')
  expect(UserStore.machineVerificationData).toBeUndefined()
  await post(JSON.stringify(passed))
  expect(UserStore.machineVerificationData).toEqual(passed)
  expect(onVerifyComplete).toHaveBeenCalledTimes(1)
})

test('the page follows mode and language, and the one below takes over again when a check closes', async () => {
  setLanguage('zh')
  await render(<MachineVerificationWebScreen formStore={UserStore} />)
  await act(async () => UserStore.setMachineVerification('slide'))
  expect(view().props.source.uri).toBe(`${VERIFICATION_URL}ic.html?lang=zh`)
  const below = UserStore.reloadMachineVerificationCallBack

  const above = await render(<MachineVerificationWebScreen formStore={UserStore} />)
  expect(UserStore.reloadMachineVerificationCallBack).not.toBe(below)
  await above.unmount()
  expect(UserStore.reloadMachineVerificationCallBack).toBe(below)
  await act(async () => setLanguage('en'))
})
