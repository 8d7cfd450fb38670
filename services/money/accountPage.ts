import { type Context, Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { type Deal, findDeal } from '../market/deals'
import { kinds, nameOf } from '../market/kinds'
import { isSide } from '../market/parties'
import { textsIn } from '../market/texts'
import { done, route } from '../reply'
import { userOf } from '../session'
import { dollars } from './amounts'
import { pageOfTime } from './bills'
import { actWithCode, read } from './codes'
import { feeOn, serviceFee } from './fee'
import { isOpen, lineOf } from './line'
import { Method, pay, receipts } from './paying'
import { refuse } from './refusal'

const paymentOf = (deal: Deal) => {
  const kind = kinds[deal.kind]
  return kind?.row?.(deal) ?? kind?.payment?.(deal)
}

/** The account that the request names; without one by credit, if there is a line. */
export function accountFor(companyId = '', deal?: Deal) {
  const agreed = deal && paymentOf(deal)?.paymentType
  return agreed === 'cash' || !isOpen(lineOf(companyId)) ? Method.cash : Method.credit
}

/** The page on which a company pays a record from one of its accounts. */
export const accountPage = new Hono()

function information(c: Context) {
  const user = userOf(c)
  const deal = findDeal(c.req.param('id'))
  const kind = deal && isSide(deal, 'buyer', user) ? kinds[deal.kind] : undefined
  const paymentStatus = deal && kind && paymentOf(deal)?.paymentStatus
  if (!paymentStatus) return refuse('There is nothing to pay here')
  const say = textsIn(c.req.header('language'))
  const isPaid = paymentStatus === 'PCP'
  const statusLabel = say(isPaid ? 'lang_Paid' : 'lang_Unpaid')
  const price = kind?.owed?.(deal) || kind?.price?.(deal) || 0
  const total = serviceFee.isInTotal ? price + dollars(feeOn(Math.round(price * 100))) : price
  const row = { currency: 'USD', statusLabel, status: isPaid ? 'PAID' : 'PPM' }
  return done(c, {
    paymentMethod: accountFor(user.companyId, deal) === Method.cash ? 'CASH' : 'CREDIT',
    remarks: '',
    details: [
      { ...row, amount: price, markupRate: serviceFee.share, name: nameOf(deal), type: 'item' },
      { ...row, amount: total, name: say('lang_Total_Amount'), type: 'total' },
    ],
  })
}

accountPage.on(...route(paths.rfqPayment), information)
accountPage.on(...route(paths.orderPayment), information)

const payFromAccount = actWithCode((companyId, { quotationId, orderId }, user) => {
  const id = quotationId ?? orderId
  pay(user, id, accountFor(companyId, findDeal(id)))
})

accountPage.on(...route(paths.applyRFQPay), payFromAccount)
accountPage.on(...route(paths.applyOrderPay), payFromAccount)

/** What has come in. */
accountPage.on(
  ...route(paths.getSettlementList),
  read((companyId, { pageNum, pageSize, ...period }) => {
    const own = receipts.filter(({ payee }) => payee === companyId)
    const rows = own.map((receipt) => ({ ...receipt, createTime: receipt.time }))
    const { list } = pageOfTime(rows, { ...period, pageNumber: pageNum, size: pageSize })
    return {
      plist: list.map(({ no, payer, cents, time }) => ({
        orderNo: no,
        payer,
        amount: dollars(cents),
        currency: 'USD',
        date: new Date(time).toISOString(),
      })),
    }
  }),
)
