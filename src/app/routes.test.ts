import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { routes } from './routes'

/** Routes that are already led to, and that a business still has to bring. Take a name out when it is there. */
const awaited = [
  'AfterCreation',
  'BunkerNavigator',
  'BunkerPortSelectList',
  'CargoOperation',
  'CharteringNavigator',
  'CrewingNavigator',
  'EnquiryManagementScreen',
  'FuelRankAlter',
  'InsuranceHome',
  'MakeOfferScreen',
  'MarineServiceNavigator',
  'PaymentMethodView',
  'PortAgencyNavigator',
  'RFQDetailsScreen',
  'SNPNavigator',
  'ShipSupplyNavigator',
  'StandardAndLogisticTermsScreen',
  'SupplierSearching',
  'SupplierSelecting',
  'SupplySubmitRFQScreen',
  'VesselPortSearch',
]

const NAVIGATION =
  /(?:navigate|push|navigation\.replace|navigateSingle|pushRoutesFromTop|isInRouteStack(?:Top)?)\(\s*(?:\{\s*routeName:\s*|\[)?'(\w+)'|(?:router|routeName|btnRoute|naviName):\s*'(\w+)'/g

function routesIn(folder: string): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) return routesIn(path)
    if (!/\.tsx?$/.test(entry.name) || /test|gallery/.test(entry.name)) return []
    return [...readFileSync(path, 'utf8').matchAll(NAVIGATION)].map((found) => found[1] ?? found[2] ?? '')
  })
}

test('every route that is led to exists or is awaited', () => {
  const led = new Set(routesIn(join(__dirname, '..')))
  const missing = [...led].filter((name) => !(name in routes)).sort()
  expect(missing).toEqual([...awaited].sort())
})
