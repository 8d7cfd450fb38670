import { services } from '@services/app'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { renderScreens } from '../../../tests/renderScreens'
import { press, route } from '../../../tests/steps'
import MarketTicker from './MarketTicker'

test('the newest on the market is told in the language of the user, and a press opens it', async () => {
  makeTrouble('chartering/cargoes', { status: 500, times: 1 })
  await renderScreens({ Home: MarketTicker, FindCargoDetail: undefined, FindVesselDetail: undefined })
  await waitFor(() => expect(screen.queryByText('More')).toBeNull())
  clearTrouble()
  await act(async () => AppStatusStore.setServerReachable(false))
  await act(async () => AppStatusStore.setServerReachable(true))
  await screen.findAllByText(/^[\d,]+ DWT \w.* vessel opening \w.*, \d\d \w{3} \d{4}$/)
  await act(async () => setLanguage('zh'))
  expect((await screen.findAllByText(/^需从.+装载/)).length).toBeGreaterThan(0)
  await act(async () => setLanguage('en'))
  await press(/vessel opening/)
  await waitFor(() => expect(route()).toBe('FindVesselDetail'))
})

test('a line opens the listing by its whole id, under whichever name its row comes', async () => {
  const row = { id: '1871000000000000000', dataIdStr: '1871000000000000003', openDate: '2099-01-01' }
  jest
    .spyOn(services, 'request')
    .mockImplementation(() => Response.json({ errorCode: 0, data: { companyList: [row] } }))
  await renderScreens({ Home: MarketTicker, FindVesselDetail: undefined })
  await press(/vessel opening/)
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'FindVesselDetail',
    params: { id: row.dataIdStr },
  })
  jest.restoreAllMocks()
})
