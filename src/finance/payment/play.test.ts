import { services } from '@services/app'
import { deals } from '@services/market/deals'
import { kinds } from '@services/market/kinds'
import { userNamed } from '@services/market/parties'
import { objectionTo } from '@services/market/steps'
import { owed, supplierCreditOf } from '@services/money/books'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble, type Trouble, withoutDelay } from '@services/trouble'
import { openAuthSessionAsync } from 'expo-web-browser'
import { autorun } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { paths as sharedPaths } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { dice } from '../../../tests/dice'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { paths } from '../endpoints'
import type { OfferedMethod } from './offeredMethods'
import { Paying } from './Paying'
import { PaymentSelectStore } from './PaymentSelectStore'

jest.mock('expo-web-browser')

// Its seeds say in which order all comes, and thousands of calls follow each other.
withoutDelay()

const SCHEDULES = Number(process.env.SCHEDULES ?? 25)

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

const TROUBLES: (Trouble | undefined)[] = [undefined, { cut: true }, { lost: true }, { status: 500 }]

const CALLS = [
  paths.rfqPayment,
  paths.payQuotaion,
  paths.paypalCreateOrder,
  paths.paypalConfirm,
  sharedPaths.whatBecameOf,
]

/**
 * A user who wants one order paid, at the provider or by credit, and leaves pages that are still paying. The order is all
 * that they look at before they send it again. At the provider they pay once.
 */
async function play(seed: number) {
  const roll = dice(seed)
  const buyer = userNamed('buyer')
  const deal = deals.find((one) => one.no.startsWith('BU') && !objectionTo(buyer, one, 'pay'))
  if (!deal) throw new Error('Nothing to pay')
  const feeAmount = kinds[deal.kind]?.owed?.(deal) ?? 0
  const isPaid = () => kinds[deal.kind]?.owed?.(deal) === 0
  const credit = supplierCreditOf(buyer.companyId ?? '', deal.seller?.companyId ?? '')
  const before = owed(credit)
  let atProvider = 0
  const timesPaid = () => atProvider + (owed(credit) - before) / feeAmount / 100

  jest.mocked(openAuthSessionAsync).mockImplementation(async (page) => {
    const isWanted = timesPaid() === 0 && roll(2) === 0
    if (isWanted) atProvider++
    const headers = { 'content-type': 'application/x-www-form-urlencoded' }
    await services.request(page, { method: 'POST', headers, body: `choice=${isWanted ? 'pay' : 'leave'}` })
    return { type: 'success', url: '' }
  })

  let isLied = false
  const stop = autorun(() => {
    const alert = alerts.open.at(-1)
    isLied ||= timesPaid() > 0 && Toast.text.includes(translate('payment_not_completed'))
    const again = alert?.buttons.at(-1)
    if (alert && again) setTimeout(() => (isPaid() ? alerts.close(alert) : alerts.press(alert, again)))
  })
  const open = async () => {
    const choice = new PaymentSelectStore({
      source: 'BU',
      quotationId: deal.id,
      feeAmount,
      ownerId: deal.seller?.companyId,
      orderNo: deal.no,
      afterPayment: () => {},
    })
    await choice.loadPayMethods()
    choice.toggleTermsHasChecked()
    return new Paying(choice)
  }
  const navigationOf = (one: Paying) =>
    ({ isFocused: () => one === page, getState: () => ({ routes: [] }) }) as unknown as ScreenNavigation

  let page = await open()
  let outcome = 'open'
  for (let press = 0; press < 15 && outcome !== 'paid'; press++) {
    clearTrouble()
    const isLeaving = press < 8 && roll(4) === 0
    // The last presses find a network.
    if (press < 8)
      for (const call of CALLS) {
        const trouble = TROUBLES[roll(4)]
        if (trouble || isLeaving)
          makeTrouble(call, { ...trouble, delay: isLeaving ? 20 : undefined, times: 1 })
      }
    // Who has paid there goes on there.
    const alias = atProvider || (!isLeaving && roll(2)) ? 'PAYPAL' : 'SUPPLIER_CREDIT'
    page.choice.setPaymentMethodSelect({ alias } as OfferedMethod)
    const paying = page.pay(navigationOf(page))
    if (isLeaving && alias !== 'PAYPAL') page = await open()
    else outcome = await paying
    await new Promise((resolve) => setTimeout(resolve, 2))
  }
  stop()
  alerts.closeAll()
  return { outcome, isLied, times: timesPaid() }
}

test.each([
  ['that remembers what was sent', true],
  ['that speaks only what was agreed', false],
])(
  'an order is paid once, whatever gets lost on the way and at the provider, on a server %s',
  async (_, isThere) => {
    for (let seed = 1; seed <= SCHEDULES; seed++) {
      resetRecords()
      memory.isThere = isThere
      await signInAs('buyer')
      expect({ seed, ...(await play(seed * 7919)) }).toEqual({
        seed,
        outcome: 'paid',
        isLied: false,
        times: 1,
      })
    }
  },
)
