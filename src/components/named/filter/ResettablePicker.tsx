import { type Ref, useImperativeHandle, useState } from 'react'
import { FormRow } from '@/components/named/FormRow'
import { Picker } from '../Picker'

/** What a filter screen calls on each of its fields. */
export interface ResetHandle {
  onReset(): void
}

export interface ResettablePickerProps {
  ref?: Ref<ResetHandle>
  data: { label: string; value: unknown }[]
  label?: string
  placeholder?: string
  /** Receives the values chosen, and an empty text after a reset. */
  onOk?(values: unknown[] | ''): void
}

/** One of several, on a wheel. */
export function ResettablePicker({ ref, data, label, placeholder, onOk }: ResettablePickerProps) {
  // The wheel opens at the last choice, also after a reset.
  const [chosen, setChosen] = useState<{ values: unknown[]; isShown: boolean }>({
    values: [''],
    isShown: false,
  })
  useImperativeHandle(ref, () => ({
    onReset() {
      setChosen({ ...chosen, isShown: false })
      onOk?.('')
    },
  }))

  const row = chosen.isShown ? data.find(({ value }) => value === chosen.values[0]) : undefined
  return (
    <Picker
      data={data}
      value={chosen.values}
      title={label}
      onOk={(values) => {
        setChosen({ values, isShown: true })
        onOk?.(values)
      }}
    >
      <FormRow label={label} placeholder={placeholder} text={row?.label} arrow="down" />
    </Picker>
  )
}
