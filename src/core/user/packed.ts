import { isPlainRecord } from '@/common/emptiness'

// What the phone keeps of a form says also what is open, and dates: forms compare it with what comes again.

const eachOf = (record: object, change: (field: unknown) => unknown) =>
  Object.entries(record).map(([key, field]) => [key, change(field)] as const)

/** Stores in it are left out: they are made anew. */
export function packed(value: unknown): unknown {
  if (value === undefined) return { $: null }
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Date) return { $: value.getTime() }
  if (Array.isArray(value)) return value.map(packed)
  if (!isPlainRecord(value)) return undefined
  return Object.fromEntries(eachOf(value, packed).filter(([, field]) => field !== undefined))
}

export function unpacked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(unpacked)
  if (!isPlainRecord(value)) return value
  if ('$' in value) return value.$ === null ? undefined : new Date(value.$ as number)
  return Object.fromEntries(eachOf(value, unpacked))
}
