import { UserStore } from '@/account/UserStore'
import { AlertConfirmStatus } from '@/common/access'
import { reportScriptErrors } from '@/core/errors/reportScriptErrors'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { Sso } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { loadDeviceId } from '@/core/settings/deviceId'
import { StorageManager } from '@/core/storage/StorageManager'
import { readQuestions, tellOwners } from '@/core/user/sends'
import { readWrittenForms } from '@/core/user/writtenForms'
import { KEY_SET_PRIVACY_POLICY } from '@/home/notices'
import { restoreHome } from '@/home/restoreHome'
import { completePage } from '@/platform/browserPage'
import { launchScreen } from '@/platform/launchScreen'
import { hearLinks } from '@/platform/links'
import { connectLines } from './lines'

/** What is written to the console of a phone can be read by others. */
function silenceConsole() {
  for (const output of ['info', 'log', 'warn', 'debug', 'error'] as const) console[output] = () => {}
}

/** A step that fails takes only itself down: the application always opens. */
async function attempt(step: () => unknown) {
  try {
    await step()
  } catch (error) {
    console.error(error)
    UsageReporter.onScriptError(error)
  }
}

async function loadPrivacyPolicy() {
  const flags = await StorageManager.loadHomeScreenAlertsStatus()
  AlertConfirmStatus.setPolicy(Boolean(flags?.[KEY_SET_PRIVACY_POLICY]))
}

/** Runs once, before anything is drawn. Nothing here is waited for. */
export function initApplication() {
  void attempt(launchScreen.keep)
  if (!__DEV__) {
    silenceConsole()
    void attempt(reportScriptErrors)
  }
  console.log('Application init...................')
  void attempt(completePage)
  void attempt(hearLinks)
  void attempt(() => StorageManager.initStorage())
  void attempt(() => StorageManager.configSessionStorage())
  void attempt(() => StorageManager.loadLanguage())
  void attempt(() => StorageManager.loadCurrency())
  void attempt(loadPrivacyPolicy)
}

/** What every screen relies on: who is signed in, and with which token. No screen exists before it is done. */
export async function loadResources() {
  await attempt(connectLines)
  await attempt(loadDeviceId)
  await attempt(() => StorageManager.loadSessionStorage())
  // Before anybody asks what this user has written.
  await attempt(readWrittenForms)
  await attempt(async () => UserStore.restore(await StorageManager.loadUserInfo()))
  await attempt(readQuestions)
  await attempt(() => Sso.setting({ baseURL: BASE_URL.slice(0, -1) }))
  await attempt(() => TokenManager.init())
  // A company may have accepted the user since.
  void attempt(() => UserStore.getUserInformation())
  await attempt(restoreHome)
  void attempt(tellOwners)
}
