import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { NumberBox, type NumberBoxProps } from './NumberBox'
import { TextBox } from './TextBox'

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

test.each<[string, string, number, string, string, string]>([
  // start, keys, decimals, shown while typing, reported, shown afterwards
  ['', '12,5', 2, '12.5', '12.5', '12.5'],
  ['', '10.05', 0, '10.', '10', '10'],
  ['5', '.5', 0, '5.', '5', '5'],
  ['5', '.5', 2, '5.5', '5.5', '5.5'],
  ['12.5', '<7', 2, '12.7', '12.7', '12.7'],
  ['', '1234.567', 2, '1234.56', '1234.56', '1,234.56'],
  ['', '-x,5', 2, '0.5', '0.5', '0.5'],
])('a number "%s" with the keys "%s"', async (start, keys, decimals, typing, reported, left) => {
  const onChangeText = jest.fn()
  await render(<Amount start={start} decimals={decimals} onChangeText={onChangeText} />)
  await fireEvent(box(), 'focus')
  expect(await press(keys)).toBe(typing)
  expect(onChangeText).toHaveBeenLastCalledWith(reported)
  await fireEvent(box(), 'blur')
  expect(box().props.value).toBe(left)
})

test('a pasted number may have separators, and one changed in the middle stays what it is', async () => {
  const onChangeText = jest.fn()
  await render(<NumberBox accessibilityLabel="box" defaultValue="1,234" onChangeText={onChangeText} />)
  await fireEvent(box(), 'focus')
  expect(box().props.value).toBe('1234')
  for (const text of ['12934', '12,934', '1,234,567.50', '1.234,5']) await type(text)
  expect(onChangeText.mock.calls).toEqual([['12934'], ['12.93'], ['1234567.50'], ['1234.5']])
})

test('a loaded amount keeps its sign', async () => {
  const onChangeText = jest.fn()
  await render(<Amount start="-1234.5" onChangeText={onChangeText} />)
  expect(box().props.value).toBe('-1,234.5')
  await fireEvent(box(), 'focus')
  expect(await press('6')).toBe('-1234.56')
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
  expect(await press('0,05')).toBe('0.05')
})
