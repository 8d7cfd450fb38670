import { send } from '@/core/api/calls'
import { isDone } from '@/core/request/ErrorCode'
import { sendingNow, withSending } from '@/core/request/sendKey'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { unasked } from './calls'

let owner = ''
forgetAtSignOut(() => {
  owner = ''
})

/**
 * What a guest has sent from this phone, in any line of business, belongs to whoever signs in here. Whoever lists the
 * user's own records waits for that.
 */
export async function claimGuestRecords() {
  const { userId } = currentUser.userInformation
  if (!userId || userId === owner) return
  const phone = { deviceId: getUniqueID() }
  const answers = await Promise.all([
    send(paths.belongTo, phone, unasked),
    send(paths.marineServiceBelongTo, phone, unasked),
  ])
  if (answers.every(isDone) && userId === currentUser.userInformation.userId) owner = userId
}

/** Calls once that is done. What is read on the way of a send still belongs to it. */
export async function afterClaim<Answer>(call: () => Promise<Answer>) {
  const sending = sendingNow()
  await withSending(undefined, claimGuestRecords)
  return withSending(sending, call)
}
