import { isPlainRecord } from './emptiness'

/** A copy that shares nothing with its source; of observable values, a plain one. */
export function deepCopy<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(deepCopy) as Value
  if (value instanceof Date) return new Date(value) as Value
  if (!isPlainRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, deepCopy(field)])) as Value
}

export const deepCopyArray = deepCopy

export const quickSort = <Item>(list: readonly Item[], compare: (a: Item, b: Item) => number) =>
  [...list].sort(compare)

/** Pickers answer with a list even when there is one column. */
export const firstValue = <Value>(selection: Value | readonly Value[]) =>
  (Array.isArray(selection) ? selection[0] : selection) as Value | undefined

type Fields = Record<string, unknown>

const isAbove = (a: unknown, b: unknown) => (a as number) > (b as number)

/** Compares by the fields of the orders, each "ascending" or else descending; without orders, by all of a's. */
export function obj_sort(a: Fields, b: Fields, ...orders: Record<string, string>[]) {
  if (!orders.length) {
    const key = Object.keys(a).find((name) => a[name] !== b[name])
    return key === undefined ? 0 : isAbove(a[key], b[key]) ? 1 : -1
  }
  for (const [key, order] of orders.flatMap((record) => Object.entries(record))) {
    const direction = order === 'ascending' ? 1 : -1
    if (isAbove(a[key], b[key])) return direction
    if (isAbove(b[key], a[key])) return -direction
  }
  return 0
}

type Position = { lon: number | string; lat: number | string }

export const arrToGeoJSON = <Row extends Position>(rows: readonly Row[], idKey: keyof Row | 'id' = 'id') => ({
  type: 'FeatureCollection' as const,
  features: rows.map((row) => ({
    type: 'Feature' as const,
    id: row[idKey as keyof Row],
    properties: { ...row },
    geometry: { type: 'Point' as const, coordinates: [Number(row.lon), Number(row.lat)] },
  })),
})
