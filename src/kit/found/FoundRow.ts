/** A hit of the search. Its fields are those of its module, and none of them is sure to be there. */
export interface FoundRow {
  /** Of `SearchTypes`. */
  module: string
  /** The kind within the module. */
  tag?: string
  dataId?: string
  name?: string
  nameZh?: string
  /** The category. */
  tagName?: string
  tagNameZh?: string
  /** "2": the category is the headline. */
  remarks?: string
  imageUrl?: string
  companyName?: string

  // Vessels and ports.
  imo?: string
  mmsi?: string
  eta?: string
  vesselType?: string
  countryCode?: string
  lon?: number
  lat?: number

  // Chartering: loading and discharging port, or the open one.
  /** "VC" for a voyage, anything else for a time charter. */
  charterType?: string
  portName1?: string
  portNameZh1?: string
  portName2?: string
  portNameZh2?: string
  laycanFrom?: string
  laycanTo?: string

  // Prices.
  currency?: string
  price?: number
  priceType?: string
  uom?: string
  /** Of a vessel for sale, as text. */
  priceDisplay?: string
  snpLabel?: Label[]
  snpLabelZh?: Label[]
  isByHRB?: number

  // Products.
  priceMax?: number
  msrp?: number
  productTag?: string
  fixedTag?: string
  sellingPoints?: string
  sellingPointsZh?: string
  /** As the shop has it. */
  promotion?: object
  soldTimes?: number
  viewedTimes?: number
  storeName?: string
  /** Whose product it is. */
  storeId?: string
  /** Of bunker prices, and of news. */
  createDate?: string

  /** Of a marine service, and the one of its items that was found. */
  serviceCode?: string
  dataId2?: string
  /** For which purpose a vessel calls, where it is an agent's service. */
  category?: string
  /** Of news. */
  content?: string
  /** Where a tool is: a web address or a route. */
  urlApp?: string

  /** Set by the search: a heading stands above, and a wide gap below. */
  startsRun?: boolean
  endsRun?: boolean
}

export interface Label {
  display: string
  textColor: string
  backColor: string
}
