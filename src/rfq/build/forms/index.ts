import type { FieldConfig } from '@/components/forms/FieldConfig'
import { BunkeringRfqForm } from './bunkering'
import { CharteringOfferForm, TimeCharterRfqForm, VoyageCargoRfqForm } from './chartering'
import { CrewingRfqForm } from './crewing'
import { MarineServiceRfqForm } from './marineServices'
import { PortAgencyRfqForm } from './portAgency'
import { PurchaseEnquiryForm, VesselForSaleForm } from './shipSales'
import { ShipSupplyRfqForm } from './shipSupply'

/**
 * What the requests of each line of business ask for, or those of one of its parts. The page of a request follows from
 * it too, and servers write that: nothing here may need a phone.
 */
const forms = {
  BU: BunkeringRfqForm,
  CH: VoyageCargoRfqForm,
  CHCVC: VoyageCargoRfqForm,
  CHCTC: TimeCharterRfqForm,
  SS: ShipSupplyRfqForm,
  CW: CrewingRfqForm,
  MS: MarineServiceRfqForm,
  PA: PortAgencyRfqForm,
  SP: VesselForSaleForm,
  SNPP: PurchaseEnquiryForm,
  OFF: CharteringOfferForm,
} satisfies Record<string, FieldConfig[]>

export type FormCode = keyof typeof forms

export const isFormCode = (code: string): code is FormCode => Object.hasOwn(forms, code)

/** A part without a form of its own has that of its line. */
export const codeOf = (role = '', subRole = '') => [subRole, role].find(isFormCode)

export function fieldsOf(role?: string, subRole?: string): readonly FieldConfig[] {
  const code = codeOf(role, subRole)
  return code ? forms[code] : []
}
