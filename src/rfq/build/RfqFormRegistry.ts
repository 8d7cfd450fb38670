import { functionAccess } from '@/common/access'
import { FunctionName } from '@/core/roles/permissions'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { codeOf, type FormCode, fieldsOf } from './forms'

interface RfqForm {
  /** A text key. */
  title: string
  /** What whoever writes it must be allowed to do. */
  action: FunctionName
}

const form = (title: string, action: FunctionName): RfqForm => ({ title, action })

const cargo = form('ME_mybusiness_biz_AddCargo_title', FunctionName.CharteringAddCargo)

/** The form of each line of business, or of one of its parts. */
export const RfqFormRegistry: Record<FormCode, RfqForm> = {
  BU: form('createrfq_bunkering_title', FunctionName.BunkeringRequestForQuotation),
  CH: cargo,
  CHCVC: cargo,
  CHCTC: form('addcargo_sidemenu_addtimechart', FunctionName.CharteringAddCargo),
  SS: form('createrfq_shipSupply_title', FunctionName.ShipSupplySendRFQ),
  CW: form('createrfq_crewing_title', FunctionName.CrewingManningAgenciesRequestForQuotation),
  MS: form('ME_mybusiness_biz_ConfigData_MarineServices_title', FunctionName.MarineService),
  PA: form('createrfq_portAgency_title', FunctionName.PortAgencyRequestForQuotation),
  SP: form('ME_mybusiness_post_vessel_for_sales', FunctionName.ShipsForSaleCrewingPostVesselForSale),
  SNPP: form('ME_mybusiness_send_purchase_enquiry', FunctionName.ShipsForSaleSendPurchaseEnquiry),
  OFF: form('lang_send_offer', FunctionName.CharteringAddOffer),
}

export function formOf(role?: string, subRole?: string) {
  const code = codeOf(role, subRole)
  return code && RfqFormRegistry[code]
}

/** Whether the user may write this request; a refusal says why. Guests are asked once they have signed in. */
export function mayRequest(role?: string, subRole?: string) {
  const action = formOf(role, subRole)?.action
  return !action || !currentUser.isLogin || functionAccess(action, true)
}

export function GetTitle(role?: string, subRole?: string) {
  const title = formOf(role, subRole)?.title
  return title ? translate(title) : 'RFQ (Other)'
}

export const GetConfiguration = fieldsOf
