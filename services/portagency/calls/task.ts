/*
 * Picks the one thing the owner of a call should act on, in a fixed order: offers to look at, then
 * money owed, then a final account to confirm. If none applies, the result is undefined.
 */
import { idAs } from '../../market/deals'
import { quotationIdOf } from '../../market/quotationIds'
import {
  type AgencyAccount,
  acceptedFor,
  accountsFor,
  type Call,
  finalOf,
  hasOffer,
  owedFor,
} from './records'

/** What the owner of a call has to do next, for the home screen. */
export function taskOf(call: Call) {
  const account = acceptedFor(call)
  const offers = call.status === 'O' ? accountsFor(call).filter(hasOffer) : []
  const { vesselName, optPortName: portName, eta } = call.details
  const shared = { rfqId: call.id, rfqNo: call.no, vesselName, portName, eta }
  const ids = (bid: AgencyAccount) => ({ quotationId: quotationIdOf(bid), supplyId: idAs('supplyId', bid) })
  const [first] = offers
  // Opens the first offer, while the count covers them all.
  if (first)
    return {
      type: 'PA',
      details: { ...shared, ...ids(first), status: 'O', quotationCount: offers.length },
    }
  if (!account) return undefined
  const owed = owedFor(account)
  if (owed) return { type: 'PA', details: { ...shared, ...ids(account), status: 'A', totalAmount: owed } }
  // While a revision is awaited, the next move is the agency's, so the owner gets no task.
  if (account.status !== 'V' || account.details.isToRevise) return undefined
  const { ata, atd, paid: actualPaidAmount } = account.details
  return {
    type: 'PA',
    details: {
      ...shared,
      ...ids(account),
      status: 'V',
      ata,
      atd,
      actualPaidAmount,
      finalActualAmount: finalOf(account),
    },
  }
}
