import { makeTrouble } from '@services/trouble'
import { act, render, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { NotificationStore } from '@/chat'
import { CountryStore } from '@/components/select/CountryStore'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { ReportApi } from '@/core/reports/ReportApi'
import * as calls from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { KEY_SET_LANGUAGE, KEY_SET_PRIVACY_POLICY } from '@/home'
import { signInAs } from '../../tests/signOn'
import { App } from './App'
import { initApplication } from './startUp'

const serverApi = jest.spyOn(calls, 'serverApi')

test.each([
  ['a guest', undefined, 401],
  ['a user', 'buyer', 403],
] as const)(
  'nothing that %s has not asked for says that it was refused, or ends the session',
  async (_, account, status) => {
    await StorageManager.saveHomeScreenAlertsStatus({
      [KEY_SET_PRIVACY_POLICY]: true,
      [KEY_SET_LANGUAGE]: true,
    })
    initApplication()
    // No chat comes up in between.
    makeTrouble('imbroker', { status })
    if (account) await signInAs(account)
    Toast.clear()
    serverApi.mockClear()
    // The sign-on service still takes the token.
    makeTrouble('u/refresh-token', {})
    makeTrouble('', { status })
    await render(<App />)
    await waitFor(() =>
      expect(serverApi.mock.calls.map(([to]) => to)).toContain(paths.queryLatestLangPackage),
    )
    await act(async () => {
      // What the start has no reason for in a test.
      await Promise.all([
        ReportApi.reportData([]),
        REVIZERodirad.syncPush('phone'),
        CountryStore.loadIds(),
        NotificationStore.getSystemAndPromotionContents(),
        UserStore.getUserInformation(),
      ])
      await Promise.all(serverApi.mock.results.map(({ value }) => value))
    })
    expect([alerts.open, Toast.text, currentUser.isLogin]).toEqual([[], '', Boolean(account)])
  },
)
