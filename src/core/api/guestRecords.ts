import { send } from '@/core/api/calls'
import { ErrorCode, isLost } from '@/core/request/ErrorCode'
import { after, readingOnly } from '@/core/request/quietly'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { unasked } from './calls'

/** Lines without a claim of their own go by that of bunkers. */
const operations = {
  bunkers: paths.belongTo,
  marineServices: paths.marineServiceBelongTo,
  supplies: paths.generalizeOrder,
}
type Line = keyof typeof operations

/** Milliseconds that whoever only reads waits for a claim, from when it went out. */
const PATIENCE = 3000

interface Claim {
  answered: Promise<void>
  /** When it is answered, or late. */
  settled: Promise<void>
}

/** Of whoever is signed in. */
const claims = new Map<Line, Claim>()
forgetAtSignOut(() => claims.clear())

/** No text says what these answer: whatever comes has arrived. */
function claim(line: Line): Claim {
  const phone = { deviceId: getUniqueID() }
  const answered = send(operations[line], phone, { ...unasked, raw: true }).then((answer) => {
    const hasArrived = !isLost(answer) && answer.errorCode !== ErrorCode.NETWORK_UNAVAILABLE
    if (!hasArrived && claims.get(line) === made) claims.delete(line)
  })
  const late = new Promise<void>((resolve) => setTimeout(resolve, PATIENCE))
  const made = { answered, settled: Promise.race([answered, late]) }
  claims.set(line, made)
  return made
}

/** Each sign-in claims once. It is no part of the send for which it may be needed. */
const claimOf = (line: Line) =>
  currentUser.userInformation.userId ? (claims.get(line) ?? readingOnly(() => claim(line))) : undefined

/** What a guest has sent from this phone belongs to whoever signs in here. Steps on it wait for that. */
export const claimGuestRecords = async (line: Line = 'bunkers') => claimOf(line)?.answered

/** Lists and pages of the user's own records wait too, but not for long. */
export function afterClaim<Answer>(call: () => Promise<Answer>, line: Line | 'all' = 'bunkers') {
  const lines = line === 'all' ? (Object.keys(operations) as Line[]) : [line]
  return after(() => Promise.all(lines.map((one) => claimOf(one)?.settled)), call)
}
