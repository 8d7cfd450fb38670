import { userNamed } from '@services/market/parties'
import { balance, cashOf } from '@services/money/books'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { autorun, when } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { paths } from '@/core/settings/ApiEndpoints'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { paths as financePaths } from '../endpoints'
import { TransferStore } from '../transfer/TransferStore'
import { WithdrawStore } from '../withdraw/WithdrawStore'
import type { CodeParams } from './moneyAction'

const SCHEDULES = Number(process.env.SCHEDULES ?? 25)

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

/** The same numbers in each run. */
function dice(seed: number) {
  let state = seed
  return (sides: number) => {
    state = (state * 48271) % 2147483647
    return state % sides
  }
}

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

/** A user who wants one thing done, through lost answers, closed questions and second presses. Answers what was booked. */
async function play(seed: number) {
  const roll = dice(seed)
  const { screen, path, cents, write } = roll(2) ? withdrawal : transfer
  let code: CodeParams | undefined
  const navigation = {
    isFocused: () => true,
    navigate: (_: string, params: CodeParams) => {
      code = params
    },
  } as unknown as ScreenNavigation
  const routes = [{ key: screen, name: screen }]
  const navigator = {
    isReady: () => true,
    getRootState: () => ({ routes }),
    dispatch() {},
    addListener: () => () => {},
  }
  NavigationService.setNavigator(navigator as unknown as Parameters<typeof NavigationService.setNavigator>[0])

  const store = await write()
  const before = cash()
  // Whoever is asked looks there, and sends again what is not there.
  const stop = autorun(() => {
    const alert = alerts.open.at(-1)
    const again = alert?.buttons.find(({ text }) => text === 'Send Again')
    if (alert && again)
      setTimeout(() => (cash() === before ? alerts.press(alert, again) : alerts.close(alert)))
  })
  for (let press = 0; press < 12 && store.amount; press++) {
    clearTrouble()
    const [onCall, onQuestion] = [TROUBLES[roll(5)], TROUBLES[roll(5)]]
    // The last presses find a network.
    if (press < 8 && onCall) makeTrouble(path, { ...onCall, times: 1 })
    if (press < 8 && onQuestion) makeTrouble(paths.whatBecameOf, { ...onQuestion, times: 1 })
    const open = code
    code = undefined
    if (open && roll(3) === 0) await open.find()
    else {
      await store.confirm(navigation)
      const asked = code as CodeParams | undefined
      const enter = () =>
        asked?.verifyAction({
          ...asked.parameters,
          otpCode: String(sentTo(accounts.buyer)),
          otpRef: asked.parameters.reference,
        })
      await Promise.all([enter(), roll(3) === 0 && enter()])
    }
    alerts.closeAll()
  }
  stop()
  return { isTold: !store.amount, times: (before - cash()) / cents }
}

test('whatever gets lost, and however often it is pressed, money moves once', async () => {
  resetRecords()
  await signInAs('buyer')
  for (let seed = 1; seed <= SCHEDULES; seed++)
    expect({ seed, ...(await play(seed * 7919)) }).toEqual({ seed, isTold: true, times: 1 })
})
