/*
 * Checks that saving a payout account holds up when answers are lost, when a colleague changes the
 * same account and when the server leaves fields out. The tests work through the screen and then
 * compare it with the service's own record in `payoutAccounts`. `start` puts the records back and
 * opens the page, `save` presses the button, and `confirm` goes on to type the code that was sent.
 */
import { userNamed } from '@services/market/parties'
import { payoutAccounts } from '@services/money/payouts'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { NavigationService } from '@/core/navigation/NavigationService'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import VerifyOTPCodeScreen from '../code/verifyOTPCodeScreen'
import { paths } from '../endpoints'
import { FinanceApi, type PayoutAccount } from '../FinanceApi'
import PaymentBankDetailScreen from './PaymentBankDetailScreen'

// The factory requires the file inside itself, because Jest lifts `jest.mock` above the imports.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => {
  // Lost answers and failed reads are made on purpose here. Errors still reach the console.
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

/** The account that the page shows first. */
const account = () => payoutAccounts.findLast(({ companyId }) => companyId === userNamed('buyer').companyId)

/**
 * `fields` changes the service's record before the page reads it; `undefined` takes a value away.
 * The records must be reset first, or the change would be undone.
 */
async function start(fields = {}) {
  resetRecords()
  Object.assign(account() ?? {}, fields)
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    PaymentBankDetailScreen: PaymentBankDetailScreen as ComponentType<never>,
    verifyOTPCodeScreen: VerifyOTPCodeScreen as ComponentType<never>,
  })
  await open('PaymentBankDetailScreen')
}

/**
 * Both forms use the same labels, and SWIFT Code stands twice within one form. The first match is
 * the upper form's, which is the one that `account` finds.
 */
const first = <Element,>([element]: Element[]) => element as Element
const field = async (label: string) => first(await screen.findAllByLabelText(label))
const write = async (label: string, text: string) => fireEvent.changeText(await field(label), text)
const save = () => fireEvent.press(first(screen.getAllByRole('button', { name: 'Confirm' })))

/**
 * The code can be read from the outbox just after the code screen has opened. The test ends this
 * step with the code typed and does not wait for the answer.
 */
async function confirm() {
  await save()
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  await type('Verification code', sentTo(accounts.buyer) ?? '')
}

// The summary text of a save includes the SWIFT code. The lost save has AAAASGSG in it and the new
// one BBBBSGSG, so `find` does not take the new one for done.
test('what was written after a lost answer is not taken for saved', async () => {
  await start()
  await write('SWIFT Code', 'AAAASGSG')
  // The change is booked but its answer does not arrive, as the check of `swift` further down
  // shows.
  makeTrouble(paths.applyBankAccountModify, { lost: true, times: 1 })
  await confirm()
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await press('Cancel')
  // The blanks around the code are part of the test: the record must end up with BBBBSGSG alone.
  await write('SWIFT Code', ' BBBBSGSG ')
  await save()
  await press('OK')
  // The accounts are read once more, and until then the button takes no press.
  await quiet()
  // The press after the lost answer has settled the earlier save and has not sent the new code.
  expect(account()?.swift).toBe('AAAASGSG')
  await confirm()
  await waitFor(() => expect(account()?.swift).toBe('BBBBSGSG'))
  await screen.findByText('Your Bank Account Update successfully')
})

test('an account is known for saved by a list that leaves out what is not set', async () => {
  const { getBankAccount } = FinanceApi
  // Must come before `start`: the store picks up `getBankAccount` when it is made, and would keep
  // the real one.
  const listing = jest.spyOn(FinanceApi, 'getBankAccount').mockImplementation(async () => {
    const { data, ...answer } = await getBankAccount()
    // Without `localCurrency` the listed account has undefined where the saved body has false.
    // `find` fills the gap from an empty account before it compares, and so the two are equal.
    const known = data?.map(({ localCurrency: _, ...account }) => account as PayoutAccount)
    return { ...answer, data: known }
  })
  await start()
  memory.isThere = false
  await write('SWIFT Code', 'AAAASGSG')
  makeTrouble(paths.applyBankAccountModify, { lost: true, times: 1 })
  await confirm()
  // Asks whether the lost save has arrived, which runs `find` over the shortened list.
  await press('Check Now')
  await screen.findByText('Your Bank Account Update successfully')
  listing.mockRestore()
})

// The number was not written by the user, so the server's new one replaces it on the page. The
// bank name was, so it outlives the same reload.
test('a number that a colleague has changed meanwhile is shown, and not put back', async () => {
  await start({ bankName: undefined })
  await field('Bank Name')
  // The bank name is missing, so this press brings a message and sends nothing.
  await save()
  await press('OK')
  await write('Bank Name', 'Lantern Bank')
  // Changes the record after the page has read it and before the save is sent.
  Object.assign(account() ?? {}, { accountNumber: '555-666' })
  await confirm()
  await waitFor(async () => expect((await field('Account No.')).props.value).toBe('555-666'))
  // The first attempt ended with the new number on the page. The second is sent with 555-666,
  // which the user has now seen.
  await confirm()
  await screen.findByText('Your Bank Account Update successfully')
  expect(account()).toMatchObject({ accountNumber: '555-666', bankName: 'Lantern Bank' })
})

// A field that is left out becomes an empty text, not the word "undefined", which would pass for a
// filled one.
test('an account whose number the server leaves out is not saved without one', async () => {
  await start({ accountNumber: undefined })
  await field('Bank Name')
  expect((await field('Account No.')).props.value).toBe('')
  await save()
  await screen.findByText('Please enter Account No.')
})

test('accounts show without the currencies, which a press asks for again', async () => {
  // Fails once, so the load on opening goes wrong and the one after the press succeeds.
  makeTrouble(paths.getBankAccountCurrencies, { status: 500, times: 1 })
  await start()
  await press('OK')
  await field('Bank Name')
  await fireEvent.press(first(await screen.findAllByRole('button', { name: /Currency/ })))
  await fireEvent.press(await screen.findByRole('radio', { name: 'CNY' }))
  // The list closes after the choice.
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull())
})
