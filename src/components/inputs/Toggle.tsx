import { Switch, type SwitchProps } from 'react-native'
import { AppColors } from '../look/AppColors'

const look = {
  trackColor: { true: AppColors.baseColor, false: AppColors.border },
  thumbColor: AppColors.white,
  // Browsers have a colour of their own for what is on.
  activeThumbColor: AppColors.white,
}

interface ToggleProps extends Pick<SwitchProps, 'value' | 'disabled' | 'onValueChange'> {
  accessibilityLabel: string
}

/** Switches something on and off. */
export const Toggle = (props: ToggleProps) => <Switch {...look} {...props} />
