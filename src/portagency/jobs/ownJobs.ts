import { forgetAtSignOut } from '@/core/user/userData'
import { CALL_TABS, callLists } from '../callLists'
import { PortAgencyApi } from '../PortAgencyApi'

/** The port calls that the agency was asked for. Whatever ends a step shows the tab in which the job goes on. */
export const ownJobs = callLists(PortAgencyApi.getSellOrders)
forgetAtSignOut(ownJobs.forget)

export const showOwnJobs = (status: 'O' | 'V') => ownJobs.show(CALL_TABS.indexOf(status))
