import { DAY } from '@services/market/times'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open } from '../../../tests/steps'
import { LedraTransactionsStore } from './LedraTransactionsStore'
import TransactionsScreen from './TransactionsScreen'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
})

test('a failed repayment says why, and the list narrows to those like it', async () => {
  await renderScreens({ Home: undefined, TransactionsScreen: TransactionsScreen as ComponentType<never> })
  await open('TransactionsScreen')
  await screen.findByText('USD 7,315.20')
  await fireEvent.press(screen.getByRole('button', { name: 'All' }))
  await fireEvent.press(screen.getByRole('radio', { name: 'Failed' }))
  await waitFor(() => expect(screen.queryByText('USD 7,315.20')).toBeNull())
  await screen.findByText('The bank has not received this transfer.')
})

test('a chosen day counts to its end', async () => {
  const store = new LedraTransactionsStore()
  await store.pages.refresh()
  const [, failed] = store.pages.list
  store.setEndDate(dayjs(failed?.createTime).startOf('day').toDate())
  await waitFor(() => expect(store.pages.list).toHaveLength(3))
  store.setStartDate(new Date(Number(failed?.createTime) + DAY))
  await waitFor(() => expect(store.pages.list).toHaveLength(0))
})
