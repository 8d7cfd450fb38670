/*
 * Describes the money operations as data: what each is for, which fields it sends and answers, and
 * which of this is still a guess or a question to the operator. Nothing here makes a call; the
 * tables are put together once, when the module loads, from strings that several operations share.
 * One operation can stand in several tables: `getMyCredit` has its fields in `contract`, is listed
 * in `unplaced`, and has two more fields under a question in `assumed`. The shared strings have to
 * stand above the tables that use them, because a `const` cannot be read before its line has run.
 */
import type { paths } from '@/finance/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * A table of this type may leave operations out: `contract` has no entry for `getExchangeRate` or
 * `paypalConfirm`, and still compiles. `purposes` is a full `Record` instead, so a new key in
 * `paths` stops the build until it has its sentence there, while nothing reminds anyone to add its
 * fields here. An entry may have `sends`, `answers`, both or neither, as `getCreditBalance` shows.
 * The import is of types alone, so the endpoints are not loaded at run time on account of this
 * module.
 */
type Money = Contract<typeof paths>
/**
 * `each` takes one entry and the operations that share it; `about` takes names alone, for
 * operations that are listed without fields. Both results are spread into object literals, where a
 * later key replaces an earlier one and the two are not merged. If `payQuotaion` were given
 * `answers` by one spread and `sends` by a second in the same table, only the second would remain.
 * Fields for an operation that already has an entry in a table therefore belong in that entry.
 */
const { each, about } = namesOf<typeof paths>()

/** `otpRef` is the `reference` under which the newest code was sent. Each code confirms one action. */
const code = 'otpCode otpRef'
/**
 * These are the four keys with which `sendCode` answers, so a name changed there has to change
 * here. The string works in both directions: `sendOTP` answers with it, and
 * `applyCreditApplication` and `applyTempCredit` send it back next to `code`. The same reference
 * then travels twice in those two calls, as `reference` and as `otpRef`; `spend` looks at `otpRef`
 * alone to find the code.
 */
const challenge = 'user email reference timing'

/**
 * Names in braces are the fields of the rows under the name before them, so `status` and
 * `markupRate` belong to a row of `details`, not to the answer itself. The first row decides for
 * the whole payment: “PTG” or “PAID” there means paid. A `markupRate` of 0.015 on 200.00 makes a
 * fee of 3.00, but whether the rows already hold that fee is an open question in `assumed`, so no
 * code should rely on either reading.
 */
const payment = `paymentMethod remarks details { name amount currency statusLabel type markupRate status }`
/**
 * What a company tells about itself, sent by `creditSupplementInfo` after the id of its
 * application. The template literal runs over two lines, so its line break and indentation are
 * part of the string: whatever takes the names apart has to split at any run of white space, not
 * at single blanks. The question mark belongs to the notation and not to the name: `website?` is
 * the field `website`, which may be left out, while the other names here have no such mark.
 */
const figures = `publiclyListed pendingLitigation website? vessels totalCapacity currentAsset totalAsset currentLiability
  totalLiability lastYearRevenue lastYearProfit`
/**
 * One list for both directions: `getBankAccount` answers with it, and `applyBankAccountModify`
 * sends it together with a code, so a field added here is added to both. What an empty `id` does
 * when it is sent is still a question in `assumed`. A withdrawal does not use the `id`: it sends
 * `accountName` and `currency`, and `withdraw` looks for an account of the company that matches
 * both. The account for top-ups has a list of its own, with a single `bankAddress`.
 */
const payoutAccount = `id currency localCurrency accountName bankName swift accountNumber bankAddress1 bankAddress2
  bankAddress3 interBankName interSwift`

/**
 * Shared by the two lists of the credit line that are asked for between two dates,
 * `creditRepaymentList` and `creditTransactionList`. They count pages by `pageNumber` and `size`,
 * and answer under the same two names. Other lists, such as `getMyCreditRepaymentList` and
 * `getSettlementList`, send `pageNum` and `pageSize`, so this string cannot stand in for theirs.
 * Each user adds its own filter after a blank, without which `size` and `status` would run
 * together into one name.
 */
const period = 'companyId startDate endDate pageNumber size'
/**
 * The common part of three ways to repay orders on the credit line. `repaymentBalance` adds a
 * code, `repaymentRemittance` adds the details of a transfer, and `repaymentBalanceAndRemittance`
 * adds both, with `balanceAmount` and `remittanceAmount` for the two parts. A field added here
 * reaches all three. `applyCreditRepayment` stays apart: it names its bills `repaymentIds` and its
 * sum `amount`, where these calls say `paymentIds` and `repayAmount`.
 */
const repayment = 'paymentIds payer companyId accountNumber repayAmount'
/**
 * Goes with the two repayments that involve a bank transfer. `repaymentRemittance` sends it
 * without `code`, as no money leaves the cash account there; the mixed repayment takes part of the
 * sum from that account and so sends both. Orders paid by bank transfer do not use this string:
 * their slips go under an optional `attachments` in the entry that `assumed` gives to
 * `payQuotaion` and its like.
 */
const remittance = 'sourceBank remittanceDate transactionReference remarks attachments'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  paymentMethodStrategy:
    'the ways to pay one order, with what the payer has there and the account for a bank transfer; `status` and `applyCredit` are booleans, `rate` is a share',
  sendOTP:
    'sends the user a one-time code by e-mail, which confirms one action; it goes back as `otpCode`, its `reference` as `otpRef`',
  applyRFQPay: 'pays an accepted quotation from the account that the server has chosen, with a one-time code',
  applyOrderPay:
    'pays an order of supplies from the account that the server has chosen, with a one-time code',
  payQuotaion: 'pays bunkers, ship supplies or a port call, by the method that the buyer has chosen',
  payMsQuotation: 'pays a marine service or cash to a master, by the method that the buyer has chosen',
  payCWQuotation:
    'pays training courses and other orders of crewing, by the method that the buyer has chosen',
  paypalCreateOrder:
    'begins a payment at PayPal, for bunkers or a port call; `thirdPayOrderId` is its order there',
  paypalConfirm: 'asks whether a payment at PayPal has arrived',
  rfqPayment:
    'what an accepted quotation costs, line by line; in the first line, `status` “PTG” or “PAID” means paid, and `markupRate` 0.015 a fee of 1.5 %',
  orderPayment:
    'what an order of supplies costs, line by line; `status` and `markupRate` of the first line as for a quotation',

  getMyCredit:
    'the credit line of the user’s company, in US dollars: limit, used, left, overdue; `status` is “Active” or “NotOpen”, and the id of the application is there once there is one',
  getCreditBalance: 'how much of the credit line is left: the answer is the number itself',
  applyCreditApplication: 'asks for a higher limit of the credit line, for good, with a one-time code',
  applyTempCredit: 'asks for a higher limit of the credit line, for a while, with a one-time code',
  tempCreditV2:
    'asks for a higher limit for a while on the way to a payment; both texts of the code are empty',
  creditAccountApply:
    'sends the papers of a company that applies for a credit line: certificate, financial report, others',
  getMyCreditRepaymentList: 'the unpaid bills of the credit line',
  applyCreditRepayment:
    'repays bills of the credit line from the cash account, with a one-time code; a refusal has its reason in `errMsg`',

  getCashBalance: 'what the cash account holds, in each currency',
  getUSDCashBalance: 'what the cash account holds in US dollars',
  getCashBanlanceByCurrency: 'what the cash account holds in one currency',
  getTopupBankInfo: 'the bank account to which users transfer money to top up their cash account',
  getWithdrawalCurrencies: 'the currencies in which money can be withdrawn from the cash account, as texts',
  getWithdrawalBankAccount:
    'the names of the user’s bank accounts that take withdrawals in one currency, as texts',
  getWithdrawalFee: 'what a withdrawal in one currency costs, as the text “USD15.00”',
  applyWithdrawal:
    'withdraws money from the cash account to a bank account, with a one-time code; `amount` is the text as typed',
  getExchangeRate: 'the rate at which the cash account exchanges one currency for another',
  applyExchange: 'exchanges money within the cash account, with a one-time code',
  applyTransfer: 'sends money from the cash account to another company, with a one-time code',
  getBankAccount: 'the user’s own bank accounts, to which withdrawals go',
  getBankAccountCurrencies: 'the currencies that the user’s own bank accounts may have, as texts',
  applyBankAccountModify: 'asks for a change of the user’s own bank account, with a one-time code',

  getFinanceApplicationList:
    'the financings of charters that a company has applied for; `status` is “Outstanding”, “Overdue”, “Paid” or “Settled”',
  getFinanceDetail: 'one financing of a charter, as rows of title and content',
  getFinanceRepaymentInfo: 'the financings of charters that can be repaid now',
  getFinanceRepaymentAmount:
    'what it takes to repay one financing of a charter: the answer is the amount itself',
  applyFinanceApplication: 'repays one financing of a charter, with a one-time code',
  getSettlementList: 'what payers have settled, between two days',

  preAssessedCompany: 'companies whose credit was assessed in advance, by a part of their name',
  resetCredit: 'has an application for the credit line assessed once more',

  companyCreditLimit: 'asks which credit limit a company gets, by its contact alone',
  creditSupplementInfo:
    'adds the figures of a company to its application for the credit line: ships, assets, revenue',
  creditCompanyDocument:
    'adds papers to a company’s application for the credit line; `documentType` is “C” for the certificate of incorporation, and “O” for any other',
  companyEmailSend: 'takes up the credit line that a company was granted, with the e-mail address for it',
  creditRepaymentList:
    'the unpaid orders of a company on the credit line, for repayment; `status` is “All”, “Overdue” or “Normal”, `repaymentStatus` “P”',
  creditTransactionList:
    'the repayments that a company has made on the credit line, and whether each was approved',
  cashCurrenciesV2: 'how much of the cash account is free for a repayment, and how much is frozen',
  repaymentBalance: 'repays orders on the credit line from the cash account, with a one-time code',
  repaymentRemittance: 'repays orders on the credit line by a bank transfer, with its slip',
  repaymentBalanceAndRemittance:
    'repays orders on the credit line from the cash account, and the rest by a bank transfer',
}

/** What the operator's servers are sent, and what they answer. Amounts are in US dollars, times in milliseconds. */
export const contract: Money = {
  sendOTP: { answers: challenge },

  paymentMethodStrategy: {
    sends:
      'payerCompanyId payeeCompanyId? platEntity bizMode buType amount txCurrency orderNo? txType txPath',
    answers: `id alias toolName status availableBalance creditCurrency applyCredit description
      accountInfos rate`,
  },
  ...each({ answers: 'orderId thirdPayOrderId' }, 'payQuotaion', 'payMsQuotation', 'payCWQuotation'),
  paypalCreateOrder: { answers: 'orderId thirdPayOrderId' },

  rfqPayment: { answers: payment },
  orderPayment: { answers: payment },
  applyRFQPay: { sends: `${code} quotationId` },
  applyOrderPay: { sends: `${code} orderId userId` },

  // The credit line.
  getMyCredit: {
    answers: `status creditLimit creditRecordQueryId availableBalance totalUsedCredit tempCreditLimit
      tempCreditDaysRemaining overDueCredit overDueDays overDueFee cashAccount`,
  },
  getCreditBalance: {},
  ...each({ sends: `${challenge} creditLimit ${code}` }, 'applyCreditApplication', 'applyTempCredit'),
  tempCreditV2: { sends: `creditLimit ${code}` },
  creditAccountApply: { sends: 'certificateUrl financialUrl otherUrl' },
  preAssessedCompany: { answers: 'dicKey display' },
  companyCreditLimit: { sends: 'phoneNumber companyId', answers: 'creditLimit mainStatus preAssessed' },
  creditSupplementInfo: { sends: `companyApplyCreditQueryId ${figures}` },
  creditCompanyDocument: {
    sends: `companyApplyCreditQueryId
      companyApplyCreditDocuments { documentName documentType documentUrl }`,
  },
  companyEmailSend: { sends: 'companyApplyCreditQueryId email' },
  resetCredit: {},

  // Its bills, and their repayment.
  getMyCreditRepaymentList: {
    sends: 'pageNum pageSize',
    answers: 'id name totalDueAmt info { title content must } moreInfo { title content must }',
  },
  applyCreditRepayment: { sends: `amount repaymentIds ${code}` },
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

  // The cash account.
  getCashBalance: { answers: 'currency balance' },
  getUSDCashBalance: { answers: 'balance' },
  getCashBanlanceByCurrency: { answers: 'currency balance' },
  getTopupBankInfo: { answers: 'accountName bankName swift accountNumber bankAddress' },
  ...each({}, 'getWithdrawalCurrencies', 'getWithdrawalBankAccount', 'getWithdrawalFee'),
  applyWithdrawal: { sends: `accountName amount currency ${code}` },
  getBankAccount: { answers: payoutAccount },
  getBankAccountCurrencies: {},
  applyBankAccountModify: { sends: `${payoutAccount} ${code}` },

  // Financings.
  getFinanceApplicationList: {
    answers: `appDetails { id financeId rfqNo charterCompanyName amount duration remainDays approvalDate dueDate
      status }`,
  },
  getFinanceDetail: { answers: 'title content must type status' },
  getFinanceRepaymentInfo: { answers: 'financeId' },
  getFinanceRepaymentAmount: {},
  applyFinanceApplication: { sends: `financeId ${code}` },
}

/**
 * Used in `assumed` alone, for `companyCreditLimit` and `creditSupplementInfo`. Both also have an
 * entry in `contract`, with `phoneNumber companyId` for the first and the id and figures for the
 * second; these names come in addition to those and do not replace them. Keeping them out of
 * `contract` leaves that table free of names that the operator has not confirmed. Only the last
 * two, `contactCountry` and `contactCountryId`, are marked as optional.
 */
const contact = `companyName contactName contactEmail contactNo contactNoCountry contactNoCode2d contactCountry?
  contactCountryId?`
/**
 * Both names are listed because either may say how far an application is: `state` is read first,
 * and `mainStatus` only in its absence. An answer with “A1” in `state` therefore counts as “A1”,
 * whatever `mainStatus` holds. Three operations share the pair under one question, and two of them
 * add `companyApplyCreditQueryId`. `companyCreditLimit` has `mainStatus` in `contract` as well, so
 * a change of that name has to be made in both places.
 */
const stages = 'state mainStatus'

/** Server and method of these are our guess. */
export const unplaced: Money = {
  ...about('sendOTP', 'applyRFQPay', 'applyOrderPay', 'payQuotaion', 'payMsQuotation', 'payCWQuotation'),
  ...about('paypalCreateOrder', 'paypalConfirm', 'getMyCredit', 'getCreditBalance'),
  ...about('applyCreditApplication', 'applyTempCredit', 'tempCreditV2', 'creditAccountApply'),
  ...about('getMyCreditRepaymentList'),
  ...about('applyCreditRepayment', 'getCashBalance', 'getUSDCashBalance', 'getCashBanlanceByCurrency'),
  ...about('getTopupBankInfo', 'getWithdrawalCurrencies', 'getWithdrawalBankAccount', 'getWithdrawalFee'),
  ...about('applyWithdrawal', 'getBankAccount', 'getBankAccountCurrencies', 'applyBankAccountModify'),
  ...about('getFinanceApplicationList', 'getFinanceDetail', 'getFinanceRepaymentInfo'),
  ...about('getFinanceRepaymentAmount', 'applyFinanceApplication', 'getSettlementList'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Money> = {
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
  'Where the `id` of a bank account is empty, does this add one, and leave the others as they are? A company that has one is offered a second.':
    about('applyBankAccountModify'),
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
