import type { Context } from 'hono'
import type { Party } from '../market/deals'
import type { User } from '../records/users'
import { signedIn } from '../session'

/** Whoever asks: a user, or a guest, whom only the phone tells apart. */
export interface Reader {
  user?: User
  deviceId?: string
}

export const readerOf = (c: Context, deviceId?: string): Reader => ({ user: signedIn(c), deviceId })

/** Whether a record is the reader's own. What everybody sees on the market, a guest owns by the phone alone. */
export function isOwn({ userId, companyId, deviceId }: Party = {}, reader: Reader) {
  if (!reader.user) return deviceId !== undefined && deviceId === reader.deviceId
  return companyId ? companyId === reader.user.companyId : userId === reader.user.id
}

/** Screens send 0 and 1, as numbers or texts, and flags. */
export const isSet = (value: unknown) => ['1', 'true'].includes(String(value))
