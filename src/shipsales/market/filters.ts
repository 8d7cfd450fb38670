import { builderCountries } from '@/core/settings/codes'

/** What listings, enquiries and postings are sorted by. */
export interface FilterOption {
  /** As it travels. */
  value: string
  /** Key of its name, which `nameOf` answers. Countries have theirs in the table of all countries. */
  title?: string
}

export const vesselTypes: readonly FilterOption[] = [
  { value: 'DRY BULK', title: 'SP_dry_bulk' },
  { value: 'TANKER', title: 'SP_tanker' },
  { value: 'CONTAINER', title: 'SP_container' },
  { value: 'GAS', title: 'SP_lng' },
  { value: 'CHEMICAL', title: 'SP_chemical' },
  { value: 'OFFSHORE', title: 'SP_offshore' },
]

/** Tonnes deadweight. The server has added some later: their codes follow no order. */
export const capacities: readonly FilterOption[] = [
  { value: '1', title: 'SP_dwt_under_10000' },
  { value: '2', title: 'SP_dwt_10000_30000' },
  { value: '3', title: 'SP_dwt_30001_60000' },
  { value: '6', title: 'SP_dwt_60001_80000' },
  { value: '7', title: 'SP_dwt_80001_100000' },
  { value: '5', title: 'SP_dwt_over_100000' },
]

export const ages: readonly FilterOption[] = [
  { value: '1', title: 'CH_less5years' },
  { value: '2', title: 'CH_tc_10years' },
  { value: '3', title: 'CH_tc_15years' },
  { value: '6', title: 'SP_over_15_years' },
]

export const shipBuilders: readonly FilterOption[] = builderCountries.map((value) => ({ value }))

/** How far back sales are shown. */
export const salePeriods: readonly FilterOption[] = [
  { value: '1', title: 'SP_in_3_months' },
  { value: '2', title: 'SP_in_6_months' },
  { value: '3', title: 'SP_in_1_years' },
]

/** In which ships are priced. */
export const currencies = ['USD', 'EUR', 'CNY', 'JPY', 'SGD'] as const
