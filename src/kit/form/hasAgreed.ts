import type { TermsStore } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { currentUser } from '@/core/user/currentUser'

/** Most forms ask only guests. Who has not agreed is reminded. */
export function hasAgreed(terms?: TermsStore) {
  if ((currentUser.isLogin && !terms?.asksAll) || terms?.agree) return true
  // What was said of an earlier try no longer holds, and would hide it.
  Toast.clear()
  terms?.setVisible(true)
  return false
}
