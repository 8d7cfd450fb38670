import { base64Decode } from '@/common/base64'
import { loadValue, saveValue } from '@/core/storage/stored'
import { protectedStore } from '@/platform/protectedStore'
import { Global, GlobalConfig, SCOPE } from './Global'

const SESSION_KEY = 'SessionStorage'

let session: Record<string, unknown> = {}
const save = () => void saveValue(SESSION_KEY, session, protectedStore)

/** What the access token says of its owner. */
export interface Identity {
  /** User id. */
  sub: string
  /** Expiry in seconds since 1970. */
  exp?: number
  isGuest?: boolean
  /** False when the user must renew the password before anything else. */
  acceptTc?: boolean
}

/** Whose token it is. */
export function identityOf(token: string) {
  try {
    return JSON.parse(base64Decode(token.split(' ')[1]?.split('.')[1] ?? '')) as Identity
  } catch {
    console.log('[JWT store] Invalid JWT')
    return null
  }
}

/** Only a guest's token has to say whose it is. */
export const isUser = (identity: Identity | null) => !!identity && !identity.isGuest

/** The sign-on session: items `token` and `identity`. */
export const loginInformation = new Global(SCOPE.SESSION, 'Sso')

export const getIdentity = () => loginInformation.getItem<Identity>('identity')
export const getToken = () => loginInformation.getItem<string>('token')

export function configSessionStorage() {
  GlobalConfig.setStorageProviders(SCOPE.SESSION, {
    setValue(name, value) {
      session[name] = value
      save()
    },
    getValue: (name) => session[name] || null,
    removeValue(name) {
      delete session[name]
      save()
    },
  })
}

export async function loadSessionStorage() {
  const stored = await loadValue<Record<string, unknown>>(SESSION_KEY, protectedStore)
  session = stored && typeof stored === 'object' ? stored : {}
}
