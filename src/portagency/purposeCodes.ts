import { PurposeEnum } from '@/core/settings/codes'
import type { Purpose } from './records'

const all = Object.keys(PurposeEnum) as Purpose[]

/** What servers call them is in the settings; from here on they have names of our own. */
export const purposesOf = (codes: readonly unknown[] = []) =>
  all.filter((purpose) => codes.includes(PurposeEnum[purpose]))

export const codesOf = (purposes: readonly Purpose[]): string[] =>
  purposes.map((purpose) => PurposeEnum[purpose])
