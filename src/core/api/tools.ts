import { HttpClientFactory } from '@/core/request/HttpClientFactory'
import * as paths from '@/core/settings/ApiEndpoints'
import { business, type Nested, silent } from './calls'

export interface IndexPage<Row> {
  /** Newest first. */
  records: Row[]
  total: number
}

export interface DryIndex {
  date: string
  bdi: number
  bci: number
  bpi: number
  bsi: number
}

export interface TankerIndex {
  date: string
  bdti: number
  bcti: number
}

interface IndexQuery {
  startDate: number | string
  endDate?: number | string
  pagination: { pageIndex: number; pageSize: number }
}

/** A field of the valuation form of one kind of vessel. */
export interface ValuationField {
  label: string
  destKey: string
  must?: boolean
  extra?: { type?: string; validation?: { from: number; to: number } }
  [field: string]: unknown
}

interface ContactForm {
  name: string
  phone: string
  email: string
  company: string
  request: string
}

const http = HttpClientFactory.create(paths.BASE_URL, 20_000)

export const toolsApi = {
  /** Taken when the reply's code is "200"; null when there was none. */
  contactForVV: async (form: ContactForm) => {
    try {
      return (await http.post<{ code: string }>(paths.createEnquiry, form)).data || null
    } catch {
      return null
    }
  },
  /** Vessel types of the valuation; an empty record when there was no answer. */
  getVesselType: async () => {
    try {
      return (await http.get<string[]>(paths.msitype)).data || {}
    } catch {
      return {}
    }
  },
  msiField: (type: string) => business.get<ValuationField[]>(paths.msiField, { parameters: { type } }),
  /** The range is in US dollars. */
  valuationWithMSI: (fields: object, type: string) =>
    business.post<Nested<{ lowestValue: number; highestValue: number }>>(
      paths.valuationWithMSI,
      { ...fields, type },
      silent,
    ),

  getBDI: (query: IndexQuery) => business.post<IndexPage<DryIndex>>(paths.getBDI, query, silent),
  getBTI: (query: IndexQuery) => business.post<IndexPage<TankerIndex>>(paths.getBTI, query, silent),
}
