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
    ...{ id: item.id, serviceType: nameIn(c, item) },
    fields: item.fields.map((field) => ({
      ...{ fieldType: field.fieldType, required: field.required, ...wordsOf(c, field) },
    })),
  }))

function fieldFor(c: Context, field: ItemField, known?: Known): ItemField {
  if (!known) return field
  const words = wordsOf(c, known)
  const [shown, ...written] = [words.fieldValue, known.fieldValue, known.fieldValueZh].map(optionsIn)
  const translated = optionsIn(field.fieldInputValue).map((option) => {
    const place = Math.max(...written.map((options) => options.indexOf(option)))
    return shown?.[place] ?? option
  })
  return { ...field, ...words, fieldInputValue: known.fieldValue ? translated.join() : field.fieldInputValue }
}

/** As somebody has asked for them, in the words of whoever reads that. */
export const itemsFor = (c: Context, serviceCode = '', items: readonly ServiceItem[] = []): ServiceItem[] =>
  items.map((item) => {
    const known = itemsUnder(serviceCode).find(({ id }) => id === item.id)
    if (!known) return item
    const fields = item.fields?.map((field, index) => fieldFor(c, field, known.fields[index]))
    return { ...item, serviceName: nameIn(c, known), fields }
  })
