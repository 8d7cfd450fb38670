/*
 * Walks through the reasons for which `confirm` refuses a repayment, in the order in which it
 * checks them: nothing chosen, amount still loading, more due than there is cash. `sendOTP` is
 * watched throughout and must stay unused.
 */
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { paths } from '../endpoints'
import { FinanceApi } from '../FinanceApi'
import FinanceRepaymentScreen from './FinanceRepaymentScreen'

test('no code is sent without a financing, nor for one that the cash does not cover', async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  // A spy without an implementation still calls the real function; it only records the calls. It
  // has to be in place before the first press.
  const sendOTP = jest.spyOn(FinanceApi, 'sendOTP')
  startSignOn()
  resetRecords()
  await signInAs('both')
  await renderScreens({ FinanceRepaymentScreen: FinanceRepaymentScreen as ComponentType<never> })
  await open('FinanceRepaymentScreen')
  await press('Confirm')
  await screen.findByText('Please select an item to repay')
  const radio = await screen.findByRole('radio')
  // The delay holds back one answer, so that the next press on Confirm meets an amount that is
  // still on its way.
  makeTrouble(paths.getFinanceRepaymentAmount, { delay: 1000, times: 1 })
  await fireEvent.press(radio)
  await press('Confirm')
  await screen.findByText(/still loading/i)
  await press('OK')
  await screen.findByText('USD 3,000.00')
  // What was lent, and what is still due.
  await waitFor(() => expect(screen.getAllByText('USD 52,000.00')).toHaveLength(2))
  // By now USD 52,000.00 is due and USD 3,000.00 is there, so the last check applies.
  await press('Confirm')
  await screen.findByText('The amount cannot be greater than the available balance')
  expect(sendOTP).not.toHaveBeenCalled()
})
