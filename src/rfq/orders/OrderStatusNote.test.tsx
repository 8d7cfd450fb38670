import { fireEvent, render, screen } from '@testing-library/react-native'
import { OrderStatusNote } from './OrderStatusNote'

test('a note that was closed is not back when its list opens again, and others stay', async () => {
  const notes = { O: ['PA_so_open_note'], A: ['PA_so_inProgress_note'] }
  const open = (tab: string, of = notes) => render(<OrderStatusNote notes={of} tab={tab} />)
  const { unmount } = await open('O')
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  await unmount()
  await open('O')
  expect(screen.queryByRole('button')).toBeNull()
  await open('A')
  expect(screen.getByRole('button')).toBeTruthy()
  await open('O', { ...notes, O: ['PA_job_open_note'] })
  expect(screen.getByRole('button')).toBeTruthy()
})
