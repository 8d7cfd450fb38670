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

/** A number as it shows when nobody is typing. */
export const writtenNumber = (text: string, decimals?: number) =>
  MyFormatting(numberOf(typedNumber(text, decimals)), decimals, false)

const isSame = (one: string, other: string) => !one === !other && MyParseFloat(one) === MyParseFloat(other)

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
  const [typed, setTyped] = useState(() => typedNumber(defaultValue, decimals))
  const [isTyping, setTyping] = useState(false)
  const text = value === undefined || isSame(value, typed) ? typed : typedNumber(value, decimals)
  return (
    <TextBox
      {...input}
      keyboardType={keyboardType}
      value={isTyping ? text : writtenNumber(text, decimals)}
      onChangeText={(changed) => {
        const number = typedNumber(changed, decimals)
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
