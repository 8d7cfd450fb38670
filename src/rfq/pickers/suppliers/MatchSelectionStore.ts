import { makeAutoObservable } from 'mobx'
import type { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { SupplierChoice } from '@/core/api/rfq'
import { Role, SubCategory } from '@/core/roles/roles'
import { CompanyChoice, type CompanyChoiceParams } from './CompanyChoice'

export interface MatchParams extends CompanyChoiceParams {
  /** What the request says of itself. With it the companies that match are chosen from the start. */
  matchParams?: Record<string, unknown>
  /** Companies that get the request in any case. */
  staticList?: ObsUuKeyArray<SupplierChoice>
  /** What the companies are called: a translation key. */
  fixTitle?: string
}

/** The companies that the platform matches to a request. */
export class MatchSelectionStore {
  readonly choice: CompanyChoice
  readonly answer: Loaded<[], SupplierChoice[]>
  readonly isMatched: boolean

  constructor(params: MatchParams) {
    const { role: category = Role.Bunkering, matchParams, preSelects, staticList } = params
    const { subRole: subCategory = params.role ? undefined : SubCategory.BU.BUBUS } = params
    this.isMatched = matchParams !== undefined
    this.choice = new CompanyChoice(preSelects?.list, staticList?.list)

    let hasChoice = !this.isMatched || Boolean(preSelects?.length)
    this.answer = new Loaded(
      () => REVIZERodirad.getSupRFQ({ category, subCategory, ...matchParams }),
      (companies) => {
        // Loading again leaves the ticks as the user has put them.
        if (!hasChoice) this.choice.choose(companies, true)
        hasChoice = true
      },
    )
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get sources() {
    return this.choice.found(this.choice.withChosenBefore(this.answer.data ?? []))
  }

  chooseAll(isChosen: boolean) {
    this.choice.choose(this.sources, isChosen)
  }
}
