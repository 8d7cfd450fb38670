import type { CallRow } from './records'

type Stage = Pick<CallRow, 'status' | 'paymentStatus' | 'operationStatus' | 'isOutdated'>

/** What the vessel has cost is there, and not only what was estimated. */
export const hasFinal = ({ status }: Stage) => status === 'V' || status === 'Z'

/** The estimate is accepted, and has to be paid before anything is done for the vessel. */
export const isUnpaid = ({ status, paymentStatus }: Stage) => status === 'A' && paymentStatus === 'PPM'

/** The owner has asked for another final account. */
export const isToRevise = ({ status, operationStatus }: Stage) => status === 'V' && operationStatus === 5

/** Of a completed call, a balance is left. */
export const isOwed = ({ status, paymentStatus }: Stage) =>
  status === 'Z' && (paymentStatus === 'PRP' || paymentStatus === 'PPC')

/** What a call waits for, where its status does not say it: the key of a text. */
export function waitsFor(stage: Stage) {
  if (isUnpaid(stage)) return 'PA_waitting_payment'
  if (isToRevise(stage)) return 'PA_revision_asked'
  if (stage.isOutdated) return 'PA_to_be_revised'
  return isOwed(stage) ? 'PA_balance_due' : undefined
}
