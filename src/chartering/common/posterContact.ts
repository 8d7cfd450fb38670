import { type Fault, missing } from '@/components/forms/Check'
import { currentUser } from '@/core/user/currentUser'
import type { Contact } from '@/kit/form/Contact'

/** Whoever posts a cargo or a vessel can be reached. Of a user the platform knows how, of a guest only what the form says. */
export function contactFault(contact: Contact): Fault | undefined {
  if (!currentUser.isLogin) {
    if (!contact.companyName) return missing('companyName', 'lang_CompanyName')
    if (!contact.contactName) return missing('contactName', 'lang_contact_person')
    if (!contact.contactNo) return missing('contactNo', 'company_profile_contact_number')
    if (!contact.contactEmail) return missing('contactEmail', 'lang_Email_box')
  }
  return contact.numberFault() ?? contact.emailFault()
}
