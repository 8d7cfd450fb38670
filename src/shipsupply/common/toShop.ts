import { NavigationService } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray } from '@/core/status/tabs'

/** Back to the shop where it is open, and else to a new one, below which everything stays. */
export const toShop = (selectedTab: string = ShipSupplyTabArray.homeTabSupply) =>
  NavigationService.navigate('ShipSupplyNavigator', { selectedTab })
