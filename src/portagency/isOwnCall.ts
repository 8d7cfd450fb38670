import { currentUser } from '@/core/user/currentUser'
import type { CallRecord } from './records'

/** Whether the reader is the owner who asks, and not an agency. Guests can only ask. */
export const isOwnCall = ({ companyId = '' }: Pick<CallRecord, 'companyId'>) =>
  !currentUser.isLogin || companyId === (currentUser.userInformation.companyId ?? '')
