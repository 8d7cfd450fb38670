/*
 * Loads two lists of companies for one trade side by side and offers them as two sections that
 * share one choice. The sections are derived from the loaded answer whenever they are read; until
 * data has come they start from empty lists.
 */
import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { SupplierChoice } from '@/core/api/rfq'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { CompanyChoice, type CompanyChoiceParams } from './CompanyChoice'

interface Companies {
  preferred: SupplierChoice[]
  all: SupplierChoice[]
}

/** Companies that the user asks besides those that match: the preferred ones, and all others of the trade. */
export class MultStore {
  readonly choice: CompanyChoice
  readonly answer: Loaded<[], Companies>

  constructor({ role: category = '', subRole: subCategory, preSelects }: CompanyChoiceParams) {
    this.choice = new CompanyChoice(preSelects?.list)
    this.answer = new Loaded(async () => {
      const [preferred, all] = await Promise.all([
        REVIZERodirad.getPreSupRFQ({ category, subCategory, keyword: '' }),
        REVIZERodirad.getSupRFQ({ category, subCategory }),
      ])
      // One failed answer fails the load as a whole, even if the other one came. If both failed,
      // the code and message of the preferred list are told.
      const failed = [preferred, all].find((answer) => !isDone(answer))
      if (failed) return { errorCode: failed.errorCode, errorMessage: failed.errorMessage }
      return { errorCode: ErrorCode.SUCCESS, data: { preferred: preferred.data ?? [], all: all.data ?? [] } }
    })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  private get preferred() {
    return this.answer.data?.preferred ?? []
  }

  get preferSource() {
    return this.choice.found(this.preferred)
  }

  get otherSource() {
    // A company in both lists shows among the preferred only: with preferred ids 1 and 2, and 1, 2
    // and 3 in the full list, 3 is left here.
    const preferred = new Set(this.preferred.map(({ id }) => id))
    const companies = this.choice.withChosenBefore(this.answer.data?.all ?? [])
    return this.choice.found(companies.filter(({ id }) => !preferred.has(id)))
  }
}
