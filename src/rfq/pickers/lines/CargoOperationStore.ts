import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, createFields, loadFields } from '@/components/forms/FormWidgets'
import type { Row } from '@/components/forms/rows'
import { keyOf, withExtras } from '@/components/forms/Widget'
import { CargoRowFields, SupplyRowFields } from './cargoFields'

/** What a field adds to a line: its value, or what it copies from a chosen record. */
const keysOf = (field: FieldConfig) =>
  field.component === 'PickerItem' && field.keysMap ? field.keysMap.map(({ des }) => des) : [keyOf(field)]

/** A line of cargo, or of supplies, that is being written. */
export class CargoOperationStore extends FormStore {
  readonly fields: readonly FieldConfig[]

  constructor(isSupply?: boolean, line?: Row | null) {
    super()
    this.fields = isSupply ? SupplyRowFields : CargoRowFields
    if (line) loadFields(this, this.fields, line)
    else createFields(this, this.fields)
  }

  passes = () => checkFields(this, this.fields)

  /** With its numbers as they show, which is how requests carry them. */
  get line(): Row {
    return Object.fromEntries(
      withExtras(this.fields)
        .flatMap(keysOf)
        .map((key) => [key, this.get(key)]),
    )
  }
}
