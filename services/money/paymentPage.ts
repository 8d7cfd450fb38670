import { type Context, Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import type { PayRequest } from '@/finance/payment/requests'
import { deals } from '../market/deals'
import { kinds } from '../market/kinds'
import { NOT_PAYABLE } from '../market/payments'
import { findQuoted } from '../market/quotationIds'
import { requestLines } from '../market/request/lines'
import { objectionTo } from '../market/steps'
import { type Say, textsIn } from '../market/texts'
import { done, route } from '../reply'
import { userOf } from '../session'
import { centsOf, convert, currencyOf, dollars } from './amounts'
import { creditOfCompany } from './bills'
import { RECEIVING_BANK } from './cash'
import { confirm, type Form, formOf, read } from './codes'
import { isOpen, lineOf } from './line'
import { dueFor, Method, pay, stepToPay, supplierCreditLeft } from './paying'
import { chargeOn, orderAt, PAYPAL_RATE, paidOrder } from './provider'
import { refuse } from './refusal'

/** The page on which buyers of every business choose how they pay. */
export const paymentPage = new Hono()

const isDelivered = (line: unknown) => requestLines[String(line)]?.ships === true

/** Of an order that is named, its business says whether it can still wait for the delivery. */
function isPaidOnDelivery(c: Context, { buType, orderNo }: Form) {
  const order = deals.find(
    ({ no, requestId, status }) => no === orderNo && requestId && 'AV'.includes(status),
  )
  const step = order && stepToPay(order, Method.onDelivery)
  return isDelivered(buType) && !(step && objectionTo(userOf(c), order, step))
}

/** Without this credit there is no balance, but a way to ask for it. */
const byBalance = (cents: number | undefined, amount: unknown) => ({
  applyCredit: cents !== undefined,
  availableBalance: dollars(cents ?? 0),
  creditCurrency: 'USD',
  status: dollars(cents ?? 0) >= Number(amount),
})

const accountInfos = (say: Say) => [
  { name: say('payment_cash_bank_details_name'), content: RECEIVING_BANK.accountName },
  { name: say('lang_Bank_Name'), content: RECEIVING_BANK.bankName },
  { name: say('lang_SWIFT_Code'), content: RECEIVING_BANK.swift },
  { name: say('lang_Account_No'), content: RECEIVING_BANK.accountNumber },
]

paymentPage.on(...route(paths.paymentMethodStrategy), async (c) => {
  const form = await formOf(c)
  const { payeeCompanyId, amount } = form
  const say = textsIn(c.req.header('language'))
  const { companyId = '' } = userOf(c)
  const line = isOpen(lineOf(companyId)) ? creditOfCompany(companyId).left : undefined
  const given = supplierCreditLeft(companyId, String(payeeCompanyId))
  const methods = [
    { alias: Method.credit, toolName: say('BU_Ledra'), ...byBalance(line, amount) },
    {
      alias: Method.supplierCredit,
      toolName: say('BU_Credit_Supplier'),
      description: say('SS_credit_from_supplier_alert'),
      ...byBalance(given, amount),
    },
    { alias: Method.paypal, toolName: 'PayPal', status: true, rate: PAYPAL_RATE },
    {
      alias: Method.transfer,
      toolName: say('BU_BR_TT_Detail'),
      status: true,
      accountInfos: accountInfos(say),
    },
    ...(isPaidOnDelivery(c, form)
      ? [{ alias: Method.onDelivery, toolName: say('SS_cash_on_delivery'), status: true }]
      : []),
  ]
  return done(
    c,
    methods.map((method, id) => ({ id, ...method })),
  )
})

const OFFERED: string[] = [Method.credit, Method.supplierCredit, Method.transfer, Method.onDelivery]

/** Payer, payee and sum come from the record. The request only has to agree. */
function dealToPay(c: Context, { quotationId, feeAmount, currency = 'USD' }: Partial<PayRequest>) {
  const { deal, cents } = dueFor(userOf(c), findQuoted(quotationId))
  const agreed = kinds[deal.kind]?.agreed?.(deal)
  const expected =
    agreed?.currency === currency ? centsOf(agreed.amount) : convert(cents, 'USD', currencyOf(currency))
  const isSame = feeAmount === undefined || centsOf(feeAmount) === expected
  return isSame ? deal : refuse(NOT_PAYABLE)
}

function payAsChosen(c: Context, form: Form) {
  const request = form as Partial<PayRequest>
  const { paymentType = '', attachments } = request
  const deal = dealToPay(c, request)
  const orderId = deal.id
  if (paymentType === Method.paypal) return { orderId, thirdPayOrderId: orderAt(deal, userOf(c)) }
  if (
    !OFFERED.includes(paymentType) ||
    (paymentType === Method.onDelivery && !isDelivered(deal.no.slice(0, 2)))
  )
    refuse('This payment method is not offered here')
  pay(userOf(c), orderId, paymentType, attachments?.length ? { paymentProofs: attachments } : {})
  return { orderId }
}

async function answer(c: Context) {
  const form = await formOf(c)
  const run = () => payAsChosen(c, form)
  return done(c, form.paymentType === Method.credit ? confirm(userOf(c), form, run) : run())
}

for (const name of [paths.payQuotaion, paths.payMsQuotation, paths.payCWQuotation, paths.paypalCreateOrder])
  paymentPage.on(...route(name), answer)

paymentPage.on(
  ...route(paths.paypalConfirm),
  read((_, { thirdPayOrderId }, user) => {
    const order = paidOrder(String(thirdPayOrderId), user)
    // Whoever asks again learns the same.
    if (order.isConfirmed) return
    const { deal, amount } = order
    // In the currency in which the payment page has shown it.
    const adminCharge = chargeOn(kinds[deal.kind]?.agreed?.(deal).amount ?? amount)
    pay(user, deal.id, Method.paypal, { adminCharge })
    order.isConfirmed = true
  }),
)
