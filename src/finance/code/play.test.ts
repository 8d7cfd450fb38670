import { userNamed } from '@services/market/parties'
import { balance, cashOf } from '@services/money/books'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { autorun, when } from 'mobx'
import { type AlertButton, alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { paths } from '@/core/settings/ApiEndpoints'
import { askForLast, forgetSend } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { dice } from '../../../tests/dice'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { paths as financePaths } from '../endpoints'
import { TransferStore } from '../transfer/TransferStore'
import { WithdrawStore } from '../withdraw/WithdrawStore'
import { CodeEntry } from './CodeEntry'
import type { CodeParams } from './moneyAction'

const SCHEDULES = Number(process.env.SCHEDULES ?? 25)

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

const TROUBLES: (Trouble | undefined)[] = [
  undefined,
  { cut: true },
  { lost: true },
  { lost: true },
  { status: 502 },
]
const cash = () => balance(cashOf(userNamed('buyer').companyId ?? ''))

const withdrawal = {
  screen: 'WithdrawalScreen',
  path: financePaths.applyWithdrawal,
  cents: 95_50 + 15_00,
  async write() {
    const store = new WithdrawStore()
    await store.chooseCurrency('USD')
    await when(() => Boolean(store.cash.data && store.charge.data))
    store.chooseAccount('Lantern Bank 7781')
    store.setAmount('95.50')
    return store
  },
}

const transfer = {
  screen: 'TransferScreen',
  path: financePaths.applyTransfer,
  cents: 10,
  async write() {
    const store = new TransferStore()
    await store.cash.load()
    store.chooseCurrency('USD')
    store.setCompanyName('Saltgrass Commodities Ltd.')
    store.setAmount('0.10')
    return store
  },
}

const tell = (text: string) => text.includes(translate('lang_not_carried_out'))

/** A user who wants one thing done, through lost answers, closed questions and second presses. Answers what was booked. */
async function play(seed: number) {
  const roll = dice(seed)
  const { screen, path, cents, write } = roll(2) ? withdrawal : transfer
  const form = { key: screen, name: screen }
  let routes = [form]
  let code: CodeParams | undefined
  const navigator = {
    isReady: () => true,
    getRootState: () => ({ routes }),
    dispatch({ payload }: { payload?: { name?: string; params?: CodeParams } }) {
      const isCode = payload?.name === 'verifyOTPCodeScreen'
      if (isCode) code = payload.params
      routes = isCode ? [form, { key: `code ${roll(1e9)}`, name: 'verifyOTPCodeScreen' }] : [form]
    },
    addListener: () => () => {},
  }
  NavigationService.setNavigator(navigator as unknown as Parameters<typeof NavigationService.setNavigator>[0])
  const navigation = { isFocused: () => true } as ScreenNavigation

  const store = await write()
  const before = cash()
  let [isSeen, isLied] = [false, false]
  // Whoever is asked looks there, and sends again what is not there.
  const stop = autorun(() => {
    const alert = alerts.open.at(-1)
    isLied ||= cash() !== before && [Toast.text, alert?.message ?? ''].some(tell)
    const button = (name: string) => alert?.buttons.find(({ text }) => text === name)
    const [again, check] = [button('Send Again'), button('Check Now')]
    if (!alert || !(again || check)) return
    setTimeout(() => {
      isSeen ||= Boolean(again) && cash() !== before
      if (isSeen) alerts.close(alert)
      else alerts.press(alert, (again ?? check) as AlertButton)
    })
  })
  let entry: CodeEntry | undefined
  // On a busy machine, many presses fall into a call that still runs.
  for (let press = 0; press < 100 && store.amount && !isSeen; press++) {
    clearTrouble()
    const [onCall, onQuestion] = [TROUBLES[roll(5)], TROUBLES[roll(5)]]
    // Some leave the code while the call still runs, and press again.
    const isLeaving = press < 8 && roll(4) === 0
    const delay = isLeaving ? 20 : undefined
    // The last presses find a network.
    if (press < 8 && (onCall || isLeaving)) makeTrouble(path, { ...onCall, delay, times: 1 })
    if (press < 8 && onQuestion) makeTrouble(paths.whatBecameOf, { ...onQuestion, times: 1 })
    if (!entry || roll(4) === 0) {
      routes = [form]
      await store.confirm(navigation)
    }
    if (code) entry = new CodeEntry(code)
    code = undefined
    const { sending, confirm } = entry ?? {}
    if (sending?.isUnclear) await (roll(3) ? sending.check() : sending.leave())
    else {
      const enter = () => confirm?.(String(sentTo(accounts.buyer)))
      const entered = Promise.all([enter(), roll(3) === 0 && enter()])
      if (isLeaving) entry = undefined
      else await entered
    }
    await new Promise((resolve) => setTimeout(resolve, 5))
  }
  const isKnown = isSeen || !store.amount
  isSeen = true
  alerts.closeAll()
  // The next one wants something else, and the question that was closed has to end first.
  await askForLast({ thing: screen }, false)
  await forgetSend(screen)
  stop()
  return { isKnown, isLied, times: (before - cash()) / cents }
}

test.each([
  ['that remembers what was sent', true],
  ['that speaks only what was agreed', false],
])(
  'whatever gets lost, and however often it is pressed, money moves once on a server %s',
  async (_, isThere) => {
    resetRecords()
    memory.isThere = isThere
    await signInAs('buyer')
    for (let seed = 1; seed <= SCHEDULES; seed++)
      expect({ seed, ...(await play(seed * 7919)) }).toEqual({ seed, isKnown: true, isLied: false, times: 1 })
  },
)
