import NetInfo from '@react-native-community/netinfo'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as Updates from 'expo-updates'
import { AppState } from 'react-native'
import { AlertConfirmStatus } from '@/common/access'
import { OverlayHost } from '@/components/overlay/overlays'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import * as deployment from '@/core/settings/deployment'
import { checkHotUpdate, hotUpdate } from '@/core/updates/HotUpdate'
import { sendThing } from '@/core/user/sends'
import { noteEntered } from '@/core/user/useWritten'
import * as system from '@/platform/system'
import { DownloadProgressView } from './DownloadProgressView'
import { HotUpdateDialog } from './UpdateDialog'

// The update server, and the phone's part that fetches from it.
jest.mock('expo-updates', () => ({
  manifest: {},
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
  addUpdatesStateChangeListener: jest.fn(() => ({ remove() {} })),
}))

const server = jest.mocked(Updates)
const update = {
  appVersion: '1.2.0',
  label: 'v7',
  description: 'Faster lists\n---\n列表更快',
  packageSize: 5_242_880,
  isMandatory: false,
}
const dismissed = jest.fn()
const publish = (changes = {}) =>
  server.checkForUpdateAsync.mockResolvedValue({
    manifest: { extra: { package: { ...update, ...changes } } },
  } as never)
const connect = (type: string) =>
  jest
    .mocked(NetInfo.fetch)
    .mockResolvedValue({ type, isConnected: true, isInternetReachable: true } as never)

let comeBack = async () => {}

beforeEach(async () => {
  jest.clearAllMocks()
  AlertConfirmStatus.setPolicy(true)
  jest.replaceProperty(deployment, 'USE_UPDATE', true)
  jest.replaceProperty(system, 'isIOS', false)
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    comeBack = () => act(async () => listener('active'))
    return { remove() {} } as never
  })
  jest.spyOn(console, 'log').mockImplementation()
  connect('wifi')
  Object.assign(hotUpdate, { found: undefined, isInstalling: false, isInstalled: false, isDialogOpen: false })
  await render(
    <OverlayHost>
      <HotUpdateDialog dismisCallBack={dismissed} />
      <DownloadProgressView />
    </OverlayHost>,
  )
})

async function askUser(changes = {}) {
  publish(changes)
  await act(checkHotUpdate)
  await act(async () => hotUpdate.openDialog())
}

test('Android installs nothing before the user agrees', async () => {
  await askUser()
  expect(screen.getByText('New Version Available 1.2.0.7')).toBeTruthy()
  expect(screen.getByText('Faster lists')).toBeTruthy()
  expect(server.fetchUpdateAsync).not.toHaveBeenCalled()

  server.fetchUpdateAsync.mockResolvedValue({ isNew: true } as never)
  await fireEvent.press(screen.getByText('UPDATE (5.00 MB)'))
  expect(server.reloadAsync).toHaveBeenCalledTimes(1)
  expect(dismissed).toHaveBeenCalledTimes(1)
})

test('no update starts the application anew while something is written or sent', async () => {
  jest.replaceProperty(system, 'isIOS', true)
  publish()
  server.fetchUpdateAsync.mockResolvedValue({ isNew: true } as never)
  noteEntered('a search that was left')
  const open = jest.spyOn(NavigationService, 'getRouteKeys').mockReturnValue(['a form'])
  noteEntered('a form')
  await act(checkHotUpdate)
  open.mockReturnValue([])
  await sendThing('a step', async () => {
    await act(hotUpdate.sync)
    return { errorCode: 0 }
  })
  expect(server.fetchUpdateAsync).toHaveBeenCalledTimes(2)
  expect(server.reloadAsync).not.toHaveBeenCalled()

  await act(hotUpdate.sync)
  expect(server.reloadAsync).toHaveBeenCalledTimes(1)
})

test.each([
  ['zh', update.description, '列表更快'],
  ['zh', 'One text for all', 'One text for all'],
])('in %s the description %p reads %p', async (language, description, message) => {
  await act(async () => setLanguage(language))
  await askUser({ description })
  expect(screen.getByText(message)).toBeTruthy()
  await act(async () => setLanguage('en'))
})

test('a mandatory update cannot be skipped', async () => {
  await askUser({ isMandatory: true })
  expect(screen.queryByText('SKIP')).toBeNull()
  await fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
  expect(dismissed).not.toHaveBeenCalled()
})

test.each([
  ['over mobile data', () => connect('cellular')],
  ['when updates are off', () => jest.replaceProperty(deployment, 'USE_UPDATE', false)],
])('%s the server is not asked', async (_, change) => {
  change()
  expect(await checkHotUpdate()).toBeUndefined()
  expect(server.checkForUpdateAsync).not.toHaveBeenCalled()
})

test('a server that fails leaves the application as it is', async () => {
  server.checkForUpdateAsync.mockRejectedValue(new Error('unsigned'))
  expect(await checkHotUpdate()).toBeUndefined()
})

test('a failed download is tried again on each return, one at a time', async () => {
  jest.replaceProperty(system, 'isIOS', true)
  publish()
  server.fetchUpdateAsync.mockRejectedValueOnce(new Error('cut'))
  await act(checkHotUpdate)

  server.fetchUpdateAsync.mockReturnValue(new Promise(() => {}))
  connect('cellular')
  await comeBack()
  expect(server.fetchUpdateAsync).toHaveBeenCalledTimes(1)
  connect('wifi')
  await comeBack()
  await comeBack()
  expect(server.fetchUpdateAsync).toHaveBeenCalledTimes(2)

  const report = server.addUpdatesStateChangeListener.mock.lastCall?.[0]
  await act(async () => report?.({ context: { downloadProgress: 0.254 } } as never))
  expect(screen.getByText('25%')).toBeTruthy()
})
