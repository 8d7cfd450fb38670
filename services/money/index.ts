import { Hono } from 'hono'
import { textsIn } from '../market/texts'
import { refusals as known } from '../refusals'
import { refused } from '../reply'
import { accountPage } from './accountPage'
import { application } from './application'
import { credit } from './bills'
import { cash } from './cash'
import { otp } from './codes'
import { finance } from './financings'
import { paymentPage } from './paymentPage'
import { payouts } from './payouts'
import { Refusal } from './refusal'
import { repaying } from './repayments'
import './samples'
import { refusals } from './words'

Object.assign(known, refusals)

/** The companies' money: credit line, cash accounts, bills, financings, and what they pay with it. */
export const money = new Hono()

for (const part of [otp, application, credit, repaying, cash, payouts, finance, accountPage, paymentPage])
  money.route('/', part)

money.onError((error, c) => {
  if (!(error instanceof Refusal)) throw error
  return refused(c, textsIn(c.req.header('language'))(error.message))
})
