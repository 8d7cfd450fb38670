/*
 * Checks that the screen reads and sums every page, and that payments with the same contents are
 * not merged.
 */
import '../../../tests/measuredLists'
import { userNamed } from '@services/market/parties'
import { receipts } from '@services/money/paying'
import { resetRecords } from '@services/records/lists'
import { screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open } from '../../../tests/steps'
import SettlementListScreen from './SettlementListScreen'

test('all payments are added up, also those that are equal and those on further pages', async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  resetRecords()
  await signInAs('supplier')
  const payee = userNamed('supplier').companyId ?? ''
  // 1250 payments of 420,010 cents each, one minute apart, so they span less than a day.
  const paid = Array.from({ length: 1250 }, (_, index) => {
    const time = Date.now() - index * 60_000
    return { no: `SS${index}`, payer: 'Dogger Shipping', payee, cents: 4_200_10, time }
  })
  // The shared array is refilled in place, as an import cannot be reassigned. Each payment goes in
  // twice: 2500 times 4,200.10 is 10,500,250.00.
  receipts.splice(0, receipts.length, ...paid, ...paid)
  await renderScreens({ SettlementListScreen: SettlementListScreen as ComponentType<never> })
  await open('SettlementListScreen')
  await screen.findByText('10,500,250.00')
  screen.getByText('2500')
})
