import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { inPhoneSigns, MyParseFloat, typedNumber, writtenNumber } from '@/common/numbers'
import { plainDigits } from '@/common/texts'
import { decimalSign } from '@/platform/locale'
import { TextBox, type TextBoxProps } from './TextBox'

export interface NumberBoxProps extends Omit<TextBoxProps, 'filter'> {
  /** At most so many; 0 for whole numbers. */
  decimals?: number
  /** Of the number, without its separators. A longer one is not taken at all: cut off, it would be another. */
  maxLength?: number
  /** It may be below zero. */
  signed?: boolean
  /** Something was typed that no number has, and was not taken. */
  onRefused?: () => void
}

const KEYBOARDS = { signed: 'numbers-and-punctuation', whole: 'number-pad', decimal: 'decimal-pad' } as const

const separatorSign = () => (decimalSign() === '.' ? ',' : '.')

/** Chinese keyboards write wide signs, and a full stop for the point. */
const inPlainSigns = (typed: string) =>
  plainDigits(typed)
    .replace(/[\uff0e\u3002\u066b]/g, '.')
    .replace(/[\uff0c\u066c]/g, ',')
    .replace(/[\uff0d\u2212]/g, '-')

/** "1,200 m3", "5-10" and "6.1E+2" would become other numbers. */
const hasSeveral = (text: string) => (text.match(/\d[\d.,\s'’]*/g)?.length ?? 0) > 1

/** No whole number: its first part would be another one. Those of a pasted "12.00" say nothing. */
const hasDecimals = (number: string, entered: string) =>
  (entered.length > 1 ? /\.(?!0{0,2}$)/ : /\../).test(number)

/** What a key or a paste has put into a text. */
function enteredInto(before: string, changed: string) {
  let start = 0
  while (start < changed.length && changed[start] === before[start]) start++
  let end = changed.length
  for (let last = before.length; end > start && last > start && changed[end - 1] === before[last - 1]; last--)
    end--
  return changed.slice(start, end)
}

/**
 * The number that a text has become, and what shows of it. A typed separator goes at once, while those that were there
 * stay until the user leaves: text that moves takes the cursor along.
 */
function readChange(before: string, changed: string, decimals: number) {
  const separator = separatorSign()
  const digits = changed.replaceAll(separator, '')
  const entered = enteredInto(before, changed)
  const isPasted = entered.length > 1 && entered.includes(separator)
  const number = typedNumber(isPasted ? changed : digits, decimals)
  const isAsTyped = !entered.includes(separator) && digits === inPhoneSigns(number)
  return { number, text: isAsTyped ? changed : inPhoneSigns(number) }
}

/**
 * A box for a number, which it takes and reports as "1234.5". It is typed and shown in the signs of the phone, and has
 * its separators once the user has left it.
 */
export const NumberBox = observer(function NumberBox({
  value,
  defaultValue = '',
  decimals = 2,
  signed,
  keyboardType = KEYBOARDS[signed ? 'signed' : decimals > 0 ? 'decimal' : 'whole'],
  onChangeText,
  onBlur,
  maxLength,
  onRefused,
  ...input
}: NumberBoxProps) {
  const [own, setOwn] = useState(defaultValue)
  const [typed, setTyped] = useState<{ text: string; number: string }>()
  const known = value ?? own
  // "12." is 12 so far, and a caller that keeps numbers has 0 for an empty box.
  const isTyping = typed && MyParseFloat(typed.number) === MyParseFloat(known)
  const text = isTyping ? typed.text : inPhoneSigns(writtenNumber(known, decimals))

  const type = (written: string) => {
    const changed = inPlainSigns(written)
    const entered = enteredInto(text, changed)
    if (/\p{L}/u.test(entered)) onRefused?.()
    if (entered.length > 1 && hasSeveral(changed)) return
    const hasSign = changed.startsWith('-') && (signed || known.startsWith('-'))
    const change = [text.replace('-', ''), changed.replaceAll('-', '')] as const
    if (decimals === 0 && hasDecimals(readChange(...change, Number.POSITIVE_INFINITY).number, entered)) return
    const read = readChange(...change, decimals)
    const sign = hasSign ? '-' : ''
    const number = (sign + read.number).replace(/^-$|\.$/, '')
    if (maxLength && number.length > Math.max(maxLength, known.length)) return
    setTyped({ text: sign + read.text, number })
    setOwn(number)
    onChangeText?.(number)
  }
  return (
    <TextBox
      {...input}
      keyboardType={keyboardType}
      value={text}
      onChangeText={type}
      onBlur={(event) => {
        setTyped(undefined)
        onBlur?.(event)
      }}
    />
  )
})
