import { makeAutoObservable } from 'mobx'
import { deepCopy } from '@/common/records'
import { ITEM_TYPE } from '@/core/settings/codes'
import { forgetAtSignOut } from '@/core/user/userData'

export interface FilterChoice {
  checked?: boolean
  [field: string]: unknown
}

export interface FilterField {
  /** "category" marks the categories. */
  fieldTag: string
  /** Drawn as buttons. */
  buttonOptions: FilterChoice[]
  /** Is there only while a category is ticked. */
  dependent?: boolean
  /** A press loads further data. */
  needDynamicFetch?: boolean
  dynamicFetch?(option: FilterChoice, fieldTag: string): void
}

type Place = Record<string, unknown>

interface Conditions {
  location: Place
  port: Place
  nationality: Place
  category: FilterChoice[]
}

const noConditions = (): Conditions => ({ location: {}, port: {}, nationality: {}, category: [] })

/** The fields of a filter and what is chosen in them, which outlive its screen. */
export class FilterStore {
  /** Another text whenever a choice changes the filter. */
  refreshKey = ''
  checkedId: string[] = []
  filterObj = noConditions()
  filterFieldsArray: FilterField[] = []
  filterCondition?: unknown

  constructor() {
    makeAutoObservable(this, { filterCondition: false }, { autoBind: true })
  }

  setFilterFieldsArray(fields: FilterField[]) {
    this.filterFieldsArray = fields
  }
  setFilterCondition(condition: unknown) {
    this.filterCondition = condition
  }
  setCheckedId(ids: string[]) {
    this.checkedId = ids
  }

  /** What is missing in the source stays as it is. The categories are those ticked in the fields. */
  setFilterObj({ location, port, nationality }: Partial<Conditions>) {
    const held = this.filterObj
    held.location = location ?? held.location
    held.port = port ?? held.port
    held.nationality = nationality ?? held.nationality
    if (this.filterFieldsArray.length > 0)
      held.category = this.filterFieldsArray.flatMap(({ buttonOptions }) =>
        buttonOptions.filter(({ checked }) => checked),
      )
  }

  /** The option at `index` was pressed; `options` are the field's options since. */
  selectFlowItem(field: FilterField, index: number, options: FilterChoice[] = []) {
    field.buttonOptions.splice(0, options.length, ...options)
    if (field.fieldTag === 'category' && !options.some(({ checked }) => checked)) {
      this.dropDependentFields()
      return
    }
    const option = field.buttonOptions[index]
    if (field.needDynamicFetch && option) field.dynamicFetch?.(deepCopy(option), field.fieldTag)
    this.refreshKey = String(Number(this.refreshKey) + 1)
  }

  resetCondition(kind?: number) {
    for (const { buttonOptions } of this.filterFieldsArray)
      for (const option of buttonOptions) option.checked = false
    if (kind !== ITEM_TYPE.vesselPort) this.dropDependentFields()
    this.filterObj = noConditions()
  }

  private dropDependentFields() {
    this.filterFieldsArray = this.filterFieldsArray.filter(({ dependent }) => !dependent)
  }
}

const shared = new FilterStore()
export default shared

forgetAtSignOut(() => {
  shared.setFilterFieldsArray([])
  shared.setCheckedId([])
  shared.setFilterCondition(undefined)
  shared.resetCondition()
})
