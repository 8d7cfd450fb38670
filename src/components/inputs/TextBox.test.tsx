import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { TextBox } from './TextBox'

const box = () => screen.getByLabelText('box')
const type = (text: string) => fireEvent.changeText(box(), text)

test('what is typed outlives a caller that draws again with its old value', async () => {
  const onChangeText = jest.fn()
  const drawn = (value: string) => (
    <TextBox accessibilityLabel="box" value={value} onChangeText={onChangeText} />
  )
  const { rerender } = await render(drawn('Sing'))
  await type('Singa')
  await type('Sing')
  await type('Singapore')
  await rerender(drawn('Sing'))
  expect(box().props.value).toBe('Singapore')
  expect(onChangeText).toHaveBeenLastCalledWith('Singapore')
  await rerender(drawn('Oslo'))
  expect(box().props.value).toBe('Oslo')
})

function Tonnes() {
  const [text, setText] = useState('')
  return (
    <TextBox
      accessibilityLabel="box"
      value={text}
      onChangeText={(typed) => setText(typed.replace(/\D/g, ''))}
    />
  )
}

test('a caller that stores each keystroke can refuse one, or write it its own way', async () => {
  await render(<Tonnes />)
  await type('1')
  await type('1x')
  expect(box().props.value).toBe('1')
  await type('x25')
  expect(box().props.value).toBe('25')
})

test('a filter refuses even the first keystroke', async () => {
  const onChangeText = jest.fn()
  const digits = (typed: string) => typed.replace(/\D/g, '')
  await render(<TextBox accessibilityLabel="box" value="" filter={digits} onChangeText={onChangeText} />)
  await type('x')
  expect(box().props.value).toBe('')
  expect(onChangeText).not.toHaveBeenCalledWith('x')
})

test('a value can be the starting text only', async () => {
  const { rerender } = await render(<TextBox accessibilityLabel="box" follow={false} value="123" />)
  await rerender(<TextBox accessibilityLabel="box" follow={false} value="456" />)
  expect(box().props.value).toBe('123')
})
