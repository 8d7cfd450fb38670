import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { MyFormatting, MyParseFloat, typedNumber } from '@/common/numbers'
import { TextBox, type TextBoxProps } from './TextBox'

export interface NumberBoxProps extends Omit<TextBoxProps, 'filter'> {
  /** At most so many; 0 for whole numbers. */
  decimals?: number
}

/** "12." is 12 so far. */
const numberOf = (typed: string) => typed.replace(/\.$/, '')

/** Nobody types a sign, but a loaded amount may have one. */
function loadedNumber(text: string, decimals?: number) {
  const number = typedNumber(text, decimals)
  return number && text.startsWith('-') ? `-${number}` : number
}

/** A comma among the digits of "1234" is one for decimals, though "1,234" looks like a pasted thousand. */
function changedNumber(changed: string, before: string, decimals: number) {
  const isComma = decimals > 0 && changed.replace(',', '') === before
  const text = isComma ? changed.replace(',', '.') : changed
  return before.startsWith('-') ? loadedNumber(text, decimals) : typedNumber(text, decimals)
}

/** A number as it shows when nobody is typing. */
export const writtenNumber = (text: string, decimals?: number) =>
  MyFormatting(numberOf(loadedNumber(text, decimals)), decimals, false)

/**
 * A box for a number, which it reports as "1234.5". What is being typed is the box's own matter, and has no
 * separators, since they would move under the cursor; they show once the user has left it.
 */
export const NumberBox = observer(function NumberBox({
  value,
  defaultValue = '',
  decimals = 2,
  keyboardType = decimals > 0 ? 'decimal-pad' : 'number-pad',
  onChangeText,
  onFocus,
  onBlur,
  ...input
}: NumberBoxProps) {
  const [typed, setTyped] = useState(() => loadedNumber(defaultValue, decimals))
  const [isTyping, setTyping] = useState(false)
  // A caller that keeps numbers has 0 for an empty box, and "0" for the beginning of "0.5".
  const isTyped =
    value === undefined || (MyParseFloat(value) === MyParseFloat(typed) && (isTyping || !value === !typed))
  const text = isTyped ? typed : loadedNumber(value, decimals)
  return (
    <TextBox
      {...input}
      keyboardType={keyboardType}
      value={isTyping ? text : writtenNumber(text, decimals)}
      onChangeText={(changed) => {
        const number = changedNumber(changed, text, decimals)
        setTyped(number)
        onChangeText?.(numberOf(number))
      }}
      onFocus={(event) => {
        setTyping(true)
        onFocus?.(event)
      }}
      onBlur={(event) => {
        setTyping(false)
        onBlur?.(event)
      }}
    />
  )
})
