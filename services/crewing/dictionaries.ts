import { addDictionary } from '../records/dictionaries'
import { complements, ranks, vesselTypes } from './ranks'

interface Entry {
  key: string
  name: string
  nameZh: string
}

const enter = (dicType: string, entries: readonly Entry[]) =>
  addDictionary(dicType, (language) =>
    entries.map(({ key, name, nameZh }) => ({ dicKey: key, display: language === 'zh' ? nameZh : name })),
  )

enter('CREWING_MANNING_RANK', ranks)
enter('CREWING_MANNING_VESSEL_TYPE', vesselTypes)

const sizesOf = (...types: string[]) => complements.filter(({ vesselType }) => types.includes(vesselType))

enter('CREWING_CONTAINER_SPECIFIC', sizesOf('CONTAINER'))
// The application asks for four only: gas carriers and general cargo ships stand with the ships that are most like them.
enter('CREWING_DRY_BULK_SPECIFIC ', sizesOf('DRY_BULK', 'GENERAL_CARGO'))
enter('CREWING_TANKER_SPECIFIC', sizesOf('TANKER', 'GAS'))
enter('CREWING_CHEMICAL_SPECIFIC', sizesOf('CHEMICAL'))
