import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { heldTo } from '../contract'
import { textsIn } from '../market/texts'
import { refusals as known, refusalIn } from '../refusals'
import { callsOf } from '../reply'
import { accountPage } from './accountPage'
import { application } from './application'
import { credit } from './bills'
import { cash } from './cash'
import { otp } from './codes'
import * as contract from './contract'
import { finance } from './financings'
import { matchPayment } from './matchPayment'
import { paymentPage } from './paymentPage'
import { payouts } from './payouts'
import { Refusal } from './refusal'
import { repaying } from './repayments'
import './samples'
import { refusals } from './words'

Object.assign(known, refusals)

/** The companies' money: credit line, cash accounts, bills, financings, and what they pay with it. */
export const money = new Hono()

money.route('/', heldTo({ paths, ...contract }))
for (const part of [otp, application, credit, repaying, cash, payouts, finance, accountPage, paymentPage])
  money.route('/', part)
money.route('/', matchPayment)

const REPAYMENTS = [
  paths.repaymentBalance,
  paths.repaymentRemittance,
  paths.repaymentBalanceAndRemittance,
].map(callsOf)

money.onError((error, c) => {
  if (!(error instanceof Refusal)) throw error
  const { errorCode, message } = error
  const language = c.req.header('language')
  const reason = refusalIn(language, textsIn(language)(message))
  // The repayment of bills gives its reason in another field than all else.
  const isRepayment = REPAYMENTS.some((isCalled) => isCalled(c))
  const told = isRepayment ? { errorMessage: 'Operation failed', errMsg: reason } : { errorMessage: reason }
  return c.json({ errorCode, ...told })
})
