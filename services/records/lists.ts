const resets: ((line: string) => void)[] = []

/** What the services change as they are used registers how it begins anew. */
export const onReset = (reset: (line: string) => void) => void resets.push(reset)

/** With a line, as "BU", there are no samples but those of its business. */
export function resetRecords(line = '') {
  for (const reset of resets) reset(line)
}

/** A list that all services share, so that what a buyer sends is there when the supplier looks. */
export function sampleList<Item>(make: () => Item[]): Item[] {
  const list = make()
  onReset(() => list.splice(0, list.length, ...make()))
  return list
}

/** Ids like the operator's: text of 18 or 19 digits, more than a JavaScript number keeps apart. */
export const sampleId = (first: string, index: number) => String(BigInt(first) + BigInt(index))

/** One after the other, and from the beginning again. */
export const turn = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item

let made = 0

/** The id of a record that was not there at the start. */
export const newId = () => sampleId('1740000000000000001', made++)
