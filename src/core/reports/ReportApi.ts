import { send, unasked } from '@/core/api/calls'
import { axios } from '@/core/request/axios'
import { CITY_LOOKUP_URL, IP_LOOKUP_URL, paths, TIMEOUT } from '@/core/settings/ApiEndpoints'

export interface CityRecord {
  country?: string
  city?: string
}

/** These services are not the operator's: they get neither token nor language. */
async function lookUp<Reply>(address: string, params: object, callback: (reply: Reply) => void) {
  try {
    callback((await axios.get<Reply>(address, { params, timeout: TIMEOUT })).data)
  } catch (error) {
    console.log('[ReportApi] look-up failed', error)
  }
}

/** The record comes wrapped in a call of a web page's script. */
const unwrap = (script: string) =>
  JSON.parse(
    script
      .replace(/[\r\n]/g, '')
      .replace('if(window.IPCallBack) {IPCallBack(', '')
      .replace(');}', ''),
  )

export const ReportApi = {
  reportData: (batch: object) => send(paths.reportData, batch, unasked),
  reportDataV2: (batch: object) => send(paths.reportDataV2, batch, unasked),

  getIp: (callback: (ip: string) => void) =>
    lookUp<{ ip?: string }>(IP_LOOKUP_URL, { format: 'json' }, ({ ip = '' }) => callback(ip)),
  getCity: (callback: (place: CityRecord) => void) =>
    lookUp<string>(CITY_LOOKUP_URL, {}, (script) => callback(unwrap(script))),
}
