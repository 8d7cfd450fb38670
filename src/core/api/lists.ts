import { send, silent, withIds } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'

/** The kind of rows that a home list shows, and the rows. */
export interface HomeRows<Row = Record<string, unknown>> {
  list: Row[]
  config: { itemType: number }
}

/** A page of a list that the home screen leads to. Each list has its rows under one of these names. */
export interface ListedRows<Row> {
  list?: Row[]
  companyList?: Row[]
  content?: Row[]
}

export const rowsIn = <Row>({ list, companyList, content }: ListedRows<Row>) =>
  list ?? companyList ?? content ?? []

export interface FilterOption {
  id: string
  name: string
  checked?: boolean
  /** Of an entry in a list of places. */
  type?: 'region' | 'country'
}

/** What products of one kind differ in, such as their material. */
export interface SpecificationGroup {
  name: string
  items: FilterOption[]
}

/** One section of a home list's filter: option chips, selection fields or text fields. */
export interface FilterSection {
  /** "FlowButtons" and "Radio" are chips, "Selection" is a field that is chosen, "Input" one that is typed. */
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
  /** Chosen by the user. */
  selectedItem?: FilterOption
}

const sections = (of: Operation<'GET'>, parameters?: Record<string, unknown>) =>
  send<FilterSection[]>(of, { parameters })

export const listsApi = {
  getHomeList: <Data = unknown>(query: Record<string, unknown>) =>
    send<Data>(paths.getHomeList, { parameters: query, loading: false }),
  productHomepageSearch: <Row extends object>(query: Record<string, unknown>) =>
    send<Row[]>(paths.productHomepageSearch, query),
  getRecommendations: <Row extends object>(productId: string) =>
    send<Row[]>(withIds(paths.generalRecommendations, productId)),
  guideList: <Row extends object>(form: object, newList?: boolean) =>
    send<Row[]>(newList === true ? paths.guideListNew : paths.guideList, form, silent),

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

  getSubCategories: (categoryId: string) =>
    send<FilterOption[]>(paths.getFilterSubCategories, {
      parameters: { categoryId },
      loading: false,
    }),
  getSpecifications: (subCategoryId: string) =>
    send<SpecificationGroup[]>(paths.getFilterSpecifications, {
      parameters: { subCategoryId },
      loading: false,
    }),
}
