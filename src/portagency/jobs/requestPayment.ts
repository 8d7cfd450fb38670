import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { loadAccountToAct } from '../loadAccount'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountRecord, CallPayment } from '../records'

type Asked = Pick<AccountRecord, 'rfqId' | 'paymentStatus'>

const ASKED_FOR: CallPayment = 'PPC'

/** Asks the owner for the balance of a completed call. What is shown of it has to load again, also when it was refused. */
export async function requestPayment(quotationId: string, { rfqId, paymentStatus }: Asked) {
  const find = async () =>
    (await loadAccountToAct(quotationId, rfqId)).data?.account.paymentStatus === ASKED_FOR
  const answer = await sendStep(() => PortAgencyApi.requestPayment(quotationId), {
    thing: `port agency balance ${quotationId}`,
    // Who asks once more has read that before.
    find: paymentStatus === ASKED_FOR ? undefined : find,
  })
  if (answer) Toast.success(translate('PA_Request_Payment_Success'))
}
