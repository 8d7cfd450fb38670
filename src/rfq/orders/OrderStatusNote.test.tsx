import { fireEvent, render, screen } from '@testing-library/react-native'
import { translate } from '@/i18n/translate'
import { OrderStatusNote } from './OrderStatusNote'

const KEY = 'click_View_to_check_enquiry_datails'
const text = () => screen.queryByText(translate(KEY), { exact: false })

test('a hint that was closed does not come back with its page', async () => {
  const note = <OrderStatusNote notes={{ U: [KEY], P: [KEY] }} tab="U" />
  const { unmount } = await render(note)
  await fireEvent.press(screen.getByRole('button'))
  await unmount()
  const { rerender } = await render(note)
  expect(text()).toBeNull()
  await rerender(<OrderStatusNote notes={{ U: [KEY], P: [KEY] }} tab="P" />)
  expect(text()).toBeTruthy()
})
