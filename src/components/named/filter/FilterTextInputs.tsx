/*
 * Draws one text row for each placeholder and holds the typed texts itself, by position. An edit
 * goes to the state and to `onEdit` with its index; a reset through the ref puts the defaults back
 * and reports them the same way.
 */
import { type Ref, useImperativeHandle, useState } from 'react'
import type { KeyboardTypeOptions } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ResetHandle } from './ResettablePicker'

/** One entry for each input. */
export interface FilterTextInputsProps {
  ref?: Ref<ResetHandle>
  placeholders: string[]
  defaultValues?: string[]
  keyboardTypes?: KeyboardTypeOptions[]
  onEdit?(text: string, index: number): void
}

export function FilterTextInputs({
  ref,
  placeholders,
  defaultValues = [],
  keyboardTypes = [],
  onEdit,
}: FilterTextInputsProps) {
  const [texts, setTexts] = useState(defaultValues)
  useImperativeHandle(ref, () => ({
    onReset() {
      setTexts(defaultValues)
      placeholders.forEach((_, index) => {
        onEdit?.(defaultValues[index] ?? '', index)
      })
    },
  }))
  const edit = (text: string, index: number) => {
    // Built over the placeholders, so the list has an entry for each input even when fewer
    // defaults came: with two inputs and the defaults ['1'], typing '5' in the second gives ['1',
    // '5'].
    setTexts(placeholders.map((_, position) => (position === index ? text : (texts[position] ?? ''))))
    onEdit?.(text, index)
  }
  return placeholders.map((placeholder, index) => (
    <FieldRow
      // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
      key={index}
      frame="line"
      placeholder={placeholder}
      input={{
        accessibilityLabel: placeholder,
        value: texts[index] ?? '',
        keyboardType: keyboardTypes[index],
        onChangeText: (text) => edit(text, index),
      }}
    />
  ))
}
