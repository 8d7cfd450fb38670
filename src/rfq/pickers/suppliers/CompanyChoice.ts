import { computed, makeAutoObservable } from 'mobx'
import { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { matches } from '@/common/pinyin'
import type { SupplierChoice } from '@/core/api/rfq'

/** What a form hands to the screens on which companies are chosen. */
export interface CompanyChoiceParams {
  role?: string
  subRole?: string
  naviTitle?: string
  /** Those chosen before. */
  preSelects?: ObsUuKeyArray<SupplierChoice>
  naviCbFun?(companies: object[], preStore?: unknown): void
  /** Handed back as it came. */
  preStore?: unknown
}

/** The companies that are ticked in a list, and the search in it. */
export class CompanyChoice {
  text = ''
  readonly selected = new ObsUuKeyArray<SupplierChoice>({ key: 'id' })

  constructor(
    private readonly before: readonly SupplierChoice[] = [],
    /** They are ticked for good. */
    private readonly fixed: readonly SupplierChoice[] = [],
  ) {
    this.selected.replace(before)
    makeAutoObservable<this, 'before' | 'fixed' | 'ids'>(
      this,
      { before: false, fixed: false, ids: computed },
      { autoBind: true },
    )
  }

  /** Nobody was chosen before either: there is nothing to hand back yet. */
  get isBlank() {
    return this.selected.length === 0 && this.before.length === 0
  }

  private get ids() {
    return new Set(this.selected.list.map(({ id }) => id))
  }

  isChosen({ id }: SupplierChoice) {
    return this.ids.has(id)
  }

  isFixed(company: SupplierChoice) {
    return this.fixed.some(({ id }) => id === company.id)
  }

  choose(companies: readonly SupplierChoice[], isChosen: boolean) {
    const changed = new Set(companies.filter((company) => !this.isFixed(company)).map(({ id }) => id))
    const others = this.selected.list.filter(({ id }) => !changed.has(id))
    // The form keeps the tick with the company.
    const ticked = companies.filter(({ id }) => changed.has(id)).map((one) => ({ ...one, isCheck: true }))
    this.selected.replace(isChosen ? [...others, ...ticked] : others)
  }

  toggle(company: SupplierChoice) {
    this.choose([company], !this.isChosen(company))
  }

  search(text: string) {
    this.text = text
  }

  found(companies: readonly SupplierChoice[]) {
    return companies.filter(({ name }) => matches(name, this.text))
  }

  /** Nobody stays chosen out of sight: who was chosen before is listed too, whatever the server answers now. */
  withChosenBefore(companies: readonly SupplierChoice[]) {
    const listed = new Set(companies.map(({ id }) => id))
    return [...companies, ...this.before.filter(({ id }) => !listed.has(id))]
  }
}
