/*
 * Sets two buttons side by side, the secondary one as wide as its content needs and the primary
 * one filling the rest. Each has its own title, handler, style and disabled flag, and the bar
 * keeps no state.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from '../buttons/Button'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'

export interface ButtonPairBarProps {
  primaryTitle?: string
  disabledPrimaryButton?: boolean
  onPrimaryButtonPress?: ButtonProps['onPress']
  secondaryTitle?: string
  disabledSecondaryButton?: boolean
  onSecondaryButtonPress?: ButtonProps['onPress']
  /**
   * The primary button then takes the whole width, less its margins.
   */
  hideSecondaryButton?: boolean
  style?: StyleProp<ViewStyle>
  primaryButtonStyle?: StyleProp<ViewStyle>
  secondaryButtonStyle?: StyleProp<ViewStyle>
}

/** The bar at the foot of a screen, with its main action and, before it, a lesser one. */
export function ButtonPairBar(props: ButtonPairBarProps) {
  return (
    <View style={[styles.bar, props.style]}>
      {!props.hideSecondaryButton && (
        <Button
          theme="SECONDARY_BUTTON"
          title={props.secondaryTitle}
          disabled={props.disabledSecondaryButton}
          onPress={props.onSecondaryButtonPress}
          style={[styles.secondary, props.secondaryButtonStyle]}
        />
      )}
      <Button
        title={props.primaryTitle}
        disabled={props.disabledPrimaryButton}
        onPress={props.onPrimaryButtonPress}
        style={[styles.primary, props.primaryButtonStyle]}
      />
    </View>
  )
}

/**
 * The gaps are margins of the buttons, not of the bar: the primary one has them on both sides, so
 * its left margin separates the pair, or keeps it off the edge when it stands alone. The shadow is
 * moved up by 2, towards the content above the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MySize(83),
    paddingVertical: AppDimens.padding,
    backgroundColor: AppColors.white,
    boxShadow: '0 -2px 10px rgba(11, 34, 64, 0.08)',
  },
  secondary: { flexShrink: 1, marginLeft: AppDimens.padding },
  primary: { flex: 1, minHeight: MySize(45), marginHorizontal: AppDimens.padding },
})
