import type { Payment } from '@/rfq'
import { offeredMethods } from './offeredMethods'
import type { PaymentMethod } from './PaymentApi'

const method = (alias: string, more: Partial<PaymentMethod> = {}) => ({
  id: alias,
  alias,
  toolName: alias,
  status: true,
  ...more,
})

const METHODS = [
  method('CREDIT', { applyCredit: true, availableBalance: 100 }),
  method('T_T', { accountInfos: [{ name: 'Bank', content: 'Breakwater Bank' }] }),
  method('COD'),
]

/** Those that can be chosen; "*" where a proof has to come along. */
function offered(payment: Partial<Payment>) {
  const whole = { source: 'SS', quotationId: '1', feeAmount: 100, afterPayment() {}, ...payment } as Payment
  return offeredMethods(whole, METHODS)
    .filter(({ status }) => status)
    .map(({ alias, attachment }) => alias + (attachment.requireAttachment ? '*' : ''))
    .join(' ')
}

test.each<[string, Partial<Payment>, string]>([
  ['a balance that is just enough', {}, 'CREDIT T_T* COD'],
  ['a cent more', { feeAmount: 100.01 }, 'T_T* COD'],
  ['the amount in dollars counts', { currency: 'SGD', grandTotalAmountUsd: 74 }, 'CREDIT T_T* COD'],
  ['also where it is higher', { currency: 'CNY', feeAmount: 90, grandTotalAmountUsd: 101 }, 'T_T* COD'],
  ['other businesses pay the amount itself', { source: 'MS', grandTotalAmountUsd: 101 }, 'CREDIT T_T* COD'],
  ['agreed to pay on delivery', { companyPaymentTerm: 'COD' }, 'T_T* COD'],
  ['agreed on another term', { companyPaymentTerm: 'CREDIT' }, 'CREDIT T_T*'],
  ['the platform itself needs no proof', { isByHRB: 1 }, 'CREDIT T_T COD'],
  ['except in bunkering', { isByHRB: 1, source: 'BU' }, 'CREDIT T_T* COD'],
])('%s', (_, payment, expected) => expect(offered(payment)).toBe(expected))
