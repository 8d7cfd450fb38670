import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { translate } from '@/i18n/translate'
import { isAndroid } from '@/platform/system'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'
import { useDelayedText } from './useDelayedText'

export interface SearchBarHandle {
  focus(): void
  blur(): void
  /** Puts a text into the field, which then has its clear button. */
  setClearButtonStatus(text?: string): void
}

type InputBehaviour = Pick<
  TextInputProps,
  | 'editable'
  | 'autoFocus'
  | 'maxLength'
  | 'keyboardType'
  | 'returnKeyType'
  | 'onSubmitEditing'
  | 'onFocus'
  | 'onBlur'
>

export interface SearchBarProps extends InputBehaviour {
  ref?: Ref<SearchBarHandle>
  value?: string
  hint?: string
  hintColor?: string
  /** Receives the whole text once typing has paused for `searchDelay` milliseconds; at once when cleared. */
  onValueChange?: (text: string) => void
  searchDelay?: number
  onClear?: () => void
  /** Makes the box a button that opens the search elsewhere. */
  onPress?: () => void
  showSearchIcon?: boolean
  leftIcon?: PictureSource
  iconStyle?: StyleProp<ImageStyle>
  useClearButton?: boolean
  clearIconImage?: PictureSource
  clearIconStyle?: StyleProp<ImageStyle>
  /** false: the clear button shows only while the field has the focus. */
  clearSticky?: boolean
  rightText?: string
  /** false: the text button shows only while the field has the focus or holds a text. */
  rightSticky?: boolean
  rightStyle?: StyleProp<TextStyle>
  onRightPress?: () => void
  style?: StyleProp<ViewStyle>
  boxStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The single-line search field. Without a preset it is made for the dark header. */
export const SearchBar = observer(function SearchBar({
  ref,
  value,
  hint = translate('lang_search'),
  hintColor = AppColors.lightGrey1,
  onValueChange,
  searchDelay,
  onClear,
  onPress,
  showSearchIcon = true,
  leftIcon = images.icon.search,
  iconStyle,
  useClearButton = true,
  clearIconImage = images.icon.close_gw,
  clearIconStyle,
  clearSticky = true,
  rightText,
  rightSticky = false,
  rightStyle,
  onRightPress,
  style,
  boxStyle,
  textStyle,
  editable = true,
  autoFocus,
  maxLength,
  keyboardType,
  returnKeyType = 'search',
  onSubmitEditing,
  onFocus,
  onBlur,
}: SearchBarProps) {
  const { text, setText, type } = useDelayedText(value, searchDelay, onValueChange)
  const [focused, setFocused] = useState(false)
  const input = useRef<TextInput>(null)

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    setClearButtonStatus: (shown = '') => setText(shown),
  }))

  const clear = () => {
    type('', 0)
    onClear?.()
  }
  const hasText = text !== ''

  return (
    <View style={[styles.bar, style]}>
      <Pressable
        {...(onPress
          ? { accessibilityRole: 'button', accessibilityLabel: hint }
          : { accessible: false, tabIndex: -1 })}
        hitSlop={8}
        style={[styles.box, boxStyle]}
        onPress={onPress ?? (() => input.current?.focus())}
      >
        {showSearchIcon && <Picture source={leftIcon} style={[styles.icon, iconStyle]} />}
        {onPress ? (
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={1.4}
            style={[styles.text, textStyle, !hasText && { color: hintColor }]}
          >
            {text || hint}
          </Text>
        ) : (
          <TextInput
            ref={input}
            style={[styles.text, textStyle]}
            accessibilityLabel={hint}
            placeholder={hint}
            placeholderTextColor={hintColor}
            maxFontSizeMultiplier={1.4}
            value={text}
            onChangeText={(typed) => type(typed)}
            editable={editable}
            autoFocus={autoFocus}
            maxLength={maxLength}
            keyboardType={keyboardType}
            returnKeyType={returnKeyType}
            onSubmitEditing={
              onSubmitEditing &&
              ((event) => {
                // What still waits to be reported would else follow, and undo the search.
                setText(text)
                onSubmitEditing(event)
              })
            }
            onFocus={(event) => {
              setFocused(true)
              onFocus?.(event)
            }}
            onBlur={(event) => {
              setFocused(false)
              onBlur?.(event)
            }}
          />
        )}
        {useClearButton && editable && !onPress && hasText && (clearSticky || focused) && (
          <Touchable accessibilityLabel={translate('CW_filter_clear')} hitSlop={14} onPress={clear}>
            <Picture source={clearIconImage} style={[styles.clear, clearIconStyle ?? iconStyle]} />
          </Touchable>
        )}
      </Pressable>
      {rightText && (rightSticky || focused || hasText) ? (
        <Touchable hitSlop={12} onPress={onRightPress}>
          <Text style={[styles.right, rightStyle]} maxFontSizeMultiplier={1.4}>
            {rightText}
          </Text>
        </Touchable>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_6,
    minHeight: isAndroid ? 32 : 28,
    paddingHorizontal: AppDimens.space_least,
    borderRadius: 15,
    backgroundColor: AppColors.whiteAlpha,
  },
  icon: { width: 18, height: 18, tintColor: AppColors.white },
  text: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: AppDimens.font_size_normal,
    color: AppColors.white,
  },
  clear: { width: 16, height: 16, tintColor: AppColors.white },
  right: { fontSize: AppDimens.font_size_middle, color: AppColors.white },
})

const onLight = {
  textStyle: { color: AppColors.textColor, fontSize: AppDimens.font_size_normal },
  iconStyle: { tintColor: AppColors.lightGrey },
  rightStyle: { marginRight: AppDimens.padding, color: AppColors.baseColor },
  hintColor: AppColors.placeholderColor,
}

// Settings to spread into a field before the screen's own: a search box on a light page, and a field of a form.
export const DarkTheme = {
  ...onLight,
  style: {
    margin: 10,
    backgroundColor: AppColors.background,
    borderWidth: AppDimens.line,
    borderColor: AppColors.line,
  },
  boxStyle: { backgroundColor: AppColors.white, borderRadius: 3 },
} satisfies SearchBarProps

export const InputItemTheme = {
  ...onLight,
  style: { backgroundColor: AppColors.white },
  boxStyle: {
    minHeight: 42,
    borderWidth: 0,
    borderRadius: 0,
    paddingHorizontal: AppDimens.padding,
    backgroundColor: AppColors.white,
  },
  showSearchIcon: false,
  clearSticky: false,
} satisfies SearchBarProps
