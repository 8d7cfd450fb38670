import type { Wish } from './wish'

/** What a form begins with, by the codes of the filters: type, capacity, age and ship builder, in this order. */
export type Presets = readonly ({ value: string } | null | undefined)[]

/** Links may bring anything there. */
export function wishIn(presets?: unknown): Wish {
  const [vesselType, dwt, age, builtCountry] = Array.isArray(presets)
    ? (presets as Presets).map((preset) => preset?.value)
    : []
  return { vesselType, dwt, age, builtCountry }
}
