import { makeAutoObservable } from 'mobx'
import { MyFormatting } from '@/common/numbers'
import { keyOf } from '@/components/forms/Widget'
import { Loaded } from '@/components/page/Loaded'
import { countryInWords } from '@/components/select/countryInWords'
import { isDone } from '@/core/request/ErrorCode'
import { transLanguageFromKeywork } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { RequestForm } from '@/rfq'
import { MapDataApi, type VesselToValue, valuationRequest } from '@/vessels'
import { ValuationApi } from './ValuationApi'
import type { Valued } from './valueRange'

export interface Valuation {
  valued: Valued
  /** What the value goes by, to read. */
  particulars: { label: string; des?: string | number }[]
}

/** Nothing for a vessel without a sub-type: it cannot be valued. */
export function valuation(vessel: VesselToValue): Valuation | undefined {
  if (!vessel.standard_subtype) return undefined
  return {
    valued: { vessel: valuationRequest(vessel) },
    particulars: [
      { label: 'Name', des: vessel.name_of_ship },
      { label: 'DWT', des: MyFormatting(vessel.deadweight) },
      { label: 'Type', des: transLanguageFromKeywork(vessel.standard_subtype) },
      { label: 'Year Build', des: vessel.year },
      { label: 'IMO no', des: vessel.imo },
      { label: 'Country of build', des: countryInWords(vessel.country_of_build) },
    ],
  }
}

async function findVessels(keyword: string) {
  const answer = await MapDataApi.queryVesselToValue(keyword)
  return isDone(answer) ? { rows: answer.data ?? [] } : undefined
}

/** The two ways to a value: by a vessel that is found, or by a type and what its form asks for. */
export class VVStore {
  readonly search = new ListSearch(findVessels, undefined, { more: false })
  readonly types = new Loaded(ValuationApi.getVesselType)
  readonly fields = new Loaded(ValuationApi.msiField, (fields) =>
    this.form.init(undefined, undefined, fields),
  )
  readonly form = new RequestForm()
  type = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  chooseType(type: string) {
    this.type = type
    void this.fields.load(type)
  }

  /** Nothing while a field is missing or out of its range, which the form tells. */
  valuationWithMSI(): Valuation | undefined {
    const { form, type } = this
    const fields = this.fields.data ?? []
    if (fields.length === 0 || !form.testAllFeild()) return undefined
    const values = form.getParameters(fields)
    if (!form.validateForm(fields, values)) return undefined
    const particulars = fields.slice(0, 6).map((field) => {
      const value = values[keyOf(field)] as string | number | undefined
      return { label: field.label ?? '', des: value === undefined ? value : String(value) }
    })
    return { valued: { type, fields: values }, particulars }
  }
}
