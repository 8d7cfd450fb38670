import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { decimalSign } from '@/platform/locale'
import { FieldRow } from './FieldRow'
import { NumberBox, type NumberBoxProps } from './NumberBox'
import { TextBox } from './TextBox'

jest.mock('@/platform/locale', () => ({ decimalSign: jest.fn(() => '.') }))
beforeEach(() => void jest.mocked(decimalSign).mockReturnValue('.'))

type Sign = ReturnType<typeof decimalSign>

const box = () => screen.getByLabelText('box')
const type = (text: string) => fireEvent.changeText(box(), text)

/** Types at the end, as a keypad does, and answers what the box shows then. */
async function press(keys: string) {
  for (const key of keys) await type(key === '<' ? box().props.value.slice(0, -1) : box().props.value + key)
  return box().props.value
}

function Name() {
  const [text, setText] = useState('Ann')
  return (
    <TextBox
      accessibilityLabel="box"
      value={text}
      filter={(typed) => typed.replace(/\d/g, '')}
      onChangeText={(typed) => setText(typed.slice(0, 5))}
    />
  )
}

test('a text box shows what its caller keeps, and a filter refuses even the first keystroke', async () => {
  await render(<Name />)
  expect(await press('1')).toBe('Ann')
  expect(await press('abella')).toBe('Annab')
})

test('a number that is pasted with blanks and brackets keeps its last digits, and one more key changes nothing', async () => {
  const onChangeText = jest.fn()
  const digits = (typed: string) => typed.replace(/\D/g, '')
  await render(
    <TextBox accessibilityLabel="box" maxLength={10} filter={digits} onChangeText={onChangeText} />,
  )
  expect(box().props.maxLength).toBeUndefined()
  for (const typed of ['(555) 123-4567', '95551234567']) {
    await type(typed)
    expect(onChangeText).toHaveBeenLastCalledWith('5551234567')
  }
})

test('without a value, the box itself keeps what is typed', async () => {
  const { rerender } = await render(<TextBox accessibilityLabel="box" defaultValue="123" />)
  await rerender(<TextBox accessibilityLabel="box" defaultValue="456" />)
  expect(await press('4')).toBe('1234')
})

function Amount({ start, ...box }: { start: string } & Pick<NumberBoxProps, 'decimals' | 'onChangeText'>) {
  const [value, setValue] = useState(start)
  const keep = (number: string) => {
    setValue(number)
    box.onChangeText?.(number)
  }
  return <NumberBox accessibilityLabel="box" value={value} decimals={box.decimals} onChangeText={keep} />
}

test.each<[Sign, string, string, number, string, string, string]>([
  // the phone's sign, start, keys, decimals, shown while typing, reported, shown afterwards
  ['.', '', '250,000', 2, '250000', '250000', '250,000'],
  ['.', '', '1,500,000.5', 2, '1500000.5', '1500000.5', '1,500,000.5'],
  ['.', '', '12,500', 3, '12500', '12500', '12,500'],
  [',', '', '250.000', 2, '250000', '250000', '250.000'],
  [',', '', '12,5', 2, '12,5', '12.5', '12,5'],
  [',', '1,234.5', '<7', 2, '1.234,7', '1234.7', '1.234,7'],
  ['.', '', '10.05', 0, '10.', '10', '10'],
  [',', '', '1.250', 0, '1250', '1250', '1.250'],
  ['.', '5', '.5', 2, '5.5', '5.5', '5.5'],
  ['.', '500,000', '<', 2, '500,00', '50000', '50,000'],
  ['.', '', '1234.567', 2, '1234.56', '1234.56', '1,234.56'],
  ['.', '', '-x.5', 2, '0.5', '0.5', '0.5'],
])('with "%s" for decimals, "%s" and the keys "%s"', async (sign, start, keys, decimals, ...expected) => {
  const [typing, reported, left] = expected
  jest.mocked(decimalSign).mockReturnValue(sign)
  const onChangeText = jest.fn()
  await render(<Amount start={start} decimals={decimals} onChangeText={onChangeText} />)
  expect(await press(keys)).toBe(typing)
  expect(onChangeText).toHaveBeenLastCalledWith(reported)
  await fireEvent(box(), 'blur')
  expect(box().props.value).toBe(left)
})

test.each<[Sign, string, string]>([
  ['.', '2015', '2015'],
  ['.', '65-1234', '65-1234'],
  ['.', '048,9', '048,9'],
  [',', '12,5', '12.5'],
])('with "%s" for decimals, "%s" on a numeric keyboard stays what it is', async (sign, keys, kept) => {
  jest.mocked(decimalSign).mockReturnValue(sign)
  const onChangeText = jest.fn()
  await render(<FieldRow label="box" input={{ keyboardType: 'numeric', onChangeText }} />)
  await press(keys)
  await fireEvent(box(), 'blur')
  expect(box().props.value).toBe(kept)
  expect(onChangeText).toHaveBeenLastCalledWith(kept)
})

test('a pasted number may have separators, and one changed in the middle stays what it is', async () => {
  const onChangeText = jest.fn()
  await render(<NumberBox accessibilityLabel="box" defaultValue="1,234" onChangeText={onChangeText} />)
  for (const text of ['1,2934', '1,234,567.50', '1.234,5', '7']) await type(text)
  expect(onChangeText.mock.calls).toEqual([['12934'], ['1234567.50'], ['1234.5'], ['7']])
})

test('a box for whole numbers takes no part of another number, whether it is pasted or gets a point', async () => {
  const onChangeText = jest.fn()
  await render(
    <NumberBox accessibilityLabel="box" decimals={0} defaultValue="1250" onChangeText={onChangeText} />,
  )
  for (const text of ['1.,250', '12,5', '1.500', '1,500.00']) await type(text)
  expect(onChangeText.mock.calls).toEqual([['1500']])
})

test('wide and Hindi digits are taken, and what holds several numbers is not run together', async () => {
  const onChangeText = jest.fn()
  await render(<NumberBox accessibilityLabel="box" onChangeText={onChangeText} />)
  for (const text of ['１２。５', '१२', '1,200 m3', '6.1E+2', '10-20', 'USD 1 200,50']) await type(text)
  expect(onChangeText.mock.calls).toEqual([['12.5'], ['12'], ['1200.50']])
})

test('a box that is entered shows the same text, so that it stays selected and the next key replaces it', async () => {
  await render(<Amount start="500000" />)
  await fireEvent(box(), 'focus')
  expect(box().props.value).toBe('500,000')
})

test('a loaded amount keeps its sign', async () => {
  const onChangeText = jest.fn()
  await render(<Amount start="-1234.5" onChangeText={onChangeText} />)
  expect(box().props.value).toBe('-1,234.5')
  expect(await press('6')).toBe('-1,234.56')
  expect(onChangeText).toHaveBeenLastCalledWith('-1234.56')
})

function Price() {
  const [price, setPrice] = useState(5)
  return (
    <NumberBox
      accessibilityLabel="box"
      value={String(price)}
      onChangeText={(text) => setPrice(Number(text))}
    />
  )
}

test('a caller may keep the number itself', async () => {
  await render(<Price />)
  await fireEvent(box(), 'focus')
  expect(await press('<')).toBe('')
  expect(await press('0.05')).toBe('0.05')
})

test('a number that is too long is not taken, and never cut off', async () => {
  const onChangeText = jest.fn()
  await render(
    <NumberBox accessibilityLabel="box" defaultValue="250000" maxLength={8} onChangeText={onChangeText} />,
  )
  expect(box().props.maxLength).toBeUndefined()
  for (const text of ['USD 100,000.00', 'USD 10,000.00']) await type(text)
  expect(onChangeText.mock.calls).toEqual([['10000.00']])
})
