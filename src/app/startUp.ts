import { UserStore } from '@/account'
import { AlertConfirmStatus } from '@/common/CommonUtils'
import { reportScriptErrors } from '@/core/errors/reportScriptErrors'
import { Sso } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { loadDeviceId } from '@/core/settings/deviceId'
import { StorageManager } from '@/core/storage/StorageManager'
import { KEY_SET_PRIVACY_POLICY } from '@/home'
import { launchScreen } from '@/platform/launchScreen'

/** What is written to the console of a phone can be read by others. */
function silenceConsole() {
  for (const output of ['info', 'log', 'warn', 'debug', 'error'] as const) console[output] = () => {}
}

/** Runs once, before anything is drawn. Nothing here is waited for. */
export function initApplication() {
  launchScreen.keep()
  if (!__DEV__) {
    silenceConsole()
    reportScriptErrors()
  }
  console.log('Application init...................')
  StorageManager.initStorage()
  StorageManager.configSessionStorage()
  void StorageManager.loadLanguage()
  void StorageManager.loadCurrency()
  void StorageManager.loadHomeScreenAlertsStatus().then((flags) =>
    AlertConfirmStatus.setPolicy(Boolean(flags?.[KEY_SET_PRIVACY_POLICY])),
  )
}

/** What every screen relies on: who is signed in, and with which token. No screen exists before it is done. */
export async function loadResources() {
  await loadDeviceId()
  await StorageManager.loadSessionStorage()
  UserStore.restore(await StorageManager.loadUserInfo())
  Sso.setting({ baseURL: BASE_URL.slice(0, -1) })
  TokenManager.init()
}
