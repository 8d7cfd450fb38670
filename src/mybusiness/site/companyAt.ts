import { fallbackCompanyId } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'

export interface SiteParams {
  companyId?: string
  /** The user's own company, whatever `companyId` says. */
  isSelf?: boolean
}

/** Whose page it is. Links need not say. Guests have no company of their own, nor has every user. */
export const companyAt = ({ companyId, isSelf }: SiteParams = {}) =>
  isSelf ? currentUser.userInformation.companyId : companyId || fallbackCompanyId
