// Payments, the credit line, cash and finance accounts.

import type { Method } from '@/core/request/RestClient'
import { get, named, type Operation, optional, post } from '@/core/settings/operations'

/** Not every operator has it: only settings that name its path do. */
const offered = <By extends Method>(operation: Operation<By>) => ({ ...optional(operation), path: null })

export const paths = named({
  paymentMethodStrategy: post('base', 'payment/method-strategy'),
  sendOTP: post('general', 'payment/otp'),
  applyRFQPay: post('general', 'payment/rfq'),
  applyOrderPay: post('general', 'payment/order'),
  payQuotaion: post('base', 'payment/quotation'),
  payMsQuotation: post('base', 'payment/marine-services'),
  payCWQuotation: post('base', 'payment/crewing'),
  paypalCreateOrder: post('base', 'payment/paypal/order'),
  paypalConfirm: post('base', 'payment/paypal/confirm'),
  rfqPayment: get('general', 'rfq/payment/{id}'),
  orderPayment: get('general', 'order/payment/{id}/{userId}'),

  getMyCredit: get('general', 'credit/account'),
  getCreditBalance: get('general', 'credit/balance'),
  applyCreditApplication: post('general', 'credit/application'),
  applyTempCredit: post('general', 'credit/application/temporary'),
  tempCreditV2: post('general', 'credit/application/temporary/v2'),
  creditAccountApply: post('general', 'credit/application/documents'),
  getMyCreditRepaymentList: get('general', 'credit/bills'),
  applyCreditRepayment: post('general', 'credit/bills/repay'),

  getCashBalance: get('general', 'cash/balances'),
  getUSDCashBalance: get('general', 'cash/balance/usd'),
  getCashBanlanceByCurrency: get('general', 'cash/balance'),
  getTopupBankInfo: get('general', 'cash/top-up/bank'),
  getWithdrawalCurrencies: get('general', 'cash/withdrawal/currencies'),
  getWithdrawalBankAccount: get('general', 'cash/withdrawal/accounts'),
  getWithdrawalFee: get('general', 'cash/withdrawal/fee'),
  applyWithdrawal: post('general', 'cash/withdrawal'),
  getExchangeRate: offered(get('general', '')),
  applyExchange: offered(post('general', '')),
  applyTransfer: offered(post('general', '')),
  getBankAccount: get('general', 'cash/payout-accounts'),
  getBankAccountCurrencies: get('general', 'cash/payout-accounts/currencies'),
  applyBankAccountModify: post('general', 'cash/payout-accounts/modify'),

  getFinanceApplicationList: get('general', 'finance/applications'),
  getFinanceDetail: get('general', 'finance/detail/{financeId}'),
  getFinanceRepaymentInfo: get('general', 'finance/repayable'),
  getFinanceRepaymentAmount: get('general', 'finance/repayable/amount/{financeId}'),
  applyFinanceApplication: post('general', 'finance/repay'),
  getSettlementList: get('general', 'finance/settlements'),

  preAssessedCompany: get('base', 'ledra/pre-assessed/{name}'),
  resetCredit: post('base', 'ledra/reassess/{applicationId}'),

  companyCreditLimit: post('base', 'ledra/credit-limit'),
  creditSupplementInfo: post('base', 'ledra/credit-limit/supplement'),
  creditCompanyDocument: post('base', 'ledra/documents'),
  companyEmailSend: post('base', 'ledra/activation'),
  creditRepaymentList: post('base', 'ledra/repayments'),
  creditTransactionList: post('base', 'ledra/transactions'),
  cashCurrenciesV2: get('base', 'ledra/cash'),
  repaymentBalance: post('base', 'ledra/repay/balance'),
  repaymentRemittance: post('base', 'ledra/repay/remittance'),
  repaymentBalanceAndRemittance: post('base', 'ledra/repay/balance-and-remittance'),
})
