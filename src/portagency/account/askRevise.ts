import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { type Read, sendStep } from '@/rfq'
import { PortAgencyApi } from '../PortAgencyApi'

/** Asks the agency for another final account than the one that was read. Answers whether it has been told. */
export async function askRevise(quotationId: string, answers: Read) {
  const thing = `port agency revision ${quotationId}`
  const answer = await sendStep(() => PortAgencyApi.askRevise(quotationId), { thing, answers })
  if (answer) Toast.success(translate('PA_Send_Successfully'))
  return answer !== undefined
}
