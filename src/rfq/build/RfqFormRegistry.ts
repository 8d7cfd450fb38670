import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FunctionName } from '@/core/roles/permissions'
import { translate } from '@/i18n/translate'
import { BunkeringRfqForm } from './forms/bunkering'
import { CharteringOfferForm, TimeCharterRfqForm, VoyageCargoRfqForm } from './forms/chartering'
import { CrewingRfqForm } from './forms/crewing'
import { MarineServiceRfqForm } from './forms/marineServices'
import { PortAgencyRfqForm } from './forms/portAgency'
import { PurchaseEnquiryForm, VesselForSaleForm } from './forms/shipSales'
import { ShipSupplyRfqForm } from './forms/shipSupply'

interface RfqForm {
  /** A text key. */
  title: string
  fields: FieldConfig[]
  /** What a guest who signs in on the way must be allowed to do. */
  action: FunctionName
}

const form = (title: string, fields: FieldConfig[], action: FunctionName): RfqForm => ({
  title,
  fields,
  action,
})

const cargo = form('ME_mybusiness_biz_AddCargo_title', VoyageCargoRfqForm, FunctionName.CharteringAddCargo)

/** The form of each line of business, or of one of its parts. */
export const RfqFormRegistry: Record<string, RfqForm | undefined> = {
  BU: form('createrfq_bunkering_title', BunkeringRfqForm, FunctionName.BunkeringRequestForQuotation),
  CH: cargo,
  CHCVC: cargo,
  CHCTC: form('addcargo_sidemenu_addtimechart', TimeCharterRfqForm, FunctionName.CharteringAddCargo),
  SS: form('createrfq_shipSupply_title', ShipSupplyRfqForm, FunctionName.ShipSupplySendRFQ),
  CW: form('createrfq_crewing_title', CrewingRfqForm, FunctionName.CrewingManningAgenciesRequestForQuotation),
  MS: form(
    'ME_mybusiness_biz_ConfigData_MarineServices_title',
    MarineServiceRfqForm,
    FunctionName.MarineService,
  ),
  PA: form('createrfq_portAgency_title', PortAgencyRfqForm, FunctionName.PortAgencyRequestForQuotation),
  SP: form(
    'ME_mybusiness_post_vessel_for_sales',
    VesselForSaleForm,
    FunctionName.ShipsForSaleCrewingPostVesselForSale,
  ),
  SNPP: form(
    'ME_mybusiness_send_purchase_enquiry',
    PurchaseEnquiryForm,
    FunctionName.ShipsForSaleSendPurchaseEnquiry,
  ),
  OFF: form('lang_send_offer', CharteringOfferForm, FunctionName.CharteringAddOffer),
}

export const formOf = (role = '', subRole = '') => RfqFormRegistry[subRole] ?? RfqFormRegistry[role]

export function GetTitle(role?: string, subRole?: string) {
  const title = formOf(role, subRole)?.title
  return title ? translate(title) : 'RFQ (Other)'
}

export const GetConfiguration = (role?: string, subRole?: string) => formOf(role, subRole)?.fields ?? []
