import { ErrorCode } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { CALL_TABS, callLists } from '../callLists'
import { type CallQuery, PortAgencyApi } from '../PortAgencyApi'
import type { CallStatus } from '../records'

/** What a guest has sent from this phone is open, or somebody has signed in for it. */
async function load(query: CallQuery) {
  const canHave = currentUser.isLogin || query.status === 'O' || query.status === 'ALL'
  return canHave ? PortAgencyApi.getBuyOrders(query) : { errorCode: ErrorCode.SUCCESS }
}

/** The owner's calls. Whatever ends a step shows the tab in which the call goes on. */
export const ownCalls = callLists(load)
forgetAtSignOut(ownCalls.forget)

export const showOwnCalls = (status: Exclude<CallStatus, 'E' | 'X'>) =>
  ownCalls.show(CALL_TABS.indexOf(status))
