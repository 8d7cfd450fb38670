import type { Dictionaries } from '../records/dictionaries'
import { complements, ranks, vesselTypes } from './ranks'

interface Entry {
  key: string
  name: string
  nameZh: string
}

const named = (entries: readonly Entry[]) => (language: string) =>
  entries.map(({ key, name, nameZh }) => ({ dicKey: key, display: language === 'zh' ? nameZh : name }))

const sizesOf = (...types: string[]) => complements.filter(({ vesselType }) => types.includes(vesselType))

export const dictionaries: Dictionaries = {
  CREWING_MANNING_RANK: named(ranks),
  CREWING_MANNING_VESSEL_TYPE: named(vesselTypes),
  CREWING_CONTAINER_SPECIFIC: named(sizesOf('CONTAINER')),
  // The application asks for four only: gas carriers and general cargo ships stand with the ships that are most like them.
  'CREWING_DRY_BULK_SPECIFIC ': named(sizesOf('DRY_BULK', 'GENERAL_CARGO')),
  CREWING_TANKER_SPECIFIC: named(sizesOf('TANKER', 'GAS')),
  CREWING_CHEMICAL_SPECIFIC: named(sizesOf('CHEMICAL')),
}
