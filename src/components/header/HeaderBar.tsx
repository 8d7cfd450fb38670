import { observer } from 'mobx-react-lite'
import { isValidElement, type ReactElement, type ReactNode, useContext, useState } from 'react'
import {
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { noteBackPress } from '@/core/navigation/wayBack'
import { translate } from '@/i18n/translate'
import { Touchable } from '../buttons/Touchable'
import { breadthOf } from '../display/FittingText'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'

export interface HeaderBarProps {
  title?: string
  /** The left control goes back on it. */
  navigation?: Pick<ScreenNavigation, 'goBack'>
  hideLeft?: boolean
  hideRight?: boolean
  leftIcon?: PictureSource | ReactElement
  leftIconStyle?: StyleProp<ImageStyle>
  /** In place of going back. */
  onLeftPress?: () => void
  renderLeft?: () => ReactNode
  renderTitle?: () => ReactNode
  renderRight?: () => ReactNode
  rightText?: string
  rightTextStyle?: StyleProp<TextStyle>
  rightIcon?: PictureSource | ReactElement
  rightIconStyle?: StyleProp<ImageStyle>
  /** What a screen reader calls a right control without a text. */
  rightLabel?: string
  onRightPress?: () => void
  titleTextStyle?: StyleProp<TextStyle>
  alignCenter?: boolean
  /** The inset on a side whose part is hidden. */
  leftAndRight?: number
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  zIndex?: StyleProp<ViewStyle>
}

const picture = (icon: PictureSource | ReactElement, style: StyleProp<ImageStyle>) =>
  isValidElement(icon) ? icon : <Picture source={icon as PictureSource} style={[styles.icon, style]} />

/** The bar at the top of a screen. It keeps clear of the phone's status bar by itself. */
export const HeaderBar = observer(function HeaderBar({
  hideLeft,
  hideRight,
  alignCenter = true,
  leftAndRight = 20,
  leftIcon = images.icon.back,
  ...props
}: HeaderBarProps) {
  const top = useContext(SafeAreaInsetsContext)?.top ?? 0
  // Measured a moment later: the title does not jump then.
  const [leftWidth, setLeftWidth] = useState(hideLeft ? AppDimens.padding : SIDE)
  const [rightWidth, setRightWidth] = useState(AppDimens.padding)
  const keep = (set: (width: number) => void) => (event: LayoutChangeEvent) =>
    set(event.nativeEvent.layout.width)

  const { navigation, rightText, rightIcon, onRightPress } = props
  const onLeftPress = props.onLeftPress ?? (navigation && (() => navigation.goBack()))
  const left = !hideLeft && (props.renderLeft ? props.renderLeft() : picture(leftIcon, props.leftIconStyle))
  const hasRight = !hideRight && Boolean(props.renderRight || rightText || rightIcon)

  const widest = Math.max(leftWidth, rightWidth)
  const insets = alignCenter
    ? { left: widest, right: widest }
    : {
        left: hideLeft ? leftAndRight : leftWidth,
        right: hasRight ? widest : hideLeft || hideRight ? leftAndRight : rightWidth,
      }
  // What fits at the usual size stays in one line, however large the phone's letters are.
  const room = useWindowDimensions().width - leftWidth - rightWidth
  const isLong = breadthOf(props.title ?? '') * AppDimens.font_size_big > room
  const spare = {
    left: Math.max(0, insets.left - leftWidth),
    right: Math.max(0, insets.right - rightWidth),
  }

  return (
    <View style={[styles.container, { paddingTop: top }, props.zIndex, props.containerStyle]}>
      <View style={[styles.bar, props.style]}>
        <View testID="header-title" style={[styles.title, insets]}>
          {props.renderTitle ? (
            props.renderTitle()
          ) : props.title ? (
            // A long title leaves the middle for the room that the narrower side has to spare.
            <View style={[styles.line, { marginLeft: -spare.left, marginRight: -spare.right }]}>
              <View style={[styles.spare, { width: spare.left }]} />
              <Text
                accessibilityRole="header"
                numberOfLines={isLong ? 2 : 1}
                // Two lines of larger letters would not stand in the bar.
                maxFontSizeMultiplier={isLong ? 1.1 : 1.4}
                adjustsFontSizeToFit
                minimumFontScale={0.6}
                style={[styles.titleText, isLong && styles.smallTitle, props.titleTextStyle]}
              >
                {props.title}
              </Text>
              <View style={[styles.spare, { width: spare.right }]} />
            </View>
          ) : null}
        </View>
        {left ? (
          <View testID="header-left" style={styles.left} onLayout={keep(setLeftWidth)}>
            {onLeftPress ? (
              <Touchable
                accessibilityLabel={props.renderLeft ? undefined : translate('lang_Review_Back')}
                style={styles.side}
                onPress={() => {
                  noteBackPress()
                  onLeftPress()
                }}
              >
                {left}
              </Touchable>
            ) : (
              <View style={styles.side}>{left}</View>
            )}
          </View>
        ) : null}
        {hasRight && (
          <View testID="header-right" style={styles.right} onLayout={keep(setRightWidth)}>
            {props.renderRight ? (
              <View style={styles.side}>{props.renderRight()}</View>
            ) : (
              <Touchable
                accessibilityLabel={rightText ?? props.rightLabel}
                disabled={!onRightPress}
                activeOpacity={0.2}
                style={styles.side}
                onPress={onRightPress}
              >
                {rightText ? (
                  <Text style={[styles.rightText, props.rightTextStyle]} maxFontSizeMultiplier={1.4}>
                    {rightText}
                  </Text>
                ) : null}
                {rightIcon && picture(rightIcon, props.rightIconStyle)}
              </Touchable>
            )}
          </View>
        )}
      </View>
    </View>
  )
})

const edge = { position: 'absolute', top: 0, bottom: 0 } as const
/** The room of an icon that can be pressed. */
const SIDE = 44

const styles = StyleSheet.create({
  container: { width: '100%', backgroundColor: AppColors.darkBlue },
  bar: { height: AppDimens.bar_height },
  left: { ...edge, left: 0 },
  right: { ...edge, right: 0 },
  side: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: SIDE,
    paddingHorizontal: AppDimens.padding,
  },
  icon: { width: 20, height: 20, tintColor: AppColors.white },
  title: { ...edge, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  spare: { flexShrink: 1 },
  titleText: {
    flexGrow: 1,
    flexShrink: 0,
    maxWidth: '100%',
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  smallTitle: { fontSize: AppDimens.font_size_normal },
  rightText: { paddingRight: 4, fontSize: AppDimens.font_size_normal, color: AppColors.white },
})
