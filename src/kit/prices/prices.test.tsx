import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { inCents, money, product, sum } from './money'
import { QuantityStepper } from './QuantityStepper'

test('amounts are counted in decimals', () => {
  expect(sum([120.1, -100.3])).toBe(19.8)
  expect(sum(['1,234.50', '5.', '', null, undefined, 'N/A', 0.1])).toBe(1239.6)
  expect(product('12.5', 1.1)).toBe(13.75)
  expect([money(1.005), money('1234567.5', 'SGD'), money(null), money(-50, '')]).toEqual([
    'USD 1.01',
    'SGD 1,234,567.50',
    'USD 0.00',
    'USD -50.00',
  ])
})

test.each([
  ['420.0E1', 4200],
  ['4.2e+3', 4200],
  ['42000000E-4', 4200],
  ['USD 4,200.00', 4200],
  ["4'200.50", 4200.5],
  ['4200 USD', 4200],
  ['4200 m²', 4200],
  ['4200 m.t.', 4200],
  ['-USD 4,200', -4200],
  ['１4200', 14200],
  // Some would read 4,200.
  ['0x1068', 0],
  ['5 - 10', 0],
  ['2 x 500 MT', 0],
  // Feet and inches.
  ["12'6", 0],
  ['1e999', 0],
])('"%s" of the other side is one amount, wherever it is read, added up or paid', (text, amount) => {
  const shown = `USD ${formatCurrency(amount)}`
  expect([money(text), `USD ${formatCurrency(text)}`]).toEqual([shown, shown])
  expect([MyParseFloat(text), sum([text]), product(text, 1), inCents(text)]).toEqual(Array(4).fill(amount))
})

describe('QuantityStepper', () => {
  beforeEach(() => void jest.useFakeTimers())
  afterEach(() => void jest.useRealTimers())
  const plus = () => fireEvent.press(screen.getByLabelText('+'))
  const count = () => screen.getByLabelText('Quantity').props.value

  test('several presses are one change, which an earlier answer does not undo', async () => {
    const onValueChange = jest.fn()
    await render(<QuantityStepper value={1} onValueChange={onValueChange} />)
    await plus()
    await plus()
    await act(async () => jest.advanceTimersByTime(500))
    expect(onValueChange.mock.calls).toEqual([['3', null]])
    await plus()
    await screen.rerender(<QuantityStepper value={3} onValueChange={onValueChange} />)
    expect(count()).toBe('4')
    await screen.unmount()
    expect(onValueChange).toHaveBeenLastCalledWith('4', null)
  })

  test('a quantity that the caller refused shows no longer', async () => {
    await render(<QuantityStepper value={2} respDelay={0} onValueChange={async () => undefined} />)
    await plus()
    expect(count()).toBe('2')
  })

  test('what cannot be taken is told, and gives way to the quantity when its field is left', async () => {
    const onValueChange = jest.fn()
    await render(<QuantityStepper value={2} max={20} isFastChangeText onValueChange={onValueChange} />)
    await fireEvent.changeText(screen.getByLabelText('Quantity'), '0')
    expect(onValueChange).toHaveBeenCalledWith('0', expect.any(String))
    await fireEvent(screen.getByLabelText('Quantity'), 'blur')
    expect(count()).toBe('2')
  })

  test('who types more than the most reads the most, and one less than what was ordered is one less', async () => {
    const onValueChange = jest.fn()
    await render(<QuantityStepper value={5000} isFastChangeText onValueChange={onValueChange} />)
    await fireEvent.press(screen.getByLabelText('−'))
    expect([count(), onValueChange.mock.lastCall]).toEqual(['4,999', ['4999', null]])
    await fireEvent.changeText(screen.getByLabelText('Quantity'), '1500')
    expect([count(), onValueChange.mock.lastCall]).toEqual(['999', ['999', null]])
  })
})
