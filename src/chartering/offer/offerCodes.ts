import { commissionTypes, toleranceOptions } from '@/core/settings/codes'
import type { Unit } from '../common/units'

// The texts are those of charter parties, the same in every language.

/** By how much the quantity may differ, and who decides it. */
export const TOLERANCES: readonly (Unit & { sign: string })[] = [
  { value: toleranceOptions.MOLOO, label: 'More or less in owners option', sign: '±' },
  { value: toleranceOptions.MOLCO, label: 'More or less in charterers option', sign: '±' },
  { value: toleranceOptions.MOO, label: "More owner's option", sign: '+' },
  { value: toleranceOptions.MCO, label: "More charterer's option", sign: '+' },
]

export const COMMISSIONS: readonly Unit[] = [
  { value: commissionTypes.percent, label: '%' },
  { value: commissionTypes.amount, label: 'USD' },
]
