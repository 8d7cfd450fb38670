import { comparer } from 'mobx'
import { isEmpty } from './emptiness'

/**
 * What a record says, for comparing it with what it says later: texts, numbers, yes or no, and lists of these. No records,
 * since servers keep more in them than anybody reads, and some of it changes by itself.
 */
export type Said = string | number | boolean | null | undefined | readonly Said[]

type Names<Data> = { [Name in keyof Data]-?: Data[Name] extends Said ? Name : never }[keyof Data]

/** What a record says under these names, or each record of a list. */
export function valuesOf<Data extends object>(
  data: Data | readonly Data[] | undefined,
  names: readonly Names<Data>[],
): Said {
  if (Array.isArray(data)) return (data as readonly Data[]).map((record) => valuesOf(record, names))
  return data && names.map((name) => (data as Data)[name] as Said)
}

/** Servers leave out what is empty, or send it. */
function withoutEmpty(said: Said): Said {
  if (!Array.isArray(said)) return isEmpty(said) ? undefined : said
  const parts = said.map(withoutEmpty)
  return parts.every((part) => part === undefined) ? undefined : parts
}

const MOMENT = /^\d{4}-\d\d-\d\dT[\d:.]+(Z|[+-]\d\d:\d\d)$/

/** In one form, whoever has written it: 900, "900" and "900.00" are the same, and so are no and nothing. */
export function plainly(said: Said): Said {
  if (Array.isArray(said)) return withoutEmpty(said.map(plainly))
  const text = String(said ?? '')
  const isNumber = /^-?\d+\.\d+$/.test(text)
  const plain = String(isNumber ? Number(text) : MOMENT.test(text) ? Date.parse(text) : text)
  return ['', '0', 'false'].includes(plain) ? undefined : plain
}

export const saysTheSame = (one: Said, other: Said) =>
  comparer.structural(withoutEmpty(one), withoutEmpty(other))
