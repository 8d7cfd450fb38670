/*
 * Puts a single button into an `ActionBar`: `style` goes to the bar and `buttonStyle` to the
 * button, whose press calls `onPress` without arguments, or does nothing where none is given.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { type Action, ActionBar } from '../buttons/ActionBar'

export interface BottomButtonBarProps
  extends Pick<Action, 'disabled' | 'whyNot' | 'titleStyle' | 'buttonName' | 'screenClass' | 'moduleName'> {
  title: string
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
}

/** The bar at the foot of a page with one button. */
export const BottomButtonBar = ({ onPress, style, buttonStyle, ...button }: BottomButtonBarProps) => (
  <ActionBar style={style} actions={[{ ...button, style: buttonStyle, onPress: () => onPress?.() }]} />
)
