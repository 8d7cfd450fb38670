import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { stageOf } from '../callStage'
import { loadAccountToAct } from '../loadAccount'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountRecord } from '../records'
import { revisionOf } from '../said'

/** Asks the agency for another final account than the one that was read. Answers whether it has been told. */
export async function askRevise(account: AccountRecord, answers: Read) {
  const { id: quotationId } = account
  // A revised account can be sent back again: that is another request.
  const thing = `port agency revision ${quotationId} ${revisionOf(account)}`
  const find = async () => {
    const now = (await loadAccountToAct(quotationId, account.rfqId)).data?.account
    return now && stageOf(now) === 'toRevise' && revisionOf(now) === revisionOf(account)
  }
  const answer = await sendStep(() => PortAgencyApi.askRevise(quotationId), { thing, answers, find })
  if (answer) Toast.success(translate('PA_Send_Successfully'))
  return answer !== undefined
}
