/*
 * Ties the paths of the port cost service to typed calls, for the stores to use. The type
 * arguments only describe the expected reply and are not tested at run time, so callers check the
 * shape themselves.
 */
import { send } from '@/core/api/calls'
import { paths } from '../endpoints'
import { ask, raw, tell } from '../toolsService'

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

/** What a port call costs, by a form that depends on the port. */
export const PortCostApi = {
  allCountry: () => ask<ToolsCountry[]>(paths.country),
  portListInCountry: (countryCode: string) => ask<{ port: string }[]>(paths.portList, countryCode),
  field: <Field>(country: string, port: string) => ask<Field[]>(paths.field, country, port),
  calculate: <Item>(costs: object) => tell<Item[]>(paths.calculate, costs),
  allCurrencies: () => ask<ToolsCurrency[]>(paths.allCurrencies),
  getCurrencyByCountryCode: (countryCode: string) =>
    ask<CountryCurrency>(paths.getCurrencyByCountryCode, countryCode),
  // Goes through send with raw instead of ask or tell, and its rows lie one level deeper, beside
  // totalRecord, so callers read data.data.
  searchVessel: <Vessel>(query: object) =>
    send<{ totalRecord: number; data: Vessel[] }>(paths.searchVessel, query, raw),
  sendEnquiry: (enquiry: object) => tell(paths.enquiry, enquiry),
}
