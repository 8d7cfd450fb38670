import { makeAutoObservable, observable } from 'mobx'
import { GRADES } from '@/components/prices/grades'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

/** Which grades the price board shows: one at least. */
export class GradeSelectionStore {
  /** All that there are, in the server's order. */
  readonly selectedGrades = observable.map<string, boolean>()

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get selectedGradeArray() {
    return [...this.selectedGrades].flatMap(([grade, isSelected]) => (isSelected ? [grade] : []))
  }

  get selectedGradeCount() {
    return this.selectedGradeArray.length
  }

  fill(grades: readonly string[]) {
    const known = grades.filter((grade) => GRADES.includes(grade))
    const first = known.length ? known : grades.slice(0, 1)
    this.selectedGrades.replace(grades.map((grade) => [grade, first.includes(grade)]))
  }

  toggle(grade: string) {
    const isSelected = this.selectedGrades.get(grade)
    if (isSelected && this.selectedGradeCount === 1) return Toast.info(translate('BU_minimum_number_1'))
    this.selectedGrades.set(grade, !isSelected)
  }
}
