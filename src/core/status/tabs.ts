import { observable } from 'mobx'

const selected = <Tabs extends Record<string, string>>(_tabs: Tabs, first?: Tabs[keyof Tabs]) =>
  observable<{ selectedTab?: string }>({ selectedTab: first })

export const HomeTabArray = {
  homeTab: 'homeTab',
  serviceTab: 'serviceTab',
  notificationTab: 'notificationTab',
  accountTab: 'accountTab',
} as const
export const HomeTabbar = selected(HomeTabArray, 'homeTab')

export const CharteringTabArray = {
  homeTab: 'homeTab',
  foundTab: 'foundTab',
  messageTab: 'messageTab',
  meTab: 'meTab',
} as const
export const CharteringTabbar = selected(CharteringTabArray)
export const ToolsBarSelectedTabbar = selected(CharteringTabArray)

export const MarineServiceTabArray = {
  homeTabMarineService: 'homeTabMarineService',
  enquiryTabMarineService: 'enquiryTabMarineService',
  myOrderMarineService: 'myOrderMarineService',
} as const
export const MarineServiceTabbar = selected(MarineServiceTabArray)

export const ShipSupplyTabArray = {
  homeTabSupply: 'homeTabSupply',
  RFQTabSupply: 'RFQTabSupply',
  myCartTabSupply: 'myCartTabSupply',
  meTabSupply: 'meTabSupply',
} as const
export const ShipSupplyTabbar = selected(ShipSupplyTabArray)
/** The title of each. */
export const titleMap = {
  homeTabSupply: 'lang_home',
  RFQTabSupply: 'lang_RFQ',
  myCartTabSupply: 'SS_my_cart',
  meTabSupply: 'lang_me',
} as const

export const SNPTabArray = {
  homeTabSNP: 'homeTabSNP',
  buyTabSNP: 'buyTabSNP',
  favoritesTabSNP: 'favoritesTabSNP',
} as const
export const SNPTabbar = selected(SNPTabArray)

export const BunkerTabArray = {
  homeTabBunker: 'homeTabBunker',
  buyTabBunker: 'buyTabBunker',
  sellTabBunker: 'sellTabBunker',
} as const
export const BunkerTabbar = selected(BunkerTabArray)

export const CrewingTabArray = {
  homeTabCrewing: 'homeTabCrewing',
  ordersTabCrewing: 'ordersTabCrewing',
  meTabCrewing: 'meTabCrewing',
} as const
export const CrewingTabbar = selected(CrewingTabArray)

export const PortAgencyTabArray = {
  homeTabPortAgency: 'homeTabPortAgency',
  paTabPortAgency: 'paTabPortAgency',
  soTabPortAgency: 'soTabPortAgency',
} as const
export const PortAgencyTabbar = selected(PortAgencyTabArray)

export const MyFleetTabArray = {
  myVesselTab: 'myVesselTab',
  mapViewTab: 'mapViewTab',
  addVessel: 'addVessel',
} as const
export const MyFleetTabbar = selected(MyFleetTabArray)
