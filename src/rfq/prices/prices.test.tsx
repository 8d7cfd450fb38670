/*
 * Checks how amounts are counted, typed and stepped: first the plain functions, then the table
 * with a typed column, then the stepper under fake timers. Typed amounts stay text throughout, and
 * become numbers only when they are summed or multiplied.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable } from 'mobx'
import { typedNumber } from '@/common/numbers'
import { AmountTable } from './AmountTable'
import { money, product, sum } from './money'
import { QuantityStepper } from './QuantityStepper'

test('amounts are counted in decimals', () => {
  // Binary numbers hold neither 120.1 nor 100.3 exactly, so a plain subtraction may miss 19.8.
  expect(sum([120.1, -100.3])).toBe(19.8)
  // Empty, missing and unreadable entries count as nothing: 1234.5 + 5 + 0.1 = 1239.6.
  expect(sum(['1,234.50', '5.', '', null, undefined, 'N/A', 0.1])).toBe(1239.6)
  expect(product('12,5', 1.1)).toBe(13.75)
  // 1.005 is stored slightly below its value, so rounding the binary number would give 1.00.
  expect([money(1.005), money('1234567.5', 'SGD'), money(null), money(-50, '')]).toEqual([
    'USD 1.01',
    'SGD 1,234,567.50',
    'USD 0.00',
    'USD -50.00',
  ])
})

// A single comma is a decimal one in "12,5", but parts thousands in "1,234", where three digits
// follow. After a lone zero it is decimal again, and "0,125" is cut to two places, not rounded. A
// trailing point stays, since more digits may follow.
test.each([
  ['12,5', '12.5'],
  ['5.', '5.'],
  ['12.5.', '12.5'],
  ['0,125', '0.12'],
  ['.5', '0.5'],
  ['007', '7'],
  ['1,234', '1234'],
  ['USD 1,234,567.50', '1234567.50'],
  ['1.234,50', '1234.50'],
])('"%s" typed or pasted as an amount stays as "%s"', (typed, kept) => {
  expect(typedNumber(typed)).toBe(kept)
})

test('a quantity typed with a decimal comma keeps its value', async () => {
  const line = observable({ grade: 'VLSFO', quantity: '' })
  await render(
    <AmountTable
      lines={[line]}
      columns={[
        { title: 'Grade', text: ({ grade }) => grade },
        {
          title: 'Quantity',
          text: ({ quantity }) => quantity,
          onType: (typed, text) => {
            typed.quantity = text
          },
        },
      ]}
    />,
  )
  const box = screen.getByLabelText('VLSFO, Quantity')
  // Passes through "12,", the moment at which the comma could get lost.
  for (const typed of ['1', '12', '12,', '12.5']) await fireEvent.changeText(box, typed)
  expect(line.quantity).toBe('12.5')
  expect(box.props.value).toBe('12.5')
})

describe('QuantityStepper', () => {
  beforeEach(() => void jest.useFakeTimers())
  afterEach(() => void jest.useRealTimers())
  const plus = () => fireEvent.press(screen.getByLabelText('+'))
  // The field shows text, hence '4' and not 4.
  const count = () => screen.getByLabelText('Quantity').props.value

  test('several presses are one change, which an earlier answer does not undo', async () => {
    const onValueChange = jest.fn()
    await render(<QuantityStepper value={1} onValueChange={onValueChange} />)
    await plus()
    await plus()
    await act(async () => jest.advanceTimersByTime(500))
    // 1 became 2 and then 3, but only the last quantity is told.
    expect(onValueChange.mock.calls).toEqual([['3', null]])
    await plus()
    // This value answers the earlier change to 3, while the press to 4 is still waiting.
    // Unmounting then sends the 4 instead of dropping it.
    await screen.rerender(<QuantityStepper value={3} onValueChange={onValueChange} />)
    expect(count()).toBe('4')
    await screen.unmount()
    expect(onValueChange).toHaveBeenLastCalledWith('4', null)
  })

  test('a quantity that the caller refused shows no longer', async () => {
    // Resolving to undefined is the refusal.
    await render(<QuantityStepper value={2} respDelay={0} onValueChange={async () => undefined} />)
    await plus()
    expect(count()).toBe('2')
  })

  test('what cannot be taken is told, and gives way to the quantity when its field is left', async () => {
    const onValueChange = jest.fn()
    await render(<QuantityStepper value={2} max={20} isFastChangeText onValueChange={onValueChange} />)
    await fireEvent.changeText(screen.getByLabelText('Quantity'), '50')
    // 50 is above the maximum of 20, so a message comes as the second argument, which is null for
    // a quantity that can be taken.
    expect(onValueChange).toHaveBeenCalledWith('50', expect.any(String))
    await fireEvent(screen.getByLabelText('Quantity'), 'blur')
    expect(count()).toBe('2')
  })
})
