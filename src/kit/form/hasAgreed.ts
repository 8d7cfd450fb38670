import type { TermsStore } from '@/account'
import { currentUser } from '@/core/user/currentUser'

/** Most forms ask only guests. Who has not agreed is reminded. */
export function hasAgreed(terms?: TermsStore) {
  if ((currentUser.isLogin && !terms?.asksAll) || terms?.agree) return true
  terms?.setVisible(true)
  return false
}
