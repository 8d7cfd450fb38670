import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/rfq'
import { PortAgencyApi } from '../PortAgencyApi'

/** Asks the owner for the balance of a completed call. What is shown of it has to load again, also when it was refused. */
export async function requestPayment(quotationId: string) {
  const answer = await sendStep(() => PortAgencyApi.requestPayment(quotationId), {
    thing: `port agency balance ${quotationId}`,
  })
  if (answer) Toast.success(translate('PA_Request_Payment_Success'))
}
