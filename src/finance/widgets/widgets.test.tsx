import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { OverlayHost } from '@/components/overlay/overlays'
import { CalenderPickerWithLabel } from './CalenderPickerWithLabel'
import { DatePickerWithLabel } from './DatePickerWithLabel'
import { TransactionFilterHeader } from './TransactionFilterHeader'

const press = async (name: string) => fireEvent.press(await screen.findByLabelText(name))

test('a range starts anew with a third day, and whenever its end would come first', async () => {
  const onSelected = jest.fn()
  await render(
    <OverlayHost>
      <CalenderPickerWithLabel
        startDate="2026-05-04"
        endDate="2026-05-06"
        dateString="May"
        onSelected={onSelected}
      />
    </OverlayHost>,
  )
  await fireEvent.press(screen.getByText('May'))
  for (const day of ['20 May 2026', '12 May 2026', '31 May 2026']) await press(day)
  await fireEvent.press(screen.getByText('Confirm'))
  await screen.findByText('2026-05-12 - 2026-05-31')
  expect(onSelected).toHaveBeenCalledWith(
    expect.objectContaining({ startDate: '2026-05-12', endDate: '2026-05-31' }),
  )
})

test('a form that is reset empties its date', async () => {
  let clear = () => {}
  await render(
    <DatePickerWithLabel
      defaultDate="2026-02-28"
      placeholder="Date"
      clearData={(given) => {
        clear = given
      }}
    />,
  )
  screen.getByText('2026-02-28')
  await act(async () => clear())
  screen.getByText('Date')
})

test('the account above a list is the first one, until another is chosen', async () => {
  const onAccountChange = jest.fn()
  await render(
    <TransactionFilterHeader onAccountChange={onAccountChange}>
      <Text>Rows</Text>
    </TransactionFilterHeader>,
  )
  await fireEvent.press(screen.getByText('Cash Account'))
  expect(onAccountChange).not.toHaveBeenCalled()
  await fireEvent.press(screen.getByRole('radio', { name: 'Credit Account' }))
  expect(onAccountChange).toHaveBeenCalledWith(0)
  expect(screen.queryByRole('radio')).toBeNull()
  screen.getByText('Credit Account')
})
