/*
 * Tests the first page and the navigator around it as rendered screens. One test lets the list of
 * reduced vessels fail and expects the rest of the page to work. The other follows the selected
 * tab through repeated opening and through events.
 */
import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { EventBus } from '@/core/events/Emitter'
import { NEW_BIZ_ROUTER } from '@/core/events/names'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SNPTabArray } from '@/core/status/tabs'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { paths } from '../endpoints'
import ShipSalesHomePage from './ShipSalesHomePage'
import SNPNavigator from './SNPNavigator'

beforeAll(startSignOn)
// Otherwise the status 500 made in the first test would still hold in the next one.
afterEach(clearTrouble)

test('the first page goes without what does not come, and a type leads to its vessels', async () => {
  resetRecords()
  makeTrouble(paths.queryDiscountList, { status: 500 })
  await renderScreens({ Home: ShipSalesHomePage as ComponentType<never>, VesselOnSale: undefined })
  // While the reduced vessels are awaited, their strip comes first and is selected. This tab is
  // selected only once that strip has gone, so the check after it does not run too early.
  await screen.findByRole('tab', { name: 'Just Listed', selected: true })
  expect(screen.queryByRole('tab', { name: 'Price Reduced' })).toBeNull()
  await screen.findByText(/: sold for USD/)
  await press('Gas')
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'VesselOnSale',
    params: { vesselTypes: ['GAS'] },
  })
})

test('a link leads to the vessels that were last looked at, also from another tab', async () => {
  await renderScreens({ Home: undefined, SNPNavigator })
  const viewed = { page: SNPTabArray.favoritesTabSNP, kept: 'viewed' }
  const tab = () => screen.findByRole('tab', { name: 'Recently Viewed' })
  await open('SNPNavigator', viewed)
  expect(await tab()).toBeSelected()
  const [favourites] = screen.getAllByRole('tab', { name: 'Favourites' })
  if (favourites) await fireEvent.press(favourites)
  expect(await tab()).not.toBeSelected()
  // A new object with the same content: the navigator chooses its tab in an effect that depends on
  // params, so equal values in a new object count as a new request.
  await open('SNPNavigator', { ...viewed })
  expect(await tab()).toBeSelected()
  // From its tile, the business opens anew.
  await act(async () => EventBus.publish(NEW_BIZ_ROUTER, 'MarineServiceNavigator'))
  // The event named another route, so the tab stays. Only 'SNPNavigator' leads back to the home
  // tab.
  expect(await tab()).toBeSelected()
  await act(async () => EventBus.publish(NEW_BIZ_ROUTER, 'SNPNavigator'))
  expect(screen.getByRole('tab', { name: 'Home' })).toBeSelected()
})
