import { isPlainRecord } from '@/common/emptiness'
import type { FieldComponent, FieldConfig } from '@/components/forms/FieldConfig'
import type { DetailChild } from '@/kit/record/ItemInfoRow'

/** What a quotation says or, while it is written, asks the seller for. */
export interface DetailItem extends DetailChild {
  edit?: boolean
  component?: FieldComponent
  componentProps?: object
}

/** What is offered for a line of the request. */
export interface ComparedLine {
  productName?: string
  RFQInfo: DetailChild[]
  quotationInfo: DetailItem
}

const isTyped = (item: object): item is DetailItem => 'edit' in item && item.edit === true

const fieldOf = ({ title, content, must, component, componentProps }: DetailItem) =>
  ({ component, label: title, must, defValue: content, initDefValue: true, ...componentProps }) as FieldConfig

/** Every field that a form asks for, however deep it stands. */
export function fieldsIn(part: unknown): FieldConfig[] {
  if (Array.isArray(part)) return part.flatMap(fieldsIn)
  if (!isPlainRecord(part)) return []
  return isTyped(part) ? [fieldOf(part)] : Object.values(part).flatMap(fieldsIn)
}
