import { accounts, SAMPLE_PASSWORD } from '@services/records/users'
import { waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { configSessionStorage } from '@/core/session/loginInformation'
import { Sso } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'

/** What the start of the application does for the session. */
export function startSignOn() {
  configSessionStorage()
  Sso.setting({ baseURL: BASE_URL.slice(0, -1) })
  TokenManager.init()
}

/** Signs a sample user in, and waits for the outcome. */
export async function signInAs(user: keyof typeof accounts, password = SAMPLE_PASSWORD) {
  UserStore.login({ identifier: accounts[user], password })
  await waitFor(() => expect(UserStore.isRequest).toBe(false))
}
