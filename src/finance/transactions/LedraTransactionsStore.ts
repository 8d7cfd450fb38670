import { type CreditTransaction, LedraApi } from '../LedraApi'
import { DatedRows } from './DatedRows'
import { RepaymentStatus } from './repaymentKinds'

/** The company's repayments of the credit line. */
export class LedraTransactionsStore extends DatedRows<CreditTransaction, number | undefined> {
  constructor() {
    super(
      RepaymentStatus.ALL,
      (query, repaymentStatus) => LedraApi.requestTransactions({ ...query, repaymentStatus }),
      ({ repaymentInfoId }) => repaymentInfoId,
    )
  }
}
