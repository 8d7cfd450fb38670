import { BunrkerPricePortSelectedKey, type KeptPort } from '@/components/named/SelectPortStore'
import type { Port } from '@/core/api/ports'
import { StorageManager } from '@/core/storage/StorageManager'
import { ownKey } from '@/core/user/ownKey'

const slot = <Value>(key: string) => ({
  load: async () => (await StorageManager.awaitLoad<Value | null>(ownKey(key))) ?? undefined,
  save: (value: Value | null) => StorageManager.save(ownKey(key), value),
})

const port = slot<Partial<Port>>('KeyPortPricesSelectedPort')
const comparedGrade = slot<string>('KeyPortComparisonSelectedGrade')
const comparedPorts = slot<Partial<Port>[]>('KeyPortComparisonSelectedPorts')
const boardPorts = slot<KeptPort[]>(BunrkerPricePortSelectedKey)
const boardIsChosen = slot<string>('SettingPort')

/** What the price boards remember. */
export const ToolsStorage = {
  /** The port of the last enquiry: its prices show first. */
  loadPortPricesSelectedPort: port.load,
  savePortPricesSelectedPort: port.save,
  loadPortComparisonSelectedGrade: comparedGrade.load,
  savePortComparisonSelectedGrade: comparedGrade.save,
  loadPortComparisonSelectedPorts: comparedPorts.load,
  savePortComparisonSelectedPorts: comparedPorts.save,
  /** Those of the bunker price board. */
  loadBoardPorts: boardPorts.load,
  saveBoardPorts: boardPorts.save,
  /** "true" once the user has chosen: no ports then means none. */
  loadSettingPort: boardIsChosen.load,
  saveSettingPort: boardIsChosen.save,
}
