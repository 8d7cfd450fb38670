import type { paths } from '@/finance/endpoints'
import { type Contract, namesOf } from '../contract'

type Money = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

/** `otpRef` is the `reference` under which the newest code was sent. Each code confirms one action. */
const code = 'otpCode otpRef'
const challenge = 'user email reference timing'

/** The first row says by `status` "PTG" or "PAID" that it is paid, and by `markupRate` 0.015 that 1.5 % are taken for it. */
const payment = `paymentMethod remarks details { name amount currency statusLabel type markupRate status }`
const figures = `publiclyListed pendingLitigation website? vessels totalCapacity currentAsset totalAsset currentLiability
  totalLiability lastYearRevenue lastYearProfit`
const payoutAccount = `id currency localCurrency accountName bankName swift accountNumber bankAddress1 bankAddress2
  bankAddress3 interBankName interSwift`

const period = 'companyId startDate endDate pageNumber size'
const repayment = 'paymentIds payer companyId accountNumber repayAmount'
const remittance = 'sourceBank remittanceDate transactionReference remarks attachments'

/** What the operator's servers are sent, and what they answer. Amounts are in US dollars, times in milliseconds. */
export const contract: Money = {
  sendOTP: { answers: challenge },

  // The payment page of all businesses. `status` and `applyCredit` are booleans, `rate` is a share.
  paymentMethodStrategy: {
    sends:
      'payerCompanyId payeeCompanyId? platEntity bizMode buType amount txCurrency orderNo? txType txPath',
    answers: `id alias toolName status availableBalance creditCurrency applyCredit description
      accountInfos rate`,
  },
  ...each({ answers: 'orderId thirdPayOrderId' }, 'payQuotaion', 'payMsQuotation', 'payCWQuotation'),
  paypalCreateOrder: { answers: 'orderId thirdPayOrderId' },

  // From the account that the server has chosen.
  rfqPayment: { answers: payment },
  orderPayment: { answers: payment },
  applyRFQPay: { sends: `${code} quotationId` },
  applyOrderPay: { sends: `${code} orderId userId` },

  // The credit line. `status` is "Active" or "NotOpen"; the id is there once the company has applied.
  getMyCredit: {
    answers: `status creditLimit creditRecordQueryId availableBalance totalUsedCredit tempCreditLimit
      tempCreditDaysRemaining overDueCredit overDueDays overDueFee cashAccount`,
  },
  // The answer is the number itself.
  getCreditBalance: {},
  ...each({ sends: `${challenge} creditLimit ${code}` }, 'applyCreditApplication', 'applyTempCredit'),
  // Both texts are empty.
  tempCreditV2: { sends: `creditLimit ${code}` },
  creditAccountApply: { sends: 'certificateUrl financialUrl otherUrl' },
  preAssessedCompany: { answers: 'dicKey display' },
  companyCreditLimit: { sends: 'phoneNumber companyId', answers: 'creditLimit mainStatus preAssessed' },
  creditSupplementInfo: { sends: `companyApplyCreditQueryId ${figures}` },
  // `documentType` is "C" for the certificate of incorporation, and "O" for any other.
  creditCompanyDocument: {
    sends: `companyApplyCreditQueryId
      companyApplyCreditDocuments { documentName documentType documentUrl }`,
  },
  companyEmailSend: { sends: 'companyApplyCreditQueryId email' },
  resetCredit: {},

  // Its bills, and their repayment. Here refusals have their reason in `errMsg`.
  getMyCreditRepaymentList: {
    sends: 'pageNum pageSize',
    answers: 'id name totalDueAmt info { title content must } moreInfo { title content must }',
  },
  applyCreditRepayment: { sends: `amount repaymentIds ${code}` },
  // `status` is "All", "Overdue" or "Normal", `repaymentStatus` "P".
  creditRepaymentList: {
    sends: `${period} status repaymentStatus`,
    answers: 'list { paymentId totalAmount accountNumber } size pageNumber total',
  },
  creditTransactionList: {
    sends: `${period} repaymentStatus?`,
    answers: `list { repaymentInfoId repaymentIntStatus repayAmount createTime repaymentMethod auditRemark }
      size pageNumber total`,
  },
  cashCurrenciesV2: { answers: 'availableBalance frozenAmount' },
  repaymentBalance: { sends: `${repayment} ${code}` },
  repaymentRemittance: { sends: `${repayment} ${remittance}` },
  repaymentBalanceAndRemittance: {
    sends: `${repayment} balanceAmount remittanceAmount ${code} ${remittance}`,
  },

  // The cash account. Currencies, and the names of bank accounts, are texts; a fee is "USD15.00".
  getCashBalance: { answers: 'currency balance' },
  getUSDCashBalance: { answers: 'balance' },
  getCashBanlanceByCurrency: { answers: 'currency balance' },
  getTopupBankInfo: { answers: 'accountName bankName swift accountNumber bankAddress' },
  ...each({}, 'getWithdrawalCurrencies', 'getWithdrawalBankAccount', 'getWithdrawalFee'),
  // `amount` is the text as typed.
  applyWithdrawal: { sends: `accountName amount currency ${code}` },
  getBankAccount: { answers: payoutAccount },
  getBankAccountCurrencies: {},
  applyBankAccountModify: { sends: `${payoutAccount} ${code}` },

  // Financings. `status` is "Outstanding", "Overdue", "Paid" or "Settled".
  getFinanceApplicationList: {
    answers: `appDetails { id financeId rfqNo charterCompanyName amount duration remainDays approvalDate dueDate
      status }`,
  },
  getFinanceDetail: { answers: 'title content must type status' },
  getFinanceRepaymentInfo: { answers: 'financeId' },
  // The answer is the amount itself.
  getFinanceRepaymentAmount: {},
  applyFinanceApplication: { sends: `financeId ${code}` },
}

const contact = `companyName contactName contactEmail contactNo contactNoCountry contactNoCode2d contactCountry?
  contactCountryId?`
const stages = 'state mainStatus'

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Money> = {
  'Do these lie on the server given here, and is the method right?': {
    ...about('sendOTP', 'applyRFQPay', 'applyOrderPay', 'payQuotaion', 'payMsQuotation', 'payCWQuotation'),
    ...about('paypalCreateOrder', 'paypalConfirm', 'getMyCredit', 'getCreditBalance'),
    ...about('applyCreditApplication', 'applyTempCredit', 'tempCreditV2', 'creditAccountApply'),
    ...about('getMyCreditRepaymentList'),
    ...about('applyCreditRepayment', 'getCashBalance', 'getUSDCashBalance', 'getCashBanlanceByCurrency'),
    ...about('getTopupBankInfo', 'getWithdrawalCurrencies', 'getWithdrawalBankAccount', 'getWithdrawalFee'),
    ...about('applyWithdrawal', 'getBankAccount', 'getBankAccountCurrencies', 'applyBankAccountModify'),
    ...about('getFinanceApplicationList', 'getFinanceDetail', 'getFinanceRepaymentInfo'),
    ...about('getFinanceRepaymentAmount', 'applyFinanceApplication', 'getSettlementList'),
  },

  'Is each one-time code good for one action only, so that it is refused once it has been used? After a lost answer, the phone sends the same call with the same code once more.':
    {
      ...about('applyWithdrawal', 'applyCreditApplication', 'applyTempCredit', 'applyCreditRepayment'),
      ...about('applyFinanceApplication', 'applyBankAccountModify', 'applyRFQPay', 'applyOrderPay'),
      ...about('repaymentBalance', 'repaymentBalanceAndRemittance', 'payQuotaion', 'payMsQuotation'),
      ...about('payCWQuotation', 'applyExchange', 'applyTransfer'),
    },
  'Is this how an order is paid, in every business and by every method? `paymentType` is the `alias` of the method, and `attachments` are the addresses of the slips of a bank transfer. Only a payment by your credit line (“CREDIT”) has a one-time code.':
    each(
      {
        sends: `source? quotationId salesOrderId? orderNo? ownerId? paymentType feeAmount? currency? paymentDesc?
          isPDA? attachments? otpCode? otpRef?`,
      },
      ...(['payQuotaion', 'payMsQuotation', 'payCWQuotation', 'paypalCreateOrder'] as const),
    ),
  'Do the rows of `accountInfos`, the account that a bank transfer goes to, have these fields? Buyers send money to what they say.':
    { paymentMethodStrategy: { answers: 'accountInfos { name content }' } },
  'Where bills are repaid from the cash account and by a bank transfer, what do you take from the account: `balanceAmount`, or only what the transfer leaves open? We send its whole balance, also where the transfer is larger than needed.':
    about('repaymentBalanceAndRemittance'),
  'After a payment at PayPal, does this say whether it has arrived? We take 0 for “paid”, and 1001 alone for “nothing was paid there, and nothing will be”: only then the user may pay in another way. After any other answer we ask again.':
    { paypalConfirm: { sends: 'thirdPayOrderId' } },
  'Does the page of the payment provider lead back to the address in its parameter `return`, which the application adds? Or does your server name the way back when it makes the order? Otherwise whoever has paid has to close that page.':
    about('paypalCreateOrder'),
  'Where a service fee is taken (`markupRate`), does the last of the `details` hold it, or does it come on top? Does it have a row of its own? How is it rounded to the cent? Is it taken from each part, too, where an order is paid in two? We send the price without it as `feeAmount`.':
    about('rfqPayment', 'orderPayment', 'payQuotaion', 'payMsQuotation', 'payCWQuotation'),
  'Can this read the quotations of every business? Where it cannot, an order is paid without a look at its present price.':
    about('rfqPayment'),

  'Which field says how far a company is with its application for a credit line (“A1” to “AC20”)? We read `state`, else `mainStatus`. Does the answer to an enquiry also have the id of the application, or only the company’s record?':
    {
      getMyCredit: { answers: stages },
      companyCreditLimit: { answers: `${stages} companyApplyCreditQueryId` },
      creditSupplementInfo: { answers: `${stages} companyApplyCreditQueryId creditLimit` },
    },
  'Where a user has no company, by what do you know the one that was found by its name (`dicKey` and `display`) when its credit limit is asked for? We send its name alone.':
    about('companyCreditLimit', 'preAssessedCompany'),
  'Does the contact of a company go along under these names?': each(
    { sends: contact },
    ...(['companyCreditLimit', 'creditSupplementInfo'] as const),
  ),

  'Does each unpaid bill in this list also have a name, its due date, and “Overdue” or “Normal” as its `status`?':
    {
      creditRepaymentList: { answers: 'list { name status dueDate }' },
    },
  'Is the currency that these are about sent under this name?': each(
    { sends: 'currency' },
    ...(['getCashBanlanceByCurrency', 'getWithdrawalBankAccount', 'getWithdrawalFee'] as const),
  ),
  'Do your servers exchange money of the cash account, and send it to other companies? Then the settings need the paths of these operations, and we need to know their fields.':
    {
      getExchangeRate: { sends: 'fromCurrency toCurrency', answers: 'rate referenceRate' },
      applyExchange: { sends: `fromCurrency toCurrency amount rate ${code}` },
      applyTransfer: { sends: `companyName currency amount ${code}` },
    },

  'Is this how the applications for financings are asked for, and one of them by its id? Does each say by `applicationStatus` (“APD”, “PED”, “QFD” or “RJT”) how far it is, and why by `remark`?':
    {
      getFinanceApplicationList: {
        sends: 'pageNum pageSize id?',
        answers: 'appDetails { applicationStatus remark }',
      },
    },
  'Do the financings that can be repaid have the same fields as in the list of all?': {
    getFinanceRepaymentInfo: {
      answers: 'rfqNo charterCompanyName amount duration remainDays approvalDate dueDate',
    },
  },
  'Is this how settlements are asked for, and do they have these fields?': {
    getSettlementList: {
      sends: 'pageNum pageSize startDate endDate',
      answers: 'plist { orderNo payer amount currency date }',
    },
  },
}
