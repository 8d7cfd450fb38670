/*
 * Lays out one button for each title and gives the one at `activateIndex` the active colours, the
 * others the same pair swapped. The bar keeps no state: a press reports title and index, and the
 * caller passes a new `activateIndex` to move the mark. The objects at the end are props to spread
 * into the bar, and some of them build on others.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'

export interface ButtonBarProps {
  titles?: string[]
  /** One for each title, or fewer. */
  icons?: PictureSource[]
  onPress?: (pressed: { title: string; index: number }) => void
  /**
   * Defaults to 0, so a single button has the active colours. An index outside the titles, such as
   * -1, leaves no button active.
   */
  activateIndex?: number
  activateColor?: string
  defaultColor?: string
  disable?: boolean
  /**
   * Narrows `disable` and does nothing without it: with two titles and `activateIndex` 0, the
   * first button is blocked and the second can still be pressed.
   */
  disableActiveButtonOnly?: boolean
  disableColor?: string
  /**
   * Used for active and inactive buttons alike, but a disabled button keeps white. It also tints
   * the icon.
   */
  textColor?: string
  /**
   * A `color` in here has no effect, as the computed one is applied after it.
   */
  textStyle?: StyleProp<TextStyle>
  borderRadius?: number
  /**
   * Applied after the fill and the corners, so a `backgroundColor` in here replaces the active,
   * inactive and disabled fills.
   */
  btnStyle?: StyleProp<ViewStyle>
  borderStyle?: StyleProp<ViewStyle>
  dividerColor?: string
  dividerWidth?: number
  /** Size and margins of a single button; a row of several has its own. */
  style?: StyleProp<ViewStyle>
}

/** A row of equal buttons in one frame, most often a single one across the screen. */
export function ButtonBar({
  titles = [],
  icons = [],
  activateIndex = 0,
  activateColor = AppColors.baseColor,
  defaultColor = AppColors.white,
  disable,
  disableColor = AppColors.unableColor,
  borderRadius,
  ...props
}: ButtonBarProps) {
  // Decides whether `style` is applied at all: with two or more titles it is ignored.
  const isSingle = titles.length < 2
  return (
    <View
      style={[
        styles.frame,
        isSingle && [{ borderColor: AppColors.transparent }, props.style],
        disable && { borderColor: disableColor },
      ]}
    >
      {titles.map((title, index) => {
        const isActive = index === activateIndex
        const disabled = disable && (isActive || !props.disableActiveButtonOnly)
        // With the defaults, the active button is white on the brand colour and an inactive one
        // the brand colour on white.
        const [fill, contrast] = isActive ? [activateColor, defaultColor] : [defaultColor, activateColor]
        const color = disabled ? AppColors.white : (props.textColor ?? contrast)
        const icon = icons[index]
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            key={index}
            disabled={disabled}
            activeOpacity={0.6}
            onPress={() => props.onPress?.({ title, index })}
            style={[
              styles.button,
              { backgroundColor: disabled ? disableColor : fill },
              index > 0 && {
                borderLeftWidth: props.dividerWidth ?? AppDimens.line,
                borderLeftColor: props.dividerColor ?? AppColors.line,
              },
              index === 0 && { borderTopLeftRadius: borderRadius, borderBottomLeftRadius: borderRadius },
              index === titles.length - 1 && {
                borderTopRightRadius: borderRadius,
                borderBottomRightRadius: borderRadius,
              },
              props.btnStyle,
              props.borderStyle,
            ]}
          >
            {icon && <Picture source={icon} size={20} tintColor={color} />}
            <Text style={[styles.title, props.textStyle, { color }]}>{title}</Text>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', minHeight: AppDimens.bw_button_height, borderColor: AppColors.line },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 4 },
  title: {
    flexShrink: 1,
    marginHorizontal: 4,
    textAlign: 'center',
    fontSize: 16,
    fontWeight: AppDimens.weight_600,
  },
})

const beside: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }

// Ready-made settings, spread into a bar before the screen's own.
export const NoMarginConfig = { style: { minHeight: 42 }, borderRadius: 3 }
/**
 * Spreading is shallow: a screen that sets its own `style` after this replaces the whole object,
 * margins and least height included.
 */
export const DefaultConfig = {
  style: { minHeight: 42, marginHorizontal: AppDimens.padding, marginVertical: AppDimens.margin },
  borderRadius: 3,
}
export const AddButtonCfg = {
  style: { margin: 10 },
  borderRadius: 4,
  icons: [images.icon.plus],
  btnStyle: beside,
}
/**
 * `as const` keeps 'dotted' a literal type; widened to a string it would not fit `ViewStyle`.
 */
export const InviteButtonCfg = {
  ...AddButtonCfg,
  textColor: AppColors.baseColor,
  btnStyle: {
    ...beside,
    backgroundColor: AppColors.lightGreyHeader,
    borderWidth: MySize(1),
    borderStyle: 'dotted',
    borderColor: AppColors.borderColor1,
  },
} as const
/**
 * Keeps the plus icon and the row layout of `AddButtonCfg`, but its `style` replaces the one
 * there, which is why the margin is repeated.
 */
export const BorderConfig = {
  ...AddButtonCfg,
  style: {
    margin: 10,
    minHeight: 42,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: AppColors.baseColor,
  },
  activateColor: AppColors.background,
  textColor: AppColors.baseColor,
}
