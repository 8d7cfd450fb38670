import type { RouteLink } from '@/core/navigation/AppRoutes'
import { isToRevise, isUnpaid } from '../callStage'
import type { CallRow, CallStatus } from '../records'

/** What an agency does next with a job: where its card leads, and what its button says. */
interface JobStep {
  /** Translation key. */
  title: string
  link: RouteLink
}

type Job = Pick<
  CallRow,
  'rfqId' | 'supplyId' | 'quotationId' | 'status' | 'paymentStatus' | 'operationStatus' | 'acceptedDttm'
>
type Step = (job: Job & { quotationId: string }) => JobStep

const offer = ({ rfqId, supplyId, quotationId }: Job): RouteLink => [
  'PDASubmissionScreen',
  { rfqId, supplyId, quotationId },
]

const estimate: Step = ({ rfqId, quotationId }) => ({
  title: 'view',
  link: ['PDADetailsScreen', { rfqId, quotationId }],
})

const finalAccount: Step = ({ rfqId, quotationId }) => ({
  title: 'view',
  link: ['FDADetailsScreen', { rfqId, quotationId }],
})

const steps: Partial<Record<CallStatus, Step>> = {
  O: (job) => (job.acceptedDttm ? estimate(job) : { title: 'lang_Revise_Offer', link: offer(job) }),
  // Until the owner has paid, there is nothing to do.
  A: (job) =>
    isUnpaid(job)
      ? estimate(job)
      : {
          title: 'PA_FDA_button_Title',
          link: ['FDASubmissionScreen', { rfqId: job.rfqId, quotationId: job.quotationId }],
        },
  V: (job) =>
    isToRevise(job)
      ? {
          title: 'PA_Submit_Revised_FDA',
          link: ['FDASubmissionScreen', { rfqId: job.rfqId, quotationId: job.quotationId }],
        }
      : finalAccount(job),
  Z: finalAccount,
}

export function jobStep(row: Job): JobStep | undefined {
  const { quotationId, status } = row
  if (quotationId) return steps[status]?.({ ...row, quotationId })
  return status === 'O' ? { title: 'lang_Make_Offer', link: offer(row) } : undefined
}
