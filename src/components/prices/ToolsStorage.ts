import type { Port } from '@/components/select/ports'
import { StorageManager } from '@/core/storage/StorageManager'
import { ownKey } from '@/core/user/ownKey'

const slot = <Value>(key: string) => ({
  load: async () => (await StorageManager.awaitLoad<Value | null>(ownKey(key))) ?? undefined,
  save: (value: Value | null) => StorageManager.save(ownKey(key), value),
})

const port = slot<Partial<Port>>('KeyPortPricesSelectedPort')
const comparedGrade = slot<string>('KeyPortComparisonSelectedGrade')
const comparedPorts = slot<Partial<Port>[]>('KeyPortComparisonSelectedPorts')

/** What the price boards remember. */
export const ToolsStorage = {
  /** The port of the last enquiry: its prices show first. */
  loadPortPricesSelectedPort: port.load,
  savePortPricesSelectedPort: port.save,
  loadPortComparisonSelectedGrade: comparedGrade.load,
  savePortComparisonSelectedGrade: comparedGrade.save,
  loadPortComparisonSelectedPorts: comparedPorts.load,
  savePortComparisonSelectedPorts: comparedPorts.save,
}
