/*
 * Puts the items of a service form into the language of the reader. `itemsOffered` lists what can
 * be asked for, and `itemsFor` rewords what somebody has filled in, with items matched by id and
 * fields by position. What has no match stays as it was sent.
 */
import type { Context } from 'hono'
import type { ItemField, ServiceItem } from '@/marineservices/orders/records'
import { nameIn } from '../../reply'
import { itemsUnder } from './services'

type Known = ReturnType<typeof itemsUnder>[number]['fields'][number]

const optionsIn = (text = '') => text.split(',').filter(Boolean)

const wordsOf = (
  c: Context,
  { fieldName: name, fieldNameZh: nameZh, fieldValue = '', fieldValueZh }: Known,
) => ({
  fieldName: nameIn(c, { name, nameZh }),
  fieldValue: nameIn(c, { name: fieldValue, nameZh: fieldValueZh }),
})

/** What can be asked for under a code. */
export const itemsOffered = (c: Context, serviceCode: string) =>
  itemsUnder(serviceCode).map((item) => ({
    id: item.id,
    serviceType: nameIn(c, item),
    fields: item.fields.map((field) => ({
      fieldType: field.fieldType,
      required: field.required,
      ...wordsOf(c, field),
    })),
  }))

/** An option that somebody has chosen in another language. */
function optionFor(c: Context, option: string, known: Known) {
  // Both languages are searched, since the choice does not say its own. The two lists must run in
  // the same order: with “A,B” and “甲,乙”, the choice “乙” has the places -1 and 1, and 1 is “B” in
  // English.
  const written = [known.fieldValue, known.fieldValueZh].map(optionsIn)
  const place = Math.max(...written.map((options) => options.indexOf(option)))
  // An option in neither list has the place -1, where nothing is found, so it stays as written.
  return optionsIn(wordsOf(c, known).fieldValue)[place] ?? option
}

function fieldFor(c: Context, field: ItemField, known?: Known): ItemField {
  if (!known) return field
  const { fieldInputValue: chosen } = field
  const fieldInputValue = typeof chosen === 'string' ? optionFor(c, chosen, known) : chosen
  return { ...field, ...wordsOf(c, known), fieldInputValue }
}

/** As somebody has asked for them, in the words of whoever reads that. */
export const itemsFor = (c: Context, serviceCode = '', items: readonly ServiceItem[] = []): ServiceItem[] =>
  items.map((item) => {
    const known = itemsUnder(serviceCode).find(({ id }) => id === item.id)
    if (!known) return item
    const fields = item.fields?.map((field, index) => fieldFor(c, field, known.fields[index]))
    // The names of a multiple choice are looked up in the first field of that type.
    const choice = known.fields.find(({ fieldType }) => fieldType === 'multiSelect')
    const multiSelects = item.multiSelects?.map(({ name, select }) => ({
      name: choice ? optionFor(c, name, choice) : name,
      select,
    }))
    return { ...item, serviceName: nameIn(c, known), fields, multiSelects }
  })
