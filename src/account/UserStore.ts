import { Global } from '@/core/session/Global'
import { SIGN_IN_FAILED } from '@/core/session/Sso'
import { currentUser } from '@/core/user/currentUser'
import { accountState } from './accountState'
import { companyOperations } from './company/company'
import { emailOperations } from './email/email'
import { passwordOperations } from './password/password'
import { phoneOperations } from './phone/phone'
import { profileOperations } from './profile/profile'
import { registration } from './registration/register'
import { onSessionEnded, session } from './session/session'
import { roles } from './session/userChecks'
import { accountHistory } from './signin/accountHistory'
import { signIn } from './signin/signIn'
import { verification } from './verification/verification'

const store = Object.assign(accountState, {
  ...accountHistory,
  ...companyOperations,
  ...emailOperations,
  ...passwordOperations,
  ...phoneOperations,
  ...profileOperations,
  ...registration,
  ...roles,
  ...session,
  ...signIn,
  ...verification,
})

/**
 * The account of whoever uses the application. Each matter has its own module; here they are one store, which only
 * its operations write.
 */
export const UserStore: Omit<typeof store, 'set' | 'forget'> = store

currentUser.setService(UserStore)
Global.on('Sso.User.Login', UserStore.loginSuccess)
Global.on(SIGN_IN_FAILED, UserStore.loginFail)
Global.on('Sso.User.Logout', onSessionEnded)
