import type { ListedRows } from '@/core/api/lists'
import { translate } from '@/i18n/translate'
import type { PageBefore } from '@/rfq'
import type { ListRow } from './ListRow'

/** What the lists of the home screen and of the lines of business are told by, as servers number it. */
export const listTypeConfig = {
  id: {
    SHIP_SUPPLY_PRODUCT: 0,
    SHIP_SUPPLY_SUPPLIER: 1,
    SERVICE_MORE: 2,
    SERVICE_PROVIDER: 3,
    BUNKERING_SELLING: 4,
    BUNKERING_SUPPLIER: 5,
    CHARTERING_CARGO: 6,
    CHARTERING_VESSEL: 7,
    SUPPLIER_LOCAL: 8,
    SUPPLIER_SELLING: 9,
    CREW_CV: 10,
    CREW_COURSE: 11,
    CREW_MANNING: 12,
    CREW_CENTER: 13,
    SHIP: 14,
    NEWS: 15,
    MARINE_IN_SERVICE: 16,
    MARINE_IN_SERVICE_PROVIDER: 17,
    /** A page before the lists of bunkers. */
    BUNKERING_PRICE: 20,
  },
  header: { TITLE_HEADER: 0, SEARCH_HEADER: 1 },
  tabNum: { ZERO: 0, TWO: 2, FOUR: 4, OTHER: 3 },
  /** Whether the tabs stay in place. */
  tabStyle: { FIXED: true, NOT_FIXED: false },
  withListHeader: { YES: true, NO: false },
  multiButton: { ONE: 1, TWO: 2, THERE: 3, OTHER: 4 },
  itemType: {
    CHARTERING_CARGO: 1,
    CHARTERING_VESSEL: 2,
    COMPANY: 3,
    SELLING: 4,
    SHIP: 5,
    CV: 6,
    NEWS: 7,
    COURSE: 8,
  },
} as const

export interface ListTab {
  /** Of the list that it shows. */
  id?: number
  value: string
  /** What it shows in place of a list. */
  page?: PageBefore
}

/** Two fuel oils and a gas oil at one port, above the rows. */
export interface BunkerPrices {
  countryCode?: string
  departurePort?: string
  arrivalPort?: string
  departureDate?: string
  IFOFirst?: string
  priceFirst?: string
  unitFirst?: string
  IFOSecond?: string
  priceSecond?: string
  unitSecond?: string
  MGO?: string
  priceMGO?: string
  unitSGMO?: string
}

/** How a list is to be shown; the server says so with every page, though of some lists it tells the kind of rows alone. */
export interface ListConfig {
  header?: number
  title?: string
  tabs?: ListTab[]
  tabNum?: number
  tabStyle?: boolean
  withListHeader?: boolean
  listHeader?: BunkerPrices
  /** How many buttons stand at the foot, and what they say. */
  multiButton?: number
  multiButtons?: string[]
  itemType: number
}

export interface ListPage extends ListedRows<ListRow> {
  config?: ListConfig
}

/** The combined list of products and suppliers brings its own. */
export function shipSupplierConfigs(): ListConfig[] {
  const { id, header, itemType, multiButton, tabNum, tabStyle, withListHeader } = listTypeConfig
  const common = {
    header: header.SEARCH_HEADER,
    multiButton: multiButton.TWO,
    tabNum: tabNum.TWO,
    tabStyle: tabStyle.FIXED,
    tabs: [
      { id: id.SHIP_SUPPLY_PRODUCT, value: translate('SS_Products') },
      { id: id.SHIP_SUPPLY_SUPPLIER, value: translate('HM_list_suppliers') },
    ],
    withListHeader: withListHeader.NO,
  }
  const request = translate('lang_Send_RFQ')
  return [
    { ...common, itemType: itemType.SELLING, multiButtons: [request] },
    { ...common, itemType: itemType.COMPANY, multiButtons: [translate('MS_send_enquiry'), request] },
  ]
}
