import { translate } from '@/i18n/translate'
import { BusinessType, Role } from './roles'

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

const { CargoOwner, ShipOwner, ManningAgency } = BusinessType

const permission = (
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

const CARGO_OWNER = 'lang_Permission_Required_cargo_owner'
const SHIP_OWNER = 'lang_Permission_Required_ship_owner'
const REQUEST = 'lang_Permission_Required_request'
const RFQ_SHIP_OWNER = 'lang_Permission_Required_rfq_ship_owner'
const SUPPORT = 'lang_Permission_Required_contact_customer_support'

const permissions: Record<FunctionName, Permission> = {
  [FunctionName.CharteringAddCargo]: permission([CargoOwner], ['CH'], CARGO_OWNER),
  [FunctionName.CharteringAddOffer]: permission([ShipOwner], ['CH'], SHIP_OWNER),
  [FunctionName.CharteringInviteOffer]: permission([CargoOwner], ['CH'], CARGO_OWNER),
  [FunctionName.CharteringOpenVessel]: permission([ShipOwner], ['CH'], SHIP_OWNER),
  [FunctionName.ShipSupplyAddToCart]: permission([ShipOwner], ['SS'], SUPPORT),
  [FunctionName.ShipSupplySendEnquiry]: permission([ShipOwner], ['SS']),
  [FunctionName.ShipSupplySendRFQ]: permission([ShipOwner], ['SS']),
  [FunctionName.BunkeringAddToCart]: permission([ShipOwner], ['BU'], REQUEST),
  [FunctionName.BunkeringRequestForQuotation]: permission([ShipOwner], ['BU']),
  [FunctionName.BunkeringSendEnquiry]: permission([ShipOwner], ['BU']),
  [FunctionName.BunkeringAddToEnquiryList]: permission([ShipOwner], ['BU'], SUPPORT),
  [FunctionName.PortAgencyAddToCart]: permission([ShipOwner], ['PA'], SUPPORT),
  [FunctionName.PortAgencyRequestForQuotation]: permission([ShipOwner], ['PA']),
  [FunctionName.PortAgencySendEnquiry]: permission([ShipOwner], ['PA']),
  [FunctionName.PortAgencyAddToEnquiryList]: permission([ShipOwner], ['PA']),
  [FunctionName.CrewingTrainingCoursesAddToCart]: permission([ShipOwner, ManningAgency], ['CW'], SUPPORT),
  [FunctionName.CrewingManningAgenciesRequestForQuotation]: permission([ShipOwner], ['CW'], RFQ_SHIP_OWNER),
  [FunctionName.CrewingManningAgenciesSendEnquiry]: permission([ShipOwner], ['CW']),
  [FunctionName.CrewingManningAgenciesAddToEnquiryList]: permission([ShipOwner], ['CW']),
  [FunctionName.ShipsForSaleSendPurchaseEnquiry]: permission(
    [ShipOwner, CargoOwner],
    ['CH', 'PA', 'SS'],
    RFQ_SHIP_OWNER,
  ),
  [FunctionName.ShipsForSaleCrewingPostVesselForSale]: permission(
    [ShipOwner, CargoOwner],
    ['CH', 'PA', 'SS'],
  ),
  [FunctionName.ShipsForSaleVesselValuation]: permission([ShipOwner, CargoOwner], ['CH', 'SP', 'PA', 'SS']),
  [FunctionName.MarineService]: permission(
    [ShipOwner],
    Object.values(Role).filter((line) => line !== Role.PremiumMatch),
  ),
}

/** What each action asks of the user's company. An action that is not in it is refused. */
export const getFunctionMap = (): Readonly<Record<string, Permission | undefined>> => permissions
