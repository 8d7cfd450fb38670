import { isEmail } from '@/common/texts'

/** What is wrong with an address, as a translation key. */
export function emailProblem(email: string) {
  if (!email) return 'change_info_email_is_required'
  return isEmail(email) ? undefined : 'change_Please_provide_a_valid_email_address'
}
