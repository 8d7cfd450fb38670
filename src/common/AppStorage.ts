import { runInAction } from 'mobx'
import { StorageManager } from '@/core/storage/StorageManager'

export { loginInformation } from '@/core/session/loginInformation'
export { VESSEL_ON_SALE_TIP } from '@/core/storage/StorageManager'

export const KEY_HOME_SEARCH_LIST = 'HomeSearchList'
export const KEY_PAST_TRANSACTIONS = 'PastTransactionsSearchList'
export const KEY_VESSEL_ON_SALE = 'VesselOnSaleSearchList'

/** What search screens remember: one list for each, newest first. */
export const AppStorage = {
  initStorage: StorageManager.initStorage,
  loadUserInfo: StorageManager.loadUserInfo,
  saveLanguage: StorageManager.saveLanguage,
  save: StorageManager.save,

  async load<Value>(key: string, fallback: Value, callback: (value: Value) => void) {
    callback((await StorageManager.awaitLoad<Value>(key)) ?? fallback)
  },

  async loadHistoryData<Entry>(historyKey: string) {
    const stored = await StorageManager.awaitLoad<Entry[]>(historyKey)
    return Array.isArray(stored) ? stored : []
  },

  saveToStorage: (list: readonly unknown[], historyKey: string) => StorageManager.save(historyKey, list),

  /** Puts the entry first, in the caller's own list, in place of an older one with the same key field. */
  saveHistoryData<Entry extends object>(
    list: Entry[],
    entry: Entry,
    keyField: keyof Entry,
    historyKey: string,
    maximum = 20,
    store = true,
  ) {
    if (entry[keyField] === undefined || entry[keyField] === null) return list
    runInAction(() => {
      const known = list.map((other) => other[keyField]).lastIndexOf(entry[keyField])
      if (known >= 0) list.splice(known, 1)
      if (list.length >= maximum) list.splice(maximum - 1, 1)
      list.unshift(entry)
    })
    if (store) void AppStorage.saveToStorage(list, historyKey)
    return list
  },
}
