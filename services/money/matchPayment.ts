import { Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import { findDeal } from '../market/deals'
import { route } from '../reply'
import { accountFor } from './accountPage'
import { act, checkCode, confirmChecked, sendCode } from './codes'
import { pay } from './paying'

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
