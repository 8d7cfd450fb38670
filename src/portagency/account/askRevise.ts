import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { type Read, sendStep } from '@/rfq'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountRecord } from '../records'
import { revisionOf } from '../said'

/** Asks the agency for another final account than the one that was read. Answers whether it has been told. */
export async function askRevise(account: AccountRecord, answers: Read) {
  const { id: quotationId } = account
  // A revised account can be sent back again: that is another request.
  const thing = `port agency revision ${quotationId} ${revisionOf(account)}`
  const answer = await sendStep(() => PortAgencyApi.askRevise(quotationId), { thing, answers })
  if (answer) Toast.success(translate('PA_Send_Successfully'))
  return answer !== undefined
}
