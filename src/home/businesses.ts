import { images } from '@/components/look/images'

/** The eight lines of business, in the order in which the home and the service tab offer them. */
export const businesses = [
  { title: 'HM_chartering', icon: images.icon.ic_chartering, router: 'CharteringNavigator' },
  { title: 'HM_ship_supply', icon: images.icon.cart, router: 'ShipSupplyNavigator' },
  { title: 'HM_bunkering', icon: images.icon.ic_oil, router: 'BunkerNavigator' },
  { title: 'HM_marine_services', icon: images.icon.anchor, router: 'MarineServiceNavigator' },
  { title: 'HM_port_agency', icon: images.icon.port, router: 'PortAgencyNavigator' },
  { title: 'HM_crewing', icon: images.icon.crewing, router: 'CrewingNavigator' },
  { title: 'HM_ship_sales', icon: images.icon.ic_shipsales, router: 'SNPNavigator' },
  { title: 'HM_insurance', icon: images.icon.verify, router: 'InsuranceHome' },
]
