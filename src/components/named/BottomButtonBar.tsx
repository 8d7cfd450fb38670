import type { StyleProp, ViewStyle } from 'react-native'
import { ActionBar } from '../buttons/ActionBar'
import type { ButtonProps } from '../buttons/Button'

export interface BottomButtonBarProps
  extends Pick<ButtonProps, 'disabled' | 'whyNot' | 'titleStyle' | 'buttonName'> {
  title: string
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
}

/** The bar at the foot of a page with one button. */
export const BottomButtonBar = ({ onPress, style, buttonStyle, ...button }: BottomButtonBarProps) => (
  <ActionBar style={style} actions={[{ ...button, style: buttonStyle, onPress: () => onPress?.() }]} />
)
