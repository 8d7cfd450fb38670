import { isDone } from '@/core/request/ErrorCode'
import { belongTo } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { base, silent } from './calls'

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
  const answer = await base.post(belongTo, { deviceId: getUniqueID() }, silent)
  if (isDone(answer) && userId === currentUser.userInformation.userId) owner = userId
}
