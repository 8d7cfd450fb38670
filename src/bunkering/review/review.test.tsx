import { screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route } from '../../../tests/steps'
import BunkerOrderReviewScreen from './BunkerOrderReviewScreen'

const REVIEW = 'BunkerOrderReviewScreen'
const params = { orderInfo: { id: '1', rfqNo: 'BU000014', companyName: 'Tide and Anvil' } }

test.each([
  ['the hub, if that is open', ['MeBuyOrSellOrderScreen', 'SupplierOffersScreen'], 'MeBuyOrSellOrderScreen'],
  ['the orders at the tab that was named', ['SupplierOffersScreen'], 'BunkerNavigator'],
])('the way back from a review leads to %s', async (_, below, to) => {
  await renderScreens({
    Home: undefined,
    MeBuyOrSellOrderScreen: undefined,
    SupplierOffersScreen: undefined,
    BunkerNavigator: undefined,
    [REVIEW]: BunkerOrderReviewScreen as never,
  })
  for (const name of below) await open(name)
  await open(REVIEW, { params, currentTab: 'X' })
  await screen.findByText('Tide and Anvil')
  await press('Back')
  await waitFor(() => expect(route()).toBe(to))
  if (to === 'BunkerNavigator')
    expect(NavigationService.getCurrentRoute()?.params).toEqual({ currentTab: 'X', noRefresh: true })
})
