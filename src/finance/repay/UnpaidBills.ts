import { translate } from '@/i18n/translate'
import { LedraApi, type UnpaidBill } from '../LedraApi'
import { DatedRows } from '../transactions/DatedRows'
import { BillChoice } from './BillChoice'

export const CreditBillStatus = { All: 'All', Overdue: 'Overdue', Normal: 'Normal' } as const
type Status = (typeof CreditBillStatus)[keyof typeof CreditBillStatus]

export const getCreditBillStatusArray = (): { key: string; value: Status }[] => [
  { key: translate('lang_All'), value: CreditBillStatus.All },
  { key: translate('paymentFinance_Overdue'), value: CreditBillStatus.Overdue },
]

/** What the company still owes by credit, and the bills among them that are to be repaid. */
export class UnpaidBills extends DatedRows<UnpaidBill, Status> {
  readonly choice = new BillChoice(this.pages, ({ totalAmount }) => totalAmount ?? 0)

  /** Of the credit line, as the first row of the list tells it. */
  get accountNumber() {
    return this.pages.list[0]?.accountNumber
  }

  constructor() {
    super(
      CreditBillStatus.All,
      (query, status) => LedraApi.getCreditRepaymentList({ ...query, status, repaymentStatus: 'P' }),
      ({ paymentId }) => paymentId,
    )
  }
}
