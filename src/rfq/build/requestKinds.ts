import { companyMay } from '@/account'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import type { RequestKind, Trade } from '../trade/Trade'
import { loadTrade } from '../trade/trades'

/** What can be written in a line. A part without a form of its own has that of the line. */
export const requestIn = ({ requests = {} }: Trade, line = '', part = ''): RequestKind | undefined =>
  requests[part] ?? requests[line]

export const titleOf = (kind?: RequestKind) => (kind ? translate(kind.title) : 'RFQ (Other)')

/** Whether the user may write this request; a refusal says why. Guests are asked once they have signed in. */
export async function mayRequest(line: string, part?: string) {
  const action = requestIn(await loadTrade(line), line, part)?.action
  return !action || !currentUser.isLogin || companyMay(action)
}
