import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { openFile } from '@/kit/files/files'
import { PortAgencyApi } from '../PortAgencyApi'

/** What was estimated, or what the call has cost, as a document. */
export async function openAsDocument(quotationId: string, isFinal: boolean) {
  const { downloadFdaQuotation, downloadQuotation } = PortAgencyApi
  const answer = await (isFinal ? downloadFdaQuotation : downloadQuotation)(quotationId)
  if (!isDone(answer)) return
  if (answer.data) openFile({ url: answer.data, type: 'application/pdf' })
  else Toast.fail()
}
