import { useState } from 'react'
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'
import { CheckBox as Tick } from '../inputs/CheckBox'

export interface CheckBoxProps {
  checked?: boolean
  onChange?(checked: boolean): void
  /** false: a press only reports, and the caller ticks the box. */
  canTogglerChecked?: boolean
  disabled?: boolean
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  boxStyle?: StyleProp<ImageStyle>
}

export function CheckBox(props: CheckBoxProps) {
  const { onChange, canTogglerChecked = true, boxStyle, ...rest } = props
  const [checked, setChecked] = useState(Boolean(props.checked))
  const [taken, setTaken] = useState(props)
  // Each time the caller draws it anew, its word counts: it may have refused the tick.
  if (props !== taken) {
    setTaken(props)
    setChecked(Boolean(props.checked))
  }
  return (
    <Tick
      {...rest}
      checked={checked}
      pictureStyle={boxStyle}
      onPress={() => {
        if (canTogglerChecked) setChecked(!checked)
        onChange?.(!checked)
      }}
    />
  )
}
