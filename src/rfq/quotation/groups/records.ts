/*
 * Turns the nested data of a group into the flat list of field configs that a form draws, and
 * picks fields from such a list by key.
 */
import { isPlainRecord } from '@/common/emptiness'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { keyOf } from '@/components/forms/Widget'
import type { DetailItem } from '../../details/readDetails'

/**
 * Later spreads win, so componentProps can replace any default here, and a nested extra is set
 * last. A missing or empty component becomes TextInputItem.
 */
function fieldOf({ title, content, must, component, componentProps, extra }: DetailItem): FieldConfig {
  const field = { component: component || 'TextInputItem', label: title, must, defValue: content }
  const beside = extra && { extra: fieldOf(extra) }
  return { ...field, initDefValue: true, ...componentProps, ...beside } as FieldConfig
}

/** Every field that a form asks for, however deep it stands. */
export function fieldsIn(part: unknown): FieldConfig[] {
  // Keeps the order in which the fields stand in the data, with nested lists flattened into one.
  if (Array.isArray(part)) return part.flatMap(fieldsIn)
  if (!isPlainRecord(part)) return []
  // The search stops at a part with edit set to true. An extra inside it is therefore not listed
  // by itself but travels within its owner's config.
  return part.edit === true ? [fieldOf(part as DetailItem)] : Object.values(part).flatMap(fieldsIn)
}

/** By their names, without those beside them. */
export const fieldsNamed = (fields: readonly FieldConfig[], ...names: string[]) =>
  fields.filter((field) => names.includes(keyOf(field)))
