import type { FieldConfig } from '@/components/forms/FieldConfig'
import { type Nested, send, silent, withIds } from '@/core/api/calls'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { HttpClientFactory } from '@/core/request/HttpClientFactory'
import { addressOf, type Operation } from '@/core/settings/operations'
import { translate } from '@/i18n/translate'
import { paths } from './endpoints'

export interface IndexPage<Row> {
  /** Newest first. */
  records: Row[]
  total: number
}

/** A day with a number, or a text with one, for each index that came out. */
export interface IndexRecord {
  date: number | string
  [index: string]: number | string | null | undefined
}

export interface IndexQuery {
  startDate: number | string
  endDate?: number | string
  pagination: { pageIndex: number; pageSize: number }
}

interface ContactForm {
  name: string
  phone: string
  email: string
  company: string
  request: string
}

interface Option {
  id: string
}

interface CrewLine {
  nationality: { value: string }
  rank: Option
  quantity: number
}

export interface ToolsCountry {
  country: string
  countryFullName: string
}

export interface ToolsCurrency {
  currency: string
  /** To the US dollar. */
  rate: number
}

export interface CountryCurrency {
  countryCode: string
  countryName: string
  defaultCurrency: string
  rate: number
}

const http = HttpClientFactory.create('', 20_000)

/**
 * The tools service says with a `code` of 200, as a number or as text, that all went well. A refusal may have data too,
 * which say what is missing.
 */
async function opened<Data>(answer: Promise<Result<{ code: number | string; data?: Data }>>) {
  const { data: reply, ...outcome } = await answer
  const result: Result<Data> = { ...outcome, data: reply?.data }
  if (!isDone(outcome) || Number(reply?.code) === 200) return result
  return {
    ...result,
    errorCode: Number(reply?.code) || ErrorCode.NETWORK_UNKNOWN_ERROR,
    errorMessage: translate('lang_DATA_ERROR'),
  }
}

const raw = { raw: true, ...silent }
const ask = <Data>(what: Operation<'GET'>, ...segments: string[]) =>
  opened<Data>(send(withIds(what, ...segments), raw))
const tell = <Data>(what: Operation<'POST'>, body: object) => opened<Data>(send(what, body, raw))

export const ToolsApi = {
  getBDI: (query: IndexQuery) => send<IndexPage<IndexRecord>>(paths.getBDI, query, silent),
  getBTI: (query: IndexQuery) => send<IndexPage<IndexRecord>>(paths.getBTI, query, silent),

  getVesselType: () => http.get<string[]>(addressOf(paths.msitype)),
  /** The fields of the valuation form of one kind of vessel. */
  msiField: (type: string) => send<FieldConfig[]>(paths.msiField, { parameters: { type }, ...silent }),
  /** The range is in US dollars. */
  valuationWithMSI: (fields: object, type: string) =>
    send<Nested<{ lowestValue: number; highestValue: number }>>(
      paths.valuationWithMSI,
      { ...fields, type },
      silent,
    ),
  /** Somebody asks for a valuation by hand. */
  contactForVV: (form: ContactForm) => tell(paths.createEnquiry, form),

  getCodes: () => ask(paths.codes),
  calculateFullCrew: (vesselType: Option, wageScale: Option, nationality: Option) =>
    tell(paths.calculateFullCrew, {
      nationality: nationality.id,
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
    }),
  calculateMixedCrew: (vesselType: Option, wageScale: Option, crew: CrewLine[]) =>
    tell(paths.calculateMixedCrew, {
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
      crews: crew.map(({ nationality, rank, quantity }) => ({
        nationality: nationality.value,
        rank_id: rank.id,
        quantity,
      })),
    }),

  allCountry: () => ask<ToolsCountry[]>(paths.country),
  portListInCountry: (countryCode: string) => ask<{ port: string }[]>(paths.portList, countryCode),
  field: <Field>(country: string, port: string) => ask<Field[]>(paths.field, country, port),
  calculate: <Item>(costs: object) => tell<Item[]>(paths.calculate, costs),
  allCurrencies: () => ask<ToolsCurrency[]>(paths.allCurrencies),
  getCurrencyByCountryCode: (countryCode: string) =>
    ask<CountryCurrency>(paths.getCurrencyByCountryCode, countryCode),
  searchVessel: <Vessel>(query: object) =>
    send<{ totalRecord: number; data: Vessel[] }>(paths.searchVessel, query, raw),
  sendEnquiry: (enquiry: object) => tell(paths.enquiry, enquiry),
}
