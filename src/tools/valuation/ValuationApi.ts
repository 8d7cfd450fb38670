import type { FieldConfig, TextField } from '@/components/forms/FieldConfig'
import { readAs, send, silent } from '@/core/api/calls'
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

/** The server need not say how a field is drawn. */
type DescribedField = FieldConfig | Omit<TextField, 'component'>

const isNumber = ({ extra }: DescribedField) =>
  extra !== undefined && 'type' in extra && extra.type === 'number'

/** Text in any case, also of a number: with its separators, a year would read "2,015". */
const readField = (field: DescribedField): FieldConfig =>
  'component' in field
    ? field
    : { ...field, component: 'TextInputItem', keyboard: isNumber(field) ? 'numeric' : undefined }

/** What a vessel is worth. */
export const ValuationApi = {
  valuation: (vessel: ValuationRequest) =>
    persistently(() => http.post<unknown>(addressOf(withIds(paths.valuation, vessel.subtype)), vessel)),

  getVesselType: () => http.get<string[]>(addressOf(paths.msitype)),
  /** The fields of the form of one kind of vessel. */
  msiField: (type: string) =>
    readAs(send<DescribedField[]>(paths.msiField, { parameters: { type }, ...silent }), (fields) =>
      fields.map(readField),
    ),
  /** The range is in US dollars. */
  valuationWithMSI: (fields: object, type: string) =>
    send<unknown>(paths.valuationWithMSI, { ...fields, type }, silent),
  /** Somebody asks for a valuation by hand. */
  contactForVV: (form: ContactForm) => tell(paths.createEnquiry, form),
}
