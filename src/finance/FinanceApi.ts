import { business, pathOf, withUser } from '@/core/api/calls'
import * as paths from './endpoints'

/** The code that confirms a money action, and the reference it was sent under. */
export interface OtpCode {
  otpCode: string
  otpRef: string
}

export interface OtpChallenge {
  user: string
  /** Where the code went. */
  email: string
  /** Sent back as `otpRef`. */
  reference: string
  timing: number
}

/** Amounts are in US dollars. */
export interface CreditAccount {
  /** "Active", "NotOpen" or another state. */
  status: string
  /** There once the company has applied. */
  creditRecordQueryId?: string
  creditLimit: number
  tempCreditLimit: number
  availableBalance: number
  totalUsedCredit: number
  tempCreditDaysRemaining: number
  creditPeriod: number
  interestRate: number
  overDueCredit: number
  overDueFee: number
  overDueDays: number
  /** The cash account's balance. */
  cashAccount: number
}

export interface CurrencyBalance {
  currency: string
  balance: number | string
}

export interface DisplayItem {
  title: string
  content: string
  must?: boolean
  type?: string
  status?: string
}

export interface CreditBill {
  id: string
  name: string
  totalDueAmt: number
  info: DisplayItem[]
  moreInfo: DisplayItem[]
}

export interface ReceivingBank {
  accountName: string
  bankName: string
  swift: string
  accountNumber: string
  bankAddress: string
}

export interface PayoutAccount {
  id: string
  currency: string
  localCurrency: string
  accountName: string
  bankName: string
  swift: string
  accountNumber: string
  bankAddress1: string
  bankAddress2: string
  bankAddress3: string
  interBankName: string
  interSwift: string
}

export interface FinanceItem {
  financeId: string
  [field: string]: unknown
}

export interface PaymentInfo {
  paymentMethod: string
  paymentStatus: string
  paymentStatusDesc: string
  remarks: string
  termAgreed?: boolean
  details?: {
    name: string
    amount: number
    currency: string
    statusLabel: string
    type: string
    markupRate: number
    status: string
  }[]
}

type Query = Record<string, unknown>

/** The confirming screen shows a refusal itself. */
const confirming = { errors: false }

export const FinanceApi = {
  sendOTP: () => business.post<OtpChallenge>(paths.sendOTP),
  applyCreditApplication: (application: OtpCode & { creditLimit: string }) =>
    business.post(paths.applyCreditApplication, application, confirming),
  applyTempCredit: (application: OtpCode & { creditLimit: string }) =>
    business.post(paths.applyTempCredit, application, confirming),
  applyCreditRepayment: (repayment: OtpCode & { amount: number; repaymentIds: string[] }) =>
    business.post(paths.applyCreditRepayment, repayment, confirming),
  applyFinanceApplication: (repayment: OtpCode & { financeId: string }) =>
    business.post(paths.applyFinanceApplication, repayment, confirming),
  applyWithdrawal: (withdrawal: OtpCode & { accountName: string; amount: string; currency: string }) =>
    business.post(paths.applyWithdrawal, withdrawal, confirming),
  applyBankAccountModify: (account: OtpCode & PayoutAccount) =>
    business.post(paths.applyBankAccountModify, account, confirming),
  applyRFQPay: (payment: OtpCode & { quotationId: string }) =>
    business.post(paths.applyRFQPay, payment, confirming),
  applyOrderPay: (payment: OtpCode & { orderId: string; userId: string }) =>
    business.post(paths.applyOrderPay, payment, confirming),

  getMyCredit: () => business.get<CreditAccount>(paths.getMyCredit, confirming),
  getCreditBalance: () => business.get<number>(paths.getCreditBalance),
  getMyCreditRepaymentList: (page: { pageNum: number; pageSize: number }) =>
    business.get<CreditBill[]>(paths.getMyCreditRepaymentList, { parameters: page }),

  getCashBalance: () => business.get<CurrencyBalance[]>(paths.getCashBalance, confirming),
  getUSDCashBalance: () => business.get<{ balance: number }>(paths.getUSDCashBalance),
  getCashBanlanceByCurrency: (currency: string) =>
    business.get<CurrencyBalance>(paths.getCashBanlanceByCurrency, { parameters: { currency } }),
  getTopupBankInfo: () => business.get<ReceivingBank>(paths.getTopupBankInfo),
  getWithdrawalCurrencies: () => business.get<string[]>(paths.getWithdrawalCurrencies),
  /** Names of the user's accounts for a currency. */
  getWithdrawalBankAccount: (currency: string) =>
    business.get<string[]>(paths.getWithdrawalBankAccount, { parameters: { currency }, ...confirming }),
  /** The currency's three letters, and the amount after them. */
  getWithdrawalFee: (currency: string) =>
    business.get<string>(paths.getWithdrawalFee, { parameters: { currency } }),
  getBankAccount: () => business.get<PayoutAccount[]>(paths.getBankAccount),
  getBankAccountCurrencies: () => business.get<string[]>(paths.getBankAccountCurrencies),

  getFinanceApplicationList: (query: Query) =>
    business.get<{ appDetails: FinanceItem[] }>(paths.getFinanceApplicationList, { parameters: query }),
  getFinanceDetail: (financeId: string) =>
    business.get<DisplayItem[]>(pathOf(paths.getFinanceDetail, financeId)),
  getFinanceRepaymentInfo: () => business.get<FinanceItem[]>(paths.getFinanceRepaymentInfo),
  getFinanceRepaymentAmount: (financeId: string) =>
    business.get<number>(pathOf(paths.getFinanceRepaymentAmount, financeId)),
  getSettlementList: (query: Query) =>
    business.get<{ plist: FinanceItem[] }>(paths.getSettlementList, { parameters: query }),

  /** Kind 0 is an RFQ, any other an order. */
  getRFQPaymentInfo: (id: string, kind: number) =>
    kind === 0
      ? business.get<PaymentInfo>(pathOf(paths.rfqPayment, id))
      : withUser((userId) => business.get<PaymentInfo>(pathOf(paths.orderPayment, id, userId))),
}
