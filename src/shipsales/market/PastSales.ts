import { makeAutoObservable, observable, runInAction } from 'mobx'
import { KEY_PAST_TRANSACTIONS } from '@/common/AppStorage'
import { latest } from '@/common/latest'
import { Pages } from '@/components/lists/Pages'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import type { PastSale } from '../records'
import { type PastSalePage, type PastSaleQuery, SNPApi } from '../SNPApi'
import { nameIn } from './filterNames'
import { ages, capacities, salePeriods, vesselTypes } from './filters'
import { KeywordSearch } from './KeywordSearch'
import { type FilterGroup, OptionFilter } from './OptionFilter'

type Asked = 'vesselTypes' | 'dwts' | 'ages' | 'period'

const GROUPS: FilterGroup<Asked>[] = [
  { id: 'vesselTypes', title: 'SP_Vessel_Type', options: vesselTypes, isSingle: true },
  { id: 'dwts', title: 'SP_capacity_transactions', options: capacities },
  { id: 'ages', title: 'SP_age', options: ages },
  { id: 'period', title: 'SP_transaction_date', options: salePeriods, isSingle: true },
]
const PAGE = 10

/** Which of them somebody means who leads there, by the codes of the filters. */
export interface PastSalesPart {
  /** One at a time. */
  vesselTypes?: string[]
  dwts?: string[]
  ages?: string[]
}

/** What ships have been sold for, at first in the last three months. */
export class PastSales {
  readonly filter = new OptionFilter(GROUPS, { period: ['1'] })
  /** Whoever looks for a ship here looks for one to buy. */
  readonly search = new KeywordSearch(KEY_PAST_TRANSACTIONS, (keyword) =>
    NavigationService.navigate('VesselOnSale', { keyword }),
  )
  readonly pages = new Pages<PastSale>(({ page }) => this.load(page), { idOf: ({ id }) => id })
  private answer?: PastSalePage = undefined
  /** What that answers. */
  private asked?: Omit<PastSaleQuery, 'page'> = undefined
  private ask = latest(SNPApi.searchHistorySale)

  constructor(part: PastSalesPart = {}) {
    makeAutoObservable<this, 'answer' | 'asked' | 'ask'>(
      this,
      { answer: observable.ref, asked: observable.ref, ask: false },
      { autoBind: true },
    )
    this.begin(part)
  }

  get question(): Omit<PastSaleQuery, 'page'> {
    const { chosen } = this.filter
    return {
      vesselTypes: chosen('vesselTypes'),
      dwts: chosen('dwts'),
      ages: chosen('ages'),
      transactionTimeOption: chosen('period')[0] ?? '',
    }
  }

  /** From the lowest to the highest price of the rows below: of all types together it would say nothing. */
  get range() {
    const { minPriceShipSale: min, maxPriceShipSale: max } = this.answer ?? {}
    if (!min || !this.asked?.vesselTypes.length || this.pages.list.length === 0) return undefined
    const prices = [...new Set([min.priceDisplay, max?.priceDisplay ?? min.priceDisplay])]
    return { prices: prices.join(' - '), period: nameIn(salePeriods, this.asked.transactionTimeOption) }
  }

  begin({ vesselTypes: types, dwts, ages: years }: PastSalesPart) {
    if (types || dwts || years) this.filter.choose({ vesselTypes: types?.slice(0, 1), dwts, ages: years })
  }

  private async load(pageNo: number) {
    const { question } = this
    const answer = await this.ask({ page: { pageNo, pageSize: PAGE }, ...question })
    if (!answer || !isDone(answer)) return undefined
    runInAction(() => {
      this.answer = answer.data
      this.asked = question
    })
    return { rows: answer.data?.content ?? [] }
  }
}
