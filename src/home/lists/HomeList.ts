import { makeAutoObservable, runInAction } from 'mobx'
import type { LoadPage } from '@/components/lists/Pages'
import { rowsIn } from '@/core/api/lists'
import { translate } from '@/i18n/translate'
import { SearchKeyword } from '@/kit/found/SearchKeyword'
import { Answers } from '../Answers'
import { HomeListSelectionStore } from './HomeListSelectionStore'
import { kindOf, listsOnScreen, loadPage } from './kinds'
import type { ListRow } from './ListRow'
import { type ListConfig, type ListTab, listTypeConfig, shipSupplierConfigs } from './listTypes'

/** Links carry them too, so a number can be a text. */
export interface HomeListParams {
  /** "shipSupplier": products and suppliers together. */
  type?: string
  id?: number | string
  needTabs?: boolean
  categoryId?: string
  rootCategoryCode?: string
  /** A screen that a line has filled with its own lists. */
  tabPageIndex?: number
  /** Which of its tabs is shown first. */
  initialPageNo?: number
}

const { id: lists } = listTypeConfig

const ALL_SUPPLIES = 'SS'
const FIRST_CATEGORY = '220385573699846157'
/** How many rows a page holds; the last one holds fewer. */
const PAGE_SIZE = 10

/** Servers write it in English or Chinese, and the combined list in the user's language. */
const isEnquiryTitle = (title: string) => /Enquiry|询价/.test(title) || title === translate('MS_send_enquiry')

const named = (tabs: ListTab[] = []) => tabs.filter(({ value }) => value)

/** The tabs of a line's own screen; nothing on the others, where the server names them. */
function ownTabs({ tabPageIndex }: HomeListParams): ListTab[] | undefined {
  const own = listsOnScreen(Number(tabPageIndex))
  return own.length ? own.map(({ id, title }) => ({ id, value: translate(title) })) : undefined
}

function firstList(params: HomeListParams) {
  const first = Number(params.initialPageNo) || 0
  const tabs = ownTabs(params) ?? (params.type === 'shipSupplier' ? shipSupplierConfigs()[0]?.tabs : [])
  const id = Number(params.id) || lists.SHIP_SUPPLY_PRODUCT
  return tabs?.[first]?.id ?? (id === lists.BUNKERING_PRICE ? lists.BUNKERING_SUPPLIER : id)
}

/** One of the lists that the home screen leads to, and those beside it under its tabs. */
export class HomeList {
  /** Of the list that shows. */
  id: number
  /** In its place, the page before the lists shows. */
  showsPage: boolean
  /** The companies that one enquiry will go to. */
  basket: ListRow[] = []

  private configs = new Map<number, ListConfig>()
  /** Its tabs stay while the next list loads. */
  private newest?: ListConfig = undefined
  /** One for each list. */
  readonly rows = new Answers<number, ListRow>(
    () => SearchKeyword.get(),
    (id, at) => this.load(id, at),
    { idOf: (row) => row.id },
  )

  constructor(private readonly params: HomeListParams = {}) {
    this.id = firstList(params)
    this.showsPage = Number(params.id) === lists.BUNKERING_PRICE
    makeAutoObservable<this, 'params'>(this, { params: false }, { autoBind: true })
  }

  get config() {
    if (this.params.type !== 'shipSupplier') return this.configs.get(this.id) ?? this.newest
    return shipSupplierConfigs()[this.id === lists.SHIP_SUPPLY_SUPPLIER ? 1 : 0]
  }

  itemTypeOf(list: number) {
    return list === this.id ? this.config?.itemType : this.configs.get(list)?.itemType
  }

  get tabs(): ListTab[] {
    const own = ownTabs(this.params)
    if (own) return own.length > 1 ? own : []
    const { tabNum = 0 } = this.config ?? {}
    // All ids of servers come as text.
    const tabs = named(this.config?.tabs).map(({ id, value }) => ({ id: Number(id), value }))
    // A list that stands under none of them is alone.
    const hasPlace = tabs.some(({ id }) => id === this.id)
    const { pageBefore: page } = kindOf(this.id)
    const first = page ? [{ value: translate(page.title), page }] : []
    // The page does not wait for the lists.
    if (this.params.needTabs === false || tabNum === 0 || !hasPlace) return this.showsPage ? first : []
    return [...first, ...tabs]
  }

  /** Where the user adds to what the screen lists. */
  get add() {
    return listsOnScreen(Number(this.params.tabPageIndex)).find(({ add }) => add)?.add
  }

  get selected() {
    if (this.showsPage) return 0
    return Math.max(
      0,
      this.tabs.findIndex(({ id }) => id === this.id),
    )
  }

  /** The first button says how many companies the enquiry goes to. */
  get buttons() {
    const { multiButton, multiButtons = [] } = this.config ?? {}
    if (!multiButton || this.showsPage) return []
    return multiButtons.map((title, index) => {
      const isEnquiry = index === 0 && multiButtons.length > 1 && isEnquiryTitle(title)
      const count = this.basket.length ? ` (${this.basket.length})` : ''
      return { isEnquiry, title: isEnquiry ? translate('MS_send_enquiry') + count : title }
    })
  }

  /** One enquiry can go to several companies, which the foot of the list sends. */
  get takesSeveral() {
    return this.buttons.some(({ isEnquiry }) => isEnquiry)
  }

  /** Whether suppliers of all categories are asked for. */
  get supplierAllCategory() {
    return (this.params.rootCategoryCode ?? ALL_SUPPLIES) !== ALL_SUPPLIES
  }

  open(id = this.id) {
    if (id !== this.id) this.clearBasket()
    this.id = id
    this.rows.show(id)
  }

  select(index: number) {
    const { id, page } = this.tabs[index] ?? {}
    this.showsPage = page !== undefined
    if (!page) this.open(id)
  }

  search(text: string) {
    SearchKeyword.set(text)
    this.reload()
  }

  /** After another screen: a filter may have been set there. */
  comeBack() {
    if (!HomeListSelectionStore.needReloadListData) return
    HomeListSelectionStore.needReloadListData = false
    this.reload()
  }

  isInBasket({ id }: ListRow) {
    return this.basket.some((row) => row.id === id)
  }

  toggle(row: ListRow) {
    const others = this.basket.filter(({ id }) => id !== row.id)
    this.basket = others.length < this.basket.length ? others : [...this.basket, row]
  }

  clearBasket() {
    this.basket = []
  }

  /** From the first row, with the filter and the keyword that hold now. */
  reload() {
    this.rows.reload(this.id)
  }

  /** Filters and the keyword last as long as the list is open. */
  close() {
    HomeListSelectionStore.clearAllSelection()
    SearchKeyword.set('')
  }

  private async load(id: number, { page }: Parameters<LoadPage<ListRow>>[0]) {
    const { categoryId = FIRST_CATEGORY, rootCategoryCode = ALL_SUPPLIES } = this.params
    const answer = await loadPage({
      selection: [...HomeListSelectionStore.getSelectionById(id)],
      keyword: SearchKeyword.get(),
      pageNo: page,
      pageSize: PAGE_SIZE,
      id,
      categoryId,
      categoryCode: rootCategoryCode,
    })
    if (!answer) return
    const { config } = answer
    const rows = rowsIn(answer)
    runInAction(() => {
      if (!config) return
      this.configs.set(id, config)
      this.newest = config
    })
    return { rows, totalPage: rows.length < PAGE_SIZE ? page : undefined }
  }
}
