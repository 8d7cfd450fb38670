/** A home entry's click codes: after scrolling the home page, and without. */
type Codes = readonly [scrolled: string, notScrolled: string]

interface Entry {
  codes?: Codes
  /** For the "more" link of the same entry. */
  more?: Codes
}

const banner: Codes = ['B1：Banner', 'B01：Banner']
const chartering: Entry = {
  codes: ['B2：chartering', 'B02：chartering'],
  more: ['B15：chartering2 more', 'B015：chartering2 more'],
}
const marineService: Entry = { codes: ['B4：MS', 'B04：MS'], more: ['B12：MS more', 'B012：MS more'] }
const shipSales: Entry = { codes: ['B5：SNP', 'B05：SNP'], more: ['B11：SNP more', 'B011：SNP more'] }

const entries: Record<string, Entry> = {
  FindCargoAndVessel: { more: ['B10：chartering1 more', 'B010：chartering1 more'] },
  CharteringNavigator: chartering,
  FindCargo: chartering,
  VESSEL_PORT_SEARCH: chartering,
  FindVessel: chartering,
  FindCargoDetail: chartering,
  FindVesselDetail: chartering,
  ShipSupplyNavigator: { codes: ['B3：supply', 'B03：supply'] },
  // The doubled colon is what the reports' readers know.
  ShipSupplyProductDetailScreen: { codes: ['B16：supply SPU', 'B016：：supply SPU'] },
  MarineServiceNavigator: marineService,
  HeliServiceSupportForm: marineService,
  TankCleaningSupport: marineService,
  SNPNavigator: shipSales,
  SNPVessselDetailScreenNew: shipSales,
  CrewingNavigator: { codes: ['B6：crewing', 'B06：crewing'] },
  PortAgencyNavigator: { codes: ['B7：PA', 'B07：PA'], more: ['B14：PA more', 'B014：PA more'] },
  BunkerNavigator: {
    codes: ['B8：Bunkering', 'B08：Bunkering'],
    more: ['B13：Bunkering more', 'B013：Bunkering more'],
  },
  InsuranceHome: { codes: ['B9：Insurance', 'B09：Insurance'] },
}

interface HomeVisit {
  scrollCount: number
  isClickMore: boolean
  isClickBanner: boolean
}

export function homeClickCode(routeName: string, { scrollCount, isClickMore, isClickBanner }: HomeVisit) {
  const entry = entries[routeName]
  const codes = isClickBanner ? banner : (isClickMore && entry?.more) || entry?.codes
  return codes?.[scrollCount > 0 ? 0 : 1] ?? ''
}

export const bunkerEnquirySteps = {
  F1: 'F1：Bunker首页进入',
  F2: 'F2：Bunker price点击进入',
  B1: 'B1：点击send下单',
  B2: 'B2：返回首页',
  B3: 'B3；增加油品下单',
  B4: 'B4：增加油品返回',
  B5: 'B5：删除油品返回',
  B6: 'B6：删除油品下单',
}
