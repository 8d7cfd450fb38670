/** Where a service is wanted. */
export interface ServicePort {
  portId: string
  /** In English, as it goes out. */
  portName: string
  /** In the language of the user. */
  display?: string
  portCode?: string
  countryId?: string
  countryCode?: string
}

/** What a category of the catalogue consists of; some have groups of their own. */
export interface CategoryService {
  id: string
  name: string
  appIcon?: string
  /** 1 while it has something to order. */
  hasSpu?: number
  children?: CategoryService[]
}

export interface ServiceCategory {
  id: string
  name: string
  serviceName?: string
  children?: CategoryService[]
}

/** A service as lists show it. */
export interface ServiceSummary {
  id: string
  serviceName: string
  serviceCode: string
  photos?: { fileUrl: string }[]
  /** Some lists have these in place of `photos`. */
  servicePicUrls?: string[]
  price?: number
  currency?: string
  /** "vessel", "hour": what the price is for. */
  uom?: string
  /** Only 0 means that it has a price; everything else is asked for. */
  isRfq?: number
}

export interface SpecItem {
  id: string
  fieldValue: string
  price?: number
  currency?: string
}

/** One thing to choose about a service: the length of the vessel, the extras. */
export interface SpecCategory {
  id: string
  serviceType: string
  /** "DROP" services are ordered at once, and are not for the cart. */
  selectType?: 'DROP' | 'RADIO'
  /** 1: extras, of which any number may be chosen. Of all others it is one. */
  includeAdditional?: number
  /** 0: extras that are ordered by the piece. */
  isRetail?: number
  isMandatory?: number
  fields: SpecItem[]
}

/** What a price depends on. */
export interface PricedService {
  price?: number
  /** "Multiplication": `price`, unless the items chosen together have one of their own. Otherwise each item has its price. */
  priceMode?: string
  portfolio?: { combination?: string[]; price: number }[]
  specifications?: SpecCategory[]
}

/** A service at one port. */
export interface ServiceDetails extends PricedService {
  id: string
  serviceName: string
  serviceCode: string
  serviceSign?: string
  servicePicUrls?: string[]
  currency?: string
  uom?: string
  isRfq?: number
  /** Where its description is. */
  serviceDesc?: string
}

/** What is chosen in one category. */
export interface ChosenSpec {
  specId: string
  quantity: number
  includeAdditional?: number
  isMandatory?: number
  isRetail?: number
  fields: { fieldId: string; quantity: number }[]
}

/** One service as it is asked for or ordered: by ids alone. */
export interface ChosenService {
  serviceId: string
  serviceCode?: string
  serviceSign?: string
  priceMode?: string
  quantity?: number
  specs?: ChosenSpec[]
}

/** An item that is chosen, in words. */
export interface ChosenItem {
  specId: string
  specName: string
  price?: number
  /** Extras by the piece: how many. */
  quantity?: number
}

/** The same with all that a reader wants to see. */
export interface ServiceLine extends ChosenService {
  serviceName: string
  servicePicUrls?: string[]
  currency?: string
  uom?: string
  specArr?: ChosenItem[]
  totalPrice?: number
}

/** What the request form begins with. */
export interface ServicesParams {
  /** It asks for prices. Otherwise it orders at those of the catalogue. */
  isRfq: boolean
  port: ServicePort
  services: ServiceLine[]
  totalPrice: number
}

/** A line of the cart is told from others of the same service by what is chosen. */
export interface CartLine extends ServiceLine {
  /** Of the service. */
  id: string
  priceKey: string
  quantity: number
  /** With extras by the piece: the service itself is ordered once. */
  isOnce?: boolean
}
