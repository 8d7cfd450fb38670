import { saidOf, textsIn } from '../market/texts'
import { notify } from '../records/notifications'
import { users } from '../records/users'

/** Whoever belongs to a company reads what was done with its money, also when the answer has never reached a phone. */
export function tell(companyId: string, titleKey: string, what: string) {
  const content = (language = 'en') => saidOf(language, textsIn(language)(titleKey), what)
  for (const user of users) if (user.companyId === companyId) notify(user.id, content, 'Cash_Account')
}
