import { send, unasked, unseen, withIds } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'

export interface CallingCode {
  name?: string
  countryCode?: string
  dialingCode?: string
}

/** A setting that the operator changes at run time. */
export interface ServerSetting {
  configContent?: string
}

/** Reference data that several features share. */
export const BasicDataApi = {
  countryCode: () => send<CallingCode[]>(paths.countryCode, { raw: true }),
  countryCodeNew: <Data = CallingCode[]>(body: object) =>
    send<Data>(paths.countryCodeNew, body, { raw: true }),
  apiPortV2Calculate: <Data = unknown>(body: object) => send<Data>(paths.apiPortV2Calculate, body),
  fetchLanguage: <Data = unknown>(body: object) => send<Data>(paths.queryLatestLangPackage, body, unasked),
  fetchLanguageList: <Data = unknown>(body: object) => send<Data>(paths.getLanguageList, body, unasked),
  getDefaultData: (name: string) => send<ServerSetting>(withIds(paths.getDefaultData, name), unasked),
  queryConfigByName: (name: string) =>
    send<ServerSetting>(paths.queryConfigByName, { parameters: { name }, ...unseen }),
}
