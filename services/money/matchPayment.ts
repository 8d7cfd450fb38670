import { Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import { fileAddress } from '../files'
import { findDeal } from '../market/deals'
import { route } from '../reply'
import { accountFor } from './accountPage'
import { CURRENCIES, dollars } from './amounts'
import { balance, cashOf } from './books'
import { RECEIVING_BANK } from './cash'
import { act, checkCode, confirmChecked, read, sendCode } from './codes'
import { pay } from './paying'
import { refuse } from './refusal'

/** What the platform has found for a buyer is paid in three steps of its own. */
export const matchPayment = new Hono()

matchPayment.on(...route(paths.createOTP), sendCode)
matchPayment.on(
  ...route(paths.otpCheck),
  act((_, form, user) => checkCode(user, form)),
)
matchPayment.on(
  ...route(paths.salesOrderPay),
  act((companyId, form, user) =>
    confirmChecked(user, form, () => pay(user, form.id, accountFor(companyId, findDeal(form.id)))),
  ),
)

/** Whoever has never had money here has no account. */
const hasAccount = (companyId: string) =>
  CURRENCIES.some((currency) => balance(cashOf(companyId), currency) > 0)

matchPayment.on(
  ...route(paths.paymentBalance),
  read((companyId) =>
    hasAccount(companyId)
      ? { balance: dollars(balance(cashOf(companyId))), currency: 'USD' }
      : refuse('payment.company.nocash.acc'),
  ),
)
matchPayment.on(
  ...route(paths.paymentDetails),
  read(() => RECEIVING_BANK),
)
matchPayment.on(
  ...route(paths.paymentDownload),
  read((companyId) =>
    hasAccount(companyId)
      ? fileAddress('supplies/Bank Information.pdf')
      : refuse('payment.company.noactive.cashacc'),
  ),
)
