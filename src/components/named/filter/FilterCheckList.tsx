/*
 * Shows titles as radio buttons or as check boxes and reports the ticked positions. Presses and
 * the parent's reset go through one function, which stores the new positions and passes them on.
 */
import { type Ref, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { borderBottomLine } from '@/components/look/CommonStyles'
import type { ResetHandle } from './ResettablePicker'

export interface FilterCheckListProps {
  ref?: Ref<ResetHandle>
  titles: string[]
  /** Any number of them, in place of exactly one. */
  multipleSection?: boolean
  defaultIndex?: number
  style?: StyleProp<ViewStyle>
  /** Receives the positions of the ticked titles. */
  onCheck?(positions: number[]): void
}

export function FilterCheckList({
  ref,
  titles,
  multipleSection = false,
  defaultIndex = 0,
  style,
  onCheck,
}: FilterCheckListProps) {
  // State without a setter pins the first ticks, so a reset returns to them even if the default
  // has changed since. With multiple choice the default is ignored and the list starts empty.
  const [start] = useState(multipleSection ? [] : [defaultIndex])
  const [ticked, setTicked] = useState(start)
  // The starting ticks are not reported, but a reset is.
  const change = (positions: number[]) => {
    setTicked(positions)
    onCheck?.(positions)
  }
  useImperativeHandle(ref, () => ({ onReset: () => change(start) }))

  // A radio that is already ticked ignores the press, so one always stays chosen. Boxes toggle and
  // keep the order of ticking: pressing 2 and then 0 reports [2, 0].
  const press = (index: number) => {
    if (!ticked.includes(index)) change(multipleSection ? [...ticked, index] : [index])
    else if (multipleSection) change(ticked.filter((position) => position !== index))
  }
  return (
    <View style={style} accessibilityRole={multipleSection ? undefined : 'radiogroup'}>
      {titles.map((title, index) => (
        <CheckBox
          // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
          key={index}
          kind={multipleSection ? 'box' : 'radio'}
          label={title}
          checked={ticked.includes(index)}
          atEnd
          style={tickRow.row}
          labelStyle={tickRow.label}
          onPress={() => press(index)}
        />
      ))}
    </View>
  )
}

/** A tick that takes a whole row of a list. */
export const tickRow = StyleSheet.create({
  row: {
    ...borderBottomLine,
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  label: { flex: 1 },
})
