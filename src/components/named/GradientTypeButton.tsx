/*
 * Draws a `Button` whose colours come from a table, picked by `type`. A press hands the caller's
 * `onPress` to `ClickUtil` instead of calling it directly. Without `onPress` the button is
 * disabled, even when `enabled` is true.
 */
import { ClickUtil } from '@/common/ClickUtil'
import { Button, type ButtonProps } from '../buttons/Button'
import { AppColors } from '../look/AppColors'

export const GradientButtonType = { None: 0, White: 1, Gray: 2 } as const

export interface GradientTypeButtonProps extends Pick<ButtonProps, 'title' | 'titleStyle' | 'style'> {
  type?: (typeof GradientButtonType)[keyof typeof GradientButtonType]
  enabled?: boolean
  onPress?: () => void
}

/**
 * Indexed by the values of `GradientButtonType`, so the order must match: type 1 takes the second
 * entry, white with its text in `baseColor`.
 */
const looks = [
  { theme: 'FLEX', fill: AppColors.baseColor, disabledFill: AppColors.unableColor, text: AppColors.white },
  { theme: 'GHOST', fill: AppColors.white, disabledFill: AppColors.white, text: AppColors.baseColor },
  { theme: 'FLEX', fill: AppColors.lightGrey1, disabledFill: AppColors.lightGrey1, text: AppColors.grey2 },
] as const

/** A small button, filled, outlined or grey, that does not take a hasty second press. */
export function GradientTypeButton({ type = 0, enabled = true, onPress, ...props }: GradientTypeButtonProps) {
  // `disabledFill` is for `enabled` being false. A button that merely lacks `onPress` keeps its
  // normal fill: type 0 stays `baseColor` instead of `unableColor`.
  const { theme, fill, disabledFill, text } = looks[type]
  return (
    <Button
      theme={theme}
      title={props.title}
      titleStyle={[{ color: text }, props.titleStyle]}
      style={[{ backgroundColor: fill }, props.style]}
      disabled={!enabled || !onPress}
      disabledStyle={{ backgroundColor: enabled ? fill : disabledFill }}
      onPress={() => onPress && ClickUtil(onPress)}
    />
  )
}
