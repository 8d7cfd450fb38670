import type { TermsStore } from '@/account'
import { currentUser } from '@/core/user/currentUser'

/** Only guests are asked; who has not agreed is reminded. */
export function hasAgreed(terms?: TermsStore) {
  if (currentUser.isLogin || terms?.agree) return true
  terms?.setVisible(true)
  return false
}
