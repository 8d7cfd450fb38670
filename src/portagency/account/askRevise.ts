import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { type Read, sendStep } from '@/rfq'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountRecord } from '../records'

/** Asks the agency for another final account than the one that was read. Answers whether it has been told. */
export async function askRevise({ id: quotationId, updateTime }: AccountRecord, answers: Read) {
  // A revised account can be sent back again: that is another request.
  const thing = `port agency revision ${quotationId} ${updateTime}`
  const answer = await sendStep(() => PortAgencyApi.askRevise(quotationId), { thing, answers })
  if (answer) Toast.success(translate('PA_Send_Successfully'))
  return answer !== undefined
}
