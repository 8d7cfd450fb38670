import type { FieldConfig } from '@/components/forms/FieldConfig'

interface Card {
  title?: string | null
  fields: FieldConfig[]
}

/** The fields of a form in groups: each `SectionItem` begins one, and names it. */
export function cardsOf(fields: readonly FieldConfig[]) {
  const cards: Card[] = []
  for (const field of fields) {
    if (field.component === 'SectionItem') cards.push({ title: field.label, fields: [] })
    else if (cards.length === 0) cards.push({ fields: [field] })
    else cards.at(-1)?.fields.push(field)
  }
  return cards
}
