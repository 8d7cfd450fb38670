import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'

const icons = images.homeEntryPoint

/** The eight lines of business, in the order in which the home and the service tab offer them. */
export const businesses = [
  { title: 'HM_chartering', icon: blue(icons[0]), router: 'CharteringNavigator' },
  { title: 'HM_ship_supply', icon: blue(icons[1]), router: 'ShipSupplyNavigator' },
  { title: 'HM_marine_services', icon: blue(icons[6]), router: 'MarineServiceNavigator' },
  { title: 'HM_ship_sales', icon: blue(icons[5]), router: 'SNPNavigator' },
  { title: 'HM_crewing', icon: blue(icons[4]), router: 'CrewingNavigator' },
  { title: 'HM_port_agency', icon: blue(icons[3]), router: 'PortAgencyNavigator' },
  { title: 'HM_bunkering', icon: blue(icons[2]), router: 'BunkerNavigator' },
  { title: 'HM_insurance', icon: blue(icons[7]), router: 'InsuranceHome' },
]
