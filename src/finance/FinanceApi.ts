import { readAs, send, wholeList, wholeRecord, withIds, withUser } from '@/core/api/calls'
import { paths } from './endpoints'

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
  status?: string
  /** There once the company has applied. */
  creditRecordQueryId?: string
  /** How far the application has come, under one of two names. */
  state?: string
  mainStatus?: string
  /** While the account is not open, the indicative limit. */
  creditLimit?: number
  tempCreditLimit?: number
  availableBalance?: number
  totalUsedCredit?: number
  tempCreditDaysRemaining?: number
  overDueCredit?: number
  overDueFee?: number
  overDueDays?: number
  /** The cash account's balance. */
  cashAccount?: number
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
  name?: string
  totalDueAmt?: number
  info?: DisplayItem[]
  moreInfo?: DisplayItem[]
}

export interface ReceivingBank {
  accountName?: string
  bankName?: string
  swift?: string
  accountNumber?: string
  bankAddress?: string
}

export interface PayoutAccount {
  id: string
  currency: string
  localCurrency: boolean
  /** The holder. */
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

/** On what terms money is lent to the company for one of its deals. */
export interface FinancingTerms {
  financeId?: string
  rfqNo?: string
  charterCompanyName?: string
  /** As it is shown. */
  amount?: string
  /** Days. */
  duration?: number
  /** Until the due date; this and the dates are there once it is approved. */
  remainDays?: number
  approvalDate?: string
  dueDate?: string
  /** "Outstanding", "Overdue", "Paid" or "Settled"; empty before it is approved. */
  status?: string
  /** "APD", "PED", "QFD" or "RJT". */
  applicationStatus?: string
  /** Why it was refused, or what is still missing. */
  remark?: string
}

/** In the list of all that the company has applied for. */
export interface Financing extends FinancingTerms {
  id: string
}

/** In the list of those that can be repaid. */
export interface FinancingDue extends FinancingTerms {
  financeId: string
}

/** Something sold, for which the money has come. */
export interface Settlement {
  orderNo?: string
  payer?: string
  amount?: number
  currency?: string
  /** The moment at which it came. */
  date?: string
}

interface Quote {
  rate: number
  /** What banks give, where the server knows it. */
  referenceRate?: number
}

interface Exchange {
  fromCurrency: string
  toCurrency: string
  amount: string
  /** As it was quoted: another one is refused. */
  rate: number
}

/** An amount of a record that is paid from an account. */
export interface PaymentRow {
  name?: string
  amount?: number
  currency?: string
  statusLabel?: string
  /** "total" marks the sum, which comes last. */
  type?: string
  /** A share of the amount; only the first row has it. */
  markupRate?: number | null
  /** "PTG" and "PAID" are paid; of the first row. */
  status?: string
}

export interface PaymentInfo {
  /** "CASH", or else the credit account. */
  paymentMethod?: string
  remarks?: string
  details?: PaymentRow[]
}

type Query = Record<string, unknown>

/** These lists come page by page, and are shown and summed as a whole. */
const ALL_ROWS = { pageNum: 1, pageSize: 1000 }

/** The caller shows a refusal itself. */
const confirming = { errors: false }

export const FinanceApi = {
  sendOTP: () => send<OtpChallenge>(paths.sendOTP),
  applyCreditApplication: (application: OtpCode & { creditLimit: string }) =>
    send(paths.applyCreditApplication, application, confirming),
  applyTempCredit: (application: OtpCode & { creditLimit: string }) =>
    send(paths.applyTempCredit, application, confirming),
  /** The same without a code, which this server takes as empty texts. */
  tempCreditV2: (creditLimit: string) => send(paths.tempCreditV2, { creditLimit, otpCode: '', otpRef: '' }),
  /** Addresses of the company's papers. */
  creditAccountApply: (papers: { certificateUrl?: string; financialUrl?: string; otherUrl?: string }) =>
    send(paths.creditAccountApply, papers),
  applyCreditRepayment: (repayment: OtpCode & { amount: number; repaymentIds: string[] }) =>
    send(paths.applyCreditRepayment, repayment, confirming),
  applyFinanceApplication: (repayment: OtpCode & { financeId: string }) =>
    send(paths.applyFinanceApplication, repayment, confirming),
  applyWithdrawal: (withdrawal: OtpCode & { accountName: string; amount: string; currency: string }) =>
    send(paths.applyWithdrawal, withdrawal, confirming),
  applyBankAccountModify: (account: OtpCode & PayoutAccount) =>
    send(paths.applyBankAccountModify, account, confirming),
  applyRFQPay: (payment: OtpCode & { quotationId: string }) => send(paths.applyRFQPay, payment, confirming),
  applyOrderPay: (payment: OtpCode & { orderId: string; userId: string }) =>
    send(paths.applyOrderPay, payment, confirming),

  getMyCredit: () => wholeRecord(send<CreditAccount>(paths.getMyCredit, confirming)),
  getCreditBalance: () => send<number>(paths.getCreditBalance),
  getMyCreditRepaymentList: (page: { pageNum: number; pageSize: number }) =>
    wholeList(send<CreditBill[]>(paths.getMyCreditRepaymentList, { parameters: page })),

  getCashBalance: () => wholeList(send<CurrencyBalance[]>(paths.getCashBalance, confirming)),
  getUSDCashBalance: () => send<{ balance: number }>(paths.getUSDCashBalance),
  getCashBanlanceByCurrency: (currency: string) =>
    wholeRecord(send<CurrencyBalance>(paths.getCashBanlanceByCurrency, { parameters: { currency } })),
  getTopupBankInfo: () => send<ReceivingBank>(paths.getTopupBankInfo),
  getWithdrawalCurrencies: () => wholeList(send<string[]>(paths.getWithdrawalCurrencies)),
  /** Names of the user's accounts for a currency. */
  getWithdrawalBankAccount: (currency: string) =>
    wholeList(send<string[]>(paths.getWithdrawalBankAccount, { parameters: { currency }, ...confirming })),
  /** The currency's three letters, and the amount after them. */
  getWithdrawalFee: (currency: string) => send<string>(paths.getWithdrawalFee, { parameters: { currency } }),
  getExchangeRate: (fromCurrency: string, toCurrency: string) =>
    send<Quote>(paths.getExchangeRate, { parameters: { fromCurrency, toCurrency } }),
  applyExchange: (exchange: OtpCode & Exchange) => send(paths.applyExchange, exchange, confirming),
  applyTransfer: (transfer: OtpCode & { companyName: string; currency: string; amount: string }) =>
    send(paths.applyTransfer, transfer, confirming),
  getBankAccount: () =>
    readAs(wholeList(send<PayoutAccount[]>(paths.getBankAccount, confirming)), (accounts) =>
      // Some servers send it as a number.
      accounts.map((account) => ({ ...account, accountNumber: String(account.accountNumber ?? '') })),
    ),
  getBankAccountCurrencies: () => wholeList(send<string[]>(paths.getBankAccountCurrencies, confirming)),

  getFinanceApplicationList: (query: Query) =>
    send<{ appDetails?: Financing[] }>(paths.getFinanceApplicationList, {
      parameters: { ...ALL_ROWS, ...query },
    }),
  getFinanceDetail: (financeId: string) => send<DisplayItem[]>(withIds(paths.getFinanceDetail, financeId)),
  getFinanceRepaymentInfo: () => wholeList(send<FinancingDue[]>(paths.getFinanceRepaymentInfo)),
  getFinanceRepaymentAmount: (financeId: string) =>
    send<number>(withIds(paths.getFinanceRepaymentAmount, financeId)),
  getSettlementList: (query: Query) =>
    send<{ plist?: Settlement[] }>(paths.getSettlementList, { parameters: { ...ALL_ROWS, ...query } }),

  /** Kind 0 is an RFQ, any other an order. */
  getRFQPaymentInfo: (id: string, kind: number) =>
    kind === 0
      ? send<PaymentInfo>(withIds(paths.rfqPayment, id))
      : withUser((userId) => send<PaymentInfo>(withIds(paths.orderPayment, id, userId))),
}
