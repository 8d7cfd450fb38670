import { pairUpBy } from '@/common/pairUp'
import type { FormStore } from '@/components/forms/FormStore'
import { keyOf } from '@/components/forms/Widget'
import { QuotationHeader } from '@/core/settings/codes'
import type { DetailGroup } from '../../details/readDetails'
import { fieldsIn } from '../groups/records'

/** A rank or a product of the request, with the fields in which it is priced. */
interface LineFields {
  name: string
  /** All that is said of it: one grade may be wanted in several lines. */
  said?: string
  keys: string[]
}

const lineOf = (name: unknown, part: unknown, said?: string): LineFields => ({
  name: String(name),
  said,
  keys: fieldsIn(part).map(keyOf),
})

const isCalledSame = (one: LineFields, other: LineFields) => one.name === other.name
const isSame = (one: LineFields, other: LineFields) => isCalledSame(one, other) && one.said === other.said

export const linesIn = (details: readonly DetailGroup[]) =>
  details.flatMap((group) =>
    group.group === QuotationHeader.Crew_Wages
      ? [lineOf(group.rank, group)]
      : group.entries.flatMap(({ name, items, offer }) =>
          // Bunkers go by their grade, which is the first that is said of them.
          offer ? [lineOf(name || items[0]?.content, offer, items.map(({ content }) => content).join())] : [],
        ),
  )

/** Fields are named by the place of their line. When lines come or go, what was typed moves along with its own. */
export function moveTyped(form: FormStore, before: readonly LineFields[], now: readonly LineFields[]) {
  const partsOf = (key: string) => [key, `${key}_display`]
  const typed = pairUpBy(now, before, [isSame, isCalledSame]).map((old) =>
    old?.keys.map((key) => partsOf(key).map((part) => form.get(part))),
  )
  for (const [line, { keys }] of now.entries())
    for (const [field, key] of keys.entries())
      for (const [index, part] of partsOf(key).entries()) form.set(part, typed[line]?.[field]?.[index] ?? '')
}
