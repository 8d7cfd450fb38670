import { NavigationService } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray } from '@/core/status/tabs'

/** What the user has asked for, under its tab of the shop. */
export const openRequests = () =>
  NavigationService.pushRoutesFromTop([
    { routeName: 'ShipSupplyNavigator', params: { selectedTab: ShipSupplyTabArray.RFQTabSupply } },
  ])
