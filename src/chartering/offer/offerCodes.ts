import type { Unit } from '../common/units'

// What offers carry in these fields. The texts are those of charter parties, the same in every language.

/** By how much the quantity may differ, and who decides it. */
export const TOLERANCES: readonly (Unit & { sign: string })[] = [
  { value: 'MOLOO', label: 'More or less in owners option', sign: '±' },
  { value: 'MOLCO', label: 'More or less in charterers option', sign: '±' },
  { value: 'MOO', label: "More owner's option", sign: '+' },
  { value: 'MCO', label: "More charterer's option", sign: '+' },
]

/** How laytime counts. Several can hold together. */
export const LAYTIME_TERMS = ['SHINC', 'SHEX', 'FHEX', 'EIU', 'UU', 'WWD', 'FAP'] as const

export const COMMISSIONS: readonly Unit[] = [
  { value: 'PERCENT', label: '%' },
  { value: 'USD', label: 'USD' },
]
