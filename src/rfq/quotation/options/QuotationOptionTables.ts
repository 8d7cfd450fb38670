import { SEVICE_CATEGORY } from '../../build/forms/RfqOptions'
import { InsuranceRfqApply } from './insurance'
import { OtherCrewHiringCost, OwnerMatterListWithInput, OwnerMatterListWithoutInput } from './services'
import { CNFList, DeliveryPackgeTypeList, GTCList, PaymentTermList, TermConditionList } from './terms'
import { IMPA_CODE_NAME, UomLongDescList } from './units'

/** What the forms of requests and quotations let the user choose from. */
export const QuotationOptionTables = {
  TermConditionList,
  UomLongDescList,
  GTCList,
  OwnerMatterListWithoutInput,
  OwnerMatterListWithInput,
  InsuranceRfqApply,
  PaymentTermList,
  CNFList,
  OtherCrewHiringCost,
  DeliveryPackgeTypeList,
  IMPA_CODE_NAME,
  SEVICE_CATEGORY,
}
