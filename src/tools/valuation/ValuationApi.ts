import type { FieldConfig } from '@/components/forms/FieldConfig'
import { send, silent } from '@/core/api/calls'
import { addressOf, withIds } from '@/core/settings/operations'
import type { ValuationRequest } from '@/vessels'
import { paths } from '../endpoints'
import { http, persistently, tell } from '../toolsService'

interface ContactForm {
  name: string
  phone: string
  email: string
  company: string
  request: string
}

/** What a vessel is worth. */
export const ValuationApi = {
  valuation: (vessel: ValuationRequest) =>
    persistently(() => http.post<unknown>(addressOf(withIds(paths.valuation, vessel.subtype)), vessel)),

  getVesselType: () => http.get<string[]>(addressOf(paths.msitype)),
  /** The fields of the form of one kind of vessel. */
  msiField: (type: string) => send<FieldConfig[]>(paths.msiField, { parameters: { type }, ...silent }),
  /** The range is in US dollars. */
  valuationWithMSI: (fields: object, type: string) =>
    send<unknown>(paths.valuationWithMSI, { ...fields, type }, silent),
  /** Somebody asks for a valuation by hand. */
  contactForVV: (form: ContactForm) => tell(paths.createEnquiry, form),
}
