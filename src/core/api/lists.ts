import * as paths from '@/core/settings/ApiEndpoints'
import { business } from './calls'

/** The kind of rows that a home list shows, and the rows. */
export interface HomeRows<Row = Record<string, unknown>> {
  list: Row[]
  config: { itemType: number }
}

export interface FilterOption {
  id: string
  name: string
  checked?: boolean
}

/** One section of a home list's filter: option chips, selection fields or text fields. */
export interface FilterSection {
  fieldType: string
  displayTitle: string
  /** Chips. */
  buttonOptions?: FilterOption[]
  multiSelectable?: boolean
  /** A press loads the next level. */
  needDynamicFetch?: boolean
  isLastLevel?: boolean
  fieldTag?: string
  /** Fields, one entry for each. */
  fieldTags?: string[]
  placeholders?: string[]
  defaultValues?: string[]
  keyboardTypes?: string[]
  defaultDataSources?: FilterOption[][]
  textTags?: string[]
  selectionPageTitles?: string[]
  needSearchFunc?: boolean[]
}

const sections = (path: string, parameters?: Record<string, unknown>) =>
  business.get<FilterSection[]>(path, { parameters })

export const listsApi = {
  getHomeList: <Data = unknown>(query: Record<string, unknown>) =>
    business.get<Data>(paths.getHomeList, { parameters: query, loading: false }),

  getShipSupplySellingFilter: () => sections(paths.getShipSupplySellingFilter),
  getShipSupplyProviderFilter: (supplierAllCategory?: boolean) =>
    sections(paths.getShipSupplyProviderFilter, { supplierAllCategory }),
  getBunkeringSellingFilter: () => sections(paths.getBunkeringSellingFilter),
  getBunkeringProviderFilter: () => sections(paths.getBunkeringProviderFilter),
  getCharteringCargoFilter: () => sections(paths.getCharteringCargoFilter),
  getCharteringVesselFilter: () => sections(paths.getCharteringVesselFilter),
  getPortAgencytSellingFilter: () => sections(paths.getPortAgencytSellingFilter),
  getPortAgencyLocalProviderFilter: () => sections(paths.getPortAgencyLocalProviderFilter),
  getShipForSaleFilter: () => sections(paths.getShipForSaleFilter),
  getServiceSellingFilter: () => sections(paths.getServiceSellingFilter),
  getServiceProviderFilter: () => sections(paths.getServiceProviderFilter),
  getInsuranceServiceSellingFilter: () => sections(paths.getInsuranceServiceSellingFilter),
  getInsuranceServiceProviderFilter: () => sections(paths.getInsuranceServiceProviderFilter),
  getCrewCVFilter: () => sections(paths.getCrewCVFilter),
  getCrewCourseFilter: () => sections(paths.getCrewCourseFilter),
  getCrewManningFilter: () => sections(paths.getCrewManningFilter),
  getCrewCenterFilter: () => sections(paths.getCrewCenterFilter),
}
