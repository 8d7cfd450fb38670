import { translate } from '@/i18n/translate'

/** Actions that need a permission. */
export const FunctionName = {
  CharteringAddCargo: 'Chartering-OpenCargo-AddCargo',
  CharteringAddOffer: 'Chartering-OpenCargo-Offer',
  CharteringInviteOffer: 'Chartering-Invite-Offer',
  CharteringOpenVessel: 'Chartering-OpenVessel-UpdateOpenPosition',
  ShipSupplyAddToCart: 'ShipSupply-Products-AddToCart',
  ShipSupplySendEnquiry: 'ShipSupply-Products-SendEnquiry',
  ShipSupplySendRFQ: 'ShipSupply-Products-SendRFQ',
  BunkeringAddToCart: 'Bunkering Add To Cart',
  BunkeringRequestForQuotation: 'BunkeringRequestForQuotation',
  BunkeringSendEnquiry: 'BunkeringSendEnquiry',
  BunkeringAddToEnquiryList: 'BunkeringAddToEnquiryList',
  PortAgencyAddToCart: 'PortAgencyAddToCart',
  PortAgencyRequestForQuotation: 'PortAgencyRequestForQuotation',
  PortAgencySendEnquiry: 'PortAgencySendEnquiry',
  PortAgencyAddToEnquiryList: 'PortAgencyAddToEnquiryList',
  CrewingTrainingCoursesAddToCart: 'CrewingTrainingCoursesAddToCart',
  CrewingManningAgenciesRequestForQuotation: 'CrewingManningAgenciesRequestForQuotation',
  CrewingManningAgenciesSendEnquiry: 'CrewingManningAgenciesSendEnquiry',
  CrewingManningAgenciesAddToEnquiryList: 'CrewingManningAgenciesAddToEnquiryList',
  ShipsForSaleSendPurchaseEnquiry: 'ShipsForSaleSendPurchaseEnquiry',
  ShipsForSaleCrewingPostVesselForSale: 'ShipsForSaleCrewingPostVesselForSale',
  ShipsForSaleVesselValuation: 'ShipsForSaleVesselValuation',
  MarineService: 'MarineService',
} as const
export type FunctionName = (typeof FunctionName)[keyof typeof FunctionName]

export interface Permission {
  /** The company must be of one of these kinds, */
  BusinessType: string[]
  /** and hold a category in one of these lines. */
  SubCategory: string[]
  /** Shown when the action is refused. */
  readonly errorMessage: string
}

/** `key`: the text with which the action is refused. */
export const permission = (
  companies: { code: string }[],
  lines: string[],
  key = 'lang_Permission_Required_rfq',
): Permission => ({
  BusinessType: companies.map(({ code }) => code),
  SubCategory: lines,
  get errorMessage() {
    return translate(key)
  },
})

export type Permissions = Partial<Record<FunctionName, Permission>>

let permissionsOfLines = (): Permissions => ({})

/** The lines of business say what their actions ask for. */
export const setPermissions = (read: () => Permissions) => {
  permissionsOfLines = read
}

/** What each action asks of the user's company. An action that is not in it is refused. */
export const getFunctionMap = (): Readonly<Record<string, Permission | undefined>> => permissionsOfLines()
