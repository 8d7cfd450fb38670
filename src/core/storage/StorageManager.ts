import { CURRENCY_KEY, type Currency, getCountryCurrencyMap, setCurrencyData } from '@/core/currency/currency'
import { LANGUAGE_KEY, setLanguage } from '@/core/language/language'
import { configSessionStorage, loadSessionStorage } from '@/core/session/loginInformation'
import type { UserRecord } from '@/core/user/currentUser'
import { ownKey } from '@/core/user/ownKey'
import { preferredLanguage } from '@/platform/locale'
import { CHAT_LIST, loadValue, saveValue } from './stored'

/** One load and one save for a key. A load without a default gives no value when nothing was saved. */
function slot<Value>(key: string): {
  load: () => Promise<Value | undefined>
  save: (value: Value) => Promise<boolean>
}
function slot<Value>(
  key: string,
  fallback: () => Value,
): { load: () => Promise<Value>; save: (value: Value) => Promise<boolean> }
function slot<Value>(key: string, fallback?: () => Value) {
  return {
    load: async () => (await loadValue<Value>(key)) || fallback?.(),
    save: (value: Value) => saveValue(key, value),
  }
}

/** The same for what belongs to the user. */
const ownSlot = <Value>(name: string) => ({
  load: () => slot<Value>(ownKey(name)).load(),
  save: (value: Value) => slot<Value>(ownKey(name)).save(value),
})

export const VESSEL_ON_SALE_TIP = 'VesselOnSaleTip'

export type AlertFlags = Record<string, boolean>

interface LocalCart {
  productList: unknown[]
  totalNumber: number
}

const userInfo = slot<Partial<UserRecord>>('UserInfo', () => ({}))
const firstLanguage = slot<boolean>('FirstSetLanguage')
const homeAlerts = slot<AlertFlags>('HomeScreenAlertsStatus')
const pushId = slot<string>('JPushRegistrationID')
const reportData = slot<string>('ReportData')
const autoDownload = 'IsAutoDownload'
const chatList = slot<unknown[]>(CHAT_LIST)
const cargoHistory = (userKey: string) => slot<unknown[]>(`CargoNameHistory@${userKey}`)

const charteringGuide = slot<boolean>('HasShownCharteringGuide')
const settingPort = ownSlot<string>('SettingPort')

const guestCart = slot<LocalCart>('LocalShippingStore', () => ({ productList: [], totalNumber: 0 }))
const supplyCart = slot<unknown[]>('ShipSupplyLocalShoppingCart', () => [])
const serviceCart = slot<unknown[]>('MarineServiceLocalShoppingCart', () => [])

const vesselSearches = ownSlot<unknown[]>('VesselSearchHistory')
const supplySearches = ownSlot<unknown[]>('SupplyRFQSearchHistory')
const serviceSearches = ownSlot<unknown[]>('MarineServiceOrderListSearchHistory')
const portCallSearches = ownSlot<unknown[]>('PortCallsVesselSearchHistory')

const localeCurrency = () => {
  const chinese = preferredLanguage().startsWith('zh')
  return getCountryCurrencyMap()[chinese ? 'CNY' : 'USD'] as Currency
}

/** What the application keeps on the phone between runs. Loads never fail: a missing key gives its default. */
export const StorageManager = {
  /** The phone's store opens by itself when it is first used. */
  initStorage: async () => {},
  configSessionStorage,
  loadSessionStorage,

  loadUserInfo: userInfo.load,
  saveUserInfo: userInfo.save,

  async loadLanguage() {
    setLanguage(await loadValue<string>(LANGUAGE_KEY))
  },
  saveLanguage: (code: string) => saveValue(LANGUAGE_KEY, code),
  loadFirstSetLanguage: firstLanguage.load,

  async loadCurrency() {
    const stored = await loadValue<Currency>(CURRENCY_KEY)
    setCurrencyData(stored?.currency ? stored : localeCurrency())
  },
  saveCurrency: (record: Currency) => saveValue(CURRENCY_KEY, record),

  loadHomeScreenAlertsStatus: homeAlerts.load,
  saveHomeScreenAlertsStatus: homeAlerts.save,
  loadJPushRegistrationID: pushId.load,
  saveJPushRegistrationID: pushId.save,
  loadReportData: reportData.load,
  saveReportData: reportData.save,
  /** On, unless the user has switched it off. */
  getAutoDownload: async () => (await loadValue<unknown>(autoDownload)) !== false,
  saveAutoDownload: (isOn: boolean) => saveValue(autoDownload, isOn),
  loadIMMessagesList: chatList.load,
  saveIMMessagesList: chatList.save,

  loadHasShownCharteringGuide: charteringGuide.load,
  saveHasShownCharteringGuide: charteringGuide.save,
  loadSettingPort: settingPort.load,
  saveSettingPort: settingPort.save,

  loadLocalCartsData: guestCart.load,
  loadShipSupplyLocalCartArr: supplyCart.load,
  saveShipSupplyLocalCartArr: supplyCart.save,
  loadMarineServiceLocalCartArr: serviceCart.load,
  saveMarineServicLocalCartArr: serviceCart.save,

  loadVesselSearchHistory: vesselSearches.load,
  saveVesselSearchHistory: vesselSearches.save,
  loadShipSupplyRFQSearchHistory: supplySearches.load,
  saveShipSupplyRFQSearchHistory: supplySearches.save,
  loadMarineServiceOrderListSearchHistory: serviceSearches.load,
  saveMarineServiceOrderListSearchHistory: serviceSearches.save,
  loadPortCallsVesselSearchHistory: portCallSearches.load,
  savePortCallsVesselSearchHistory: portCallSearches.save,
  loadCargoHistoryByUserId: async (userKey?: string) => (userKey ? cargoHistory(userKey).load() : null),
  saveCargoHistory: async (list: unknown[], userKey?: string) =>
    userKey ? cargoHistory(userKey).save(list) : null,

  /** For keys that callers name themselves. */
  awaitLoad: loadValue,
  save: saveValue,
}
