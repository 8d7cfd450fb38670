/*
 * Gives Button the ghost theme and a two-point border, and lets callers set just title, press
 * handler, disabled state and style. Their style comes last in the array, so it overrides the
 * defaults here.
 */
import { Button, type ButtonProps } from '../buttons/Button'
import { AppColors } from '../look/AppColors'
import { MySize } from '../look/AppDimens'

export type OutlineButtonProps = Pick<ButtonProps, 'title' | 'onPress' | 'disabled' | 'style'>

/** The lesser action beside a filled button. */
export const OutlineButton = ({ style, ...button }: OutlineButtonProps) => (
  <Button
    {...button}
    theme="GHOST"
    titleStyle={{ fontSize: 16 }}
    style={[{ minHeight: MySize(50), borderWidth: 2, borderRadius: 8 }, style]}
    disabledStyle={{ opacity: 0.6, backgroundColor: AppColors.transparent }}
  />
)
