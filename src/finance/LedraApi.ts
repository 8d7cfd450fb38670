import { send, wholeList, wholeRecord, withIds } from '@/core/api/calls'
import { paths } from './endpoints'
import type { OtpCode } from './FinanceApi'

export interface LedraPage<Row> {
  /** Missing where there are none. */
  list?: Row[]
  size?: number
  pageNumber?: number
  total?: number
}

export interface PageQuery {
  companyId?: string
  /** Milliseconds. */
  startDate: number
  endDate: number
  /** From 1. */
  pageNumber: number
  size: number
}

/** A bill of the credit line, repaid whole. Amounts are in US dollars, times in milliseconds. */
export interface UnpaidBill {
  paymentId: string
  totalAmount?: number
  /** Of the credit account. */
  accountNumber?: string
  name?: string
  /** "Normal" or "Overdue". */
  status?: string
  dueDate?: number
}

export interface CreditTransaction {
  repaymentInfoId?: string
  /** 2 pending, 3 failed, 4 completed; some answers have them as text. */
  repaymentIntStatus: number | string
  repayAmount: number
  createTime?: number
  /** 1 by remittance, 2 from the cash account, 3 both. */
  repaymentMethod?: number | string
  auditRemark?: string
}

/** What an enquiry brings. The application that it has begun may stand in the company's record alone. */
export interface CreditEnquiryReply {
  /** The indicative limit. */
  creditLimit?: number
  companyApplyCreditQueryId?: string
  /** How far the application has come, under one of two names. */
  state?: string
  mainStatus?: string
}

/** One that the credit service knows. */
export interface KnownCompany {
  dicKey: string
  display: string
}

interface CompanyFigures {
  companyApplyCreditQueryId?: string
  publiclyListed: 0 | 1
  pendingLitigation: 0 | 1
  website?: string
  vessels?: string
  totalCapacity?: string
  currentAsset?: string
  totalAsset?: string
  currentLiability?: string
  totalLiability?: string
  lastYearRevenue?: string
  lastYearProfit?: string
}

interface CreditDocument {
  documentName: string
  /** The certificate of incorporation, or another. */
  documentType: 'C' | 'O'
  documentUrl: string
}

export interface RepaymentForm {
  paymentIds: string[]
  /** The company's name. */
  payer?: string
  companyId?: string
  accountNumber?: string
  repayAmount: number
}

/** What the user says of a bank transfer. */
export interface Remittance {
  sourceBank: string
  remittanceDate: number
  transactionReference: string
  remarks: string
  /** Addresses of the bank slips. */
  attachments: string[]
}

const quiet = { errors: false }
/** The bank's answer takes its time. */
const patient = { ...quiet, timeout: 30_000 }

/** The credit line. */
export const LedraApi = {
  preAssessedCompany: (name: string) =>
    wholeList(send<KnownCompany[]>(withIds(paths.preAssessedCompany, name), quiet)),
  getCreditLimit: (contact: object) => send<CreditEnquiryReply>(paths.companyCreditLimit, contact),
  getCreditLimitByAdditionalInfo: (figures: CompanyFigures) =>
    send<CreditEnquiryReply>(paths.creditSupplementInfo, figures),
  addCreditDocument: (application: {
    companyApplyCreditQueryId?: string
    companyApplyCreditDocuments: CreditDocument[]
  }) => send(paths.creditCompanyDocument, application),
  activeLedra: (application: { companyApplyCreditQueryId?: string; email: string }) =>
    send(paths.companyEmailSend, application),
  reAssessCredit: (applicationId: string) => send(withIds(paths.resetCredit, applicationId)),

  getCreditRepaymentList: (query: PageQuery & { status: string; repaymentStatus: 'P' }) =>
    send<LedraPage<UnpaidBill>>(paths.creditRepaymentList, query, quiet),
  requestTransactions: (query: PageQuery & { repaymentStatus?: number }) =>
    send<LedraPage<CreditTransaction>>(paths.creditTransactionList, query, quiet),
  /** US dollars of the cash account: free, and promised to a repayment under check. */
  getCashCurrenciesV2: () =>
    wholeRecord(send<{ availableBalance: number; frozenAmount: number }>(paths.cashCurrenciesV2)),

  repayByBalance: (repayment: RepaymentForm & Partial<OtpCode>) =>
    send(paths.repaymentBalance, repayment, patient),
  repayByRemittance: (repayment: RepaymentForm & Partial<Remittance>) =>
    send(paths.repaymentRemittance, repayment, patient),
  repayByBalanceAndRemittance: (
    repayment: RepaymentForm &
      Partial<Remittance & OtpCode> & { balanceAmount: number; remittanceAmount: number },
  ) => send(paths.repaymentBalanceAndRemittance, repayment, patient),
}
