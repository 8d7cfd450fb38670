import { render, screen } from '@testing-library/react-native'
import { forDisplay } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import { ReceivedReviewView } from './ReceivedReviewView'

const DAY = 86_400_000
const review = { rating: 4, review: 'On board within the hour', pictures: [] }

test('a review of just now says so, and one of before has its date', async () => {
  const now = serverTime()
  const { rerender } = await render(<ReceivedReviewView review={{ ...review, createTime: now }} />)
  expect(screen.getByText('a few seconds ago')).toBeTruthy()
  const completeTime = now - 3 * DAY
  await rerender(<ReceivedReviewView review={{ ...review, createTime: now - 4 * DAY, completeTime }} />)
  expect(screen.getByText(forDisplay(completeTime))).toBeTruthy()
})

test.each([
  ['Teo Kai Wen', { userName: 'Teo Kai Wen', userCompanyName: 'Tide and Anvil' }],
  ['Tide and Anvil', { userCompanyName: 'Tide and Anvil' }],
  ['Anonymous Buyer', { anonymous: true, userCompanyName: 'Tide and Anvil' }],
])('it is by %s', async (name, by) => {
  await render(<ReceivedReviewView review={{ ...review, ...by }} />)
  expect(screen.getByText(name)).toBeTruthy()
})
