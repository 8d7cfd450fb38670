import { makeAutoObservable } from 'mobx'
import { KEY_VESSEL_ON_SALE } from '@/common/AppStorage'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { popularLabels } from '@/core/settings/codes'
import { ListLayout } from '@/kit/lists/ListLayout'
import { SortOrder } from '@/kit/lists/SortOrder'
import type { Listing } from '../records'
import { type ListingQuery, SNPApi } from '../SNPApi'
import { ages, capacities, shipBuilders, vesselTypes } from './filters'
import { KeywordSearch } from './KeywordSearch'
import { type FilterGroup, OptionFilter } from './OptionFilter'

/** As the server calls what it can be asked for. */
type Asked = 'vesselTypes' | 'dwts' | 'ages' | 'builtCountrys' | 'vesselLabels'

const GROUPS: FilterGroup<Asked>[] = [
  { id: 'vesselTypes', title: 'SP_Vessel_Type', options: vesselTypes },
  { id: 'dwts', title: 'SP_capacityDWT', options: capacities },
  { id: 'ages', title: 'SP_age', options: ages },
  { id: 'builtCountrys', title: 'SP_ship_builder', options: shipBuilders },
  { id: 'vesselLabels', title: 'SP_Features', options: popularLabels },
]

export interface VesselsParams {
  /** Only of these sectors, as ship sales name them. */
  vesselTypes?: string[]
  /** What to look for. */
  keyword?: string
}

/** With its place in the whole list. */
export interface FoundVessel extends Listing {
  place: number
  total: number
}

const PAGE = 10

/** One column or two, for all lists of vessels. */
export const vesselLayout = new ListLayout('VesselOnSaleColumns', false)

/** The vessels for sale: narrowed, searched and sorted. */
export class VesselsForSale {
  readonly filter = new OptionFilter(GROUPS)
  readonly order = new SortOrder(
    [
      ['SP_price', 'price'],
      ['SP_by_capacity', 'dwt'],
      ['SP_by_year', 'year'],
    ],
    true,
  )
  readonly search = new KeywordSearch(KEY_VESSEL_ON_SALE)
  readonly pages = new Pages<FoundVessel>(({ page }) => this.load(page), { idOf: ({ id }) => id })

  constructor(params: VesselsParams = {}) {
    makeAutoObservable(this, {}, { autoBind: true })
    this.begin(params)
  }

  get question(): Omit<ListingQuery, 'page'> {
    const { chosen } = this.filter
    const [sort] = this.order.sorts
    return {
      vesselTypes: chosen('vesselTypes'),
      dwts: chosen('dwts'),
      ages: chosen('ages'),
      builtCountrys: chosen('builtCountrys'),
      vesselLabels: chosen('vesselLabels'),
      keywords: this.search.keyword.trim(),
      orderByField: sort?.sortName ?? 'default',
      orderByAsc: sort ? String(sort.sortBy === 'ASC') : '',
    }
  }

  /** The same as a request to the platform, which takes one of each. */
  get wish() {
    const { vesselTypes: types, dwts, ages: years, builtCountrys } = this.question
    return { vesselType: types[0], dwt: dwts[0], age: years[0], builtCountry: builtCountrys[0] }
  }

  /** The same among those that were sold. */
  get part() {
    const { vesselTypes: types, dwts, ages: years } = this.question
    return { vesselTypes: types, dwts, ages: years }
  }

  get isNarrowed() {
    return this.filter.count > 0 || this.search.keyword !== ''
  }

  /** Somebody leads here, and means a part of them. */
  begin({ vesselTypes: types, keyword }: VesselsParams) {
    if (types) this.filter.choose({ vesselTypes: types })
    // What was searched for before would narrow these types, too.
    if (types || keyword !== undefined) this.search.type(keyword ?? '')
  }

  clear() {
    this.filter.clear()
    this.search.type('')
  }

  private async load(pageNo: number) {
    const answer = await SNPApi.findConditionsVessel({
      page: { pageNo, pageSize: PAGE },
      ...this.question,
    })
    if (!isDone(answer)) return undefined
    const { content = [], total = 0 } = answer.data ?? {}
    const before = (pageNo - 1) * PAGE
    const rows = content.map((vessel, index) => ({ ...vessel, place: before + index + 1, total }))
    return { rows, total }
  }
}
