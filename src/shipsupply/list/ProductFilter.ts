import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { CatalogueApi, type ProductQuery } from '../api/CatalogueApi'
import type { FilterGroup, FilterOption } from '../records'
import { shelfWith, shelves } from './shelves'

export type Choices = Record<'categoryIds' | 'itemIds', readonly string[]>

/** One thing that a list can be narrowed by. */
export interface FilterSection {
  id: string
  title: string
  kind: keyof Choices
  options: readonly FilterOption[]
}

interface Options {
  /** The shelf on which the list looks, if any, */
  shelfId?: string
  /** and its code. */
  shelfCode?: string
  /** Its place in the shop. */
  index?: number
  /** Chosen on the way here: its brands stand first then. */
  brandId?: string
  categoryId?: string
  /** What the list asks for, whatever is chosen. */
  query(): Pick<ProductQuery, 'portId' | 'name' | 'storeId' | 'sort'>
  onApply(): void
}

/** Of each section. */
const MOST = 6
const BRANDS = 2
/** The shelf whose goods are chosen by their maker. */
const BRANDS_FIRST = 3

/** One option may stand for several: what was chosen elsewhere can be any of these. */
const idsOf = ({ id, ids = [] }: FilterOption) => [id, ...ids]
const standsFor = (option: FilterOption, chosen: readonly string[]) =>
  idsOf(option).some((id) => chosen.includes(id))

/** What a list of products is narrowed by. What is ticked holds once the user confirms it. */
export class ProductFilter {
  confirmed: Choices
  ticked: Choices
  isOpen = false
  /** The one section that the sheet shows, in place of all. */
  private only?: string = undefined
  private readonly groups = new Loaded(() =>
    CatalogueApi.mallCategoryspecCheckedV1({
      ...this.options.query(),
      ...this.within(this.ticked),
      checkedItems: this.ticked.itemIds.map((id) => ({
        id,
        name: this.known.find((option) => standsFor(option, [id]))?.name,
      })),
    }),
  )
  /** On the shelf or, without one, all shelves. */
  private readonly categories = new Loaded(async () =>
    CatalogueApi.mallCategoryCode(await this.findShelfCode()),
  )

  constructor(private readonly options: Options) {
    const { categoryId, brandId } = options
    this.confirmed = { categoryIds: categoryId ? [categoryId] : [], itemIds: brandId ? [brandId] : [] }
    this.ticked = this.confirmed
    makeAutoObservable<this, 'options'>(
      this,
      { options: false, confirmed: observable.ref, ticked: observable.ref },
      { autoBind: true },
    )
  }

  /** As the server is asked: without a category the whole shelf. */
  private within({ categoryIds, itemIds }: Choices) {
    const { shelfId } = this.options
    return {
      categoryIds: categoryIds.length || !shelfId ? [...categoryIds] : [shelfId],
      itemIds: [...itemIds],
    }
  }

  get query() {
    return this.within(this.confirmed)
  }

  /** Links name a shelf by its id alone. */
  private async findShelfCode() {
    const { shelfId, shelfCode } = this.options
    if (shelfCode || !shelfId) return shelfCode
    if (!shelves.data) await shelves.load()
    return shelfWith(shelfId)?.scode
  }

  /** All that has come to choose from. */
  private get known(): FilterGroup['items'] {
    return (this.groups.data ?? []).flatMap(({ items }) => items)
  }

  get sections(): FilterSection[] {
    const { shelfId, brandId, index = shelves.data?.findIndex(({ id }) => id === shelfId) } = this.options
    const groups = this.groups.data ?? []
    const categories = this.categories.data?.categories ?? []
    const isFirst = ({ type }: FilterGroup) => type === BRANDS && (index === BRANDS_FIRST || Boolean(brandId))
    const sectionOf = ({ id, name, items }: FilterGroup): FilterSection => ({
      id,
      title: name,
      kind: 'itemIds',
      options: items,
    })
    return [
      ...groups.filter(isFirst).map(sectionOf),
      {
        id: 'categories',
        title: translate('SS_all_category'),
        kind: 'categoryIds' as const,
        options: categories.flatMap(({ id, display }) => (display ? { id, name: display } : [])),
      },
      ...groups.filter((group) => !isFirst(group)).map(sectionOf),
    ].filter(({ options }) => options.length > 0)
  }

  get shownSections() {
    return this.sections.filter(({ id }) => !this.only || id === this.only)
  }

  /** How much the list is narrowed by. */
  get count() {
    return this.confirmed.categoryIds.length + this.confirmed.itemIds.length
  }

  chosenIn({ kind, options }: FilterSection, choices = this.ticked) {
    return options.filter((option) => standsFor(option, choices[kind]))
  }

  load() {
    void this.categories.load()
    return this.groups.load()
  }

  /** There is more to choose from than has come. */
  get hasFailed() {
    return this.groups.isError || this.categories.isError
  }

  open(only?: string) {
    this.ticked = this.confirmed
    this.only = only
    this.isOpen = true
  }

  /** What is ticked and not confirmed is forgotten. */
  close() {
    const isNarrowed = this.ticked.categoryIds !== this.confirmed.categoryIds
    this.ticked = this.confirmed
    this.isOpen = false
    if (isNarrowed) void this.load()
  }

  toggle(section: FilterSection, option: FilterOption) {
    const { kind } = section
    const ids = this.ticked[kind]
    const chosen = this.chosenIn(section)
    const isTicked = chosen.includes(option)
    if (!isTicked && chosen.length >= MOST) return Toast.info(translate('SS_filter_max'))
    const others = ids.filter((id) => !idsOf(option).includes(id))
    this.tick({ [kind]: isTicked ? others : [...ids, option.id] })
    if (kind === 'categoryIds') void this.follow()
  }

  /** Other categories differ in other things: what they do not know would narrow the list unseen. */
  private async follow() {
    if (!(await this.load())) return
    const known = new Set(this.known.flatMap(idsOf))
    const itemIds = this.ticked.itemIds.filter((id) => known.has(id))
    if (itemIds.length === this.ticked.itemIds.length) return
    // The user may have confirmed it before the answer was there.
    const isConfirmed = this.ticked === this.confirmed
    this.tick({ itemIds })
    if (isConfirmed) this.confirm()
  }

  private tick(choices: Partial<Choices>) {
    this.ticked = { ...this.ticked, ...choices }
  }

  /** Of what the sheet shows. */
  reset() {
    const shown = new Set(this.shownSections.flatMap(({ options }) => options.flatMap(idsOf)))
    const others = (ids: readonly string[]) => ids.filter((id) => !shown.has(id))
    const { categoryIds, itemIds } = this.ticked
    this.tick({ categoryIds: others(categoryIds), itemIds: others(itemIds) })
    if (this.ticked.categoryIds.length !== categoryIds.length) void this.follow()
  }

  apply() {
    this.isOpen = false
    this.confirm()
  }

  private confirm() {
    this.confirmed = this.ticked
    this.options.onApply()
  }

  clear() {
    this.ticked = { categoryIds: [], itemIds: [] }
    this.apply()
    void this.load()
  }
}
