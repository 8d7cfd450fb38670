import {
  isValidElement,
  type ReactElement,
  type ReactNode,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { plainDigits } from '@/common/texts'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { useLargeText } from '@/components/look/useLargeText'
import { useChosen } from '@/core/user/useWritten'
import { decimalSign } from '@/platform/locale'
import { NumberBox, type NumberBoxProps } from './NumberBox'
import { TextBox, type TextBoxProps } from './TextBox'

export interface FieldRowProps {
  label?: string
  required?: boolean
  /** Where the label stands. With large text it is always above. */
  layout?: 'above' | 'beside'
  frame?: 'none' | 'line' | 'box'
  icon?: PictureSource | ReactElement
  /** The country code of a flag before the value. */
  flag?: string
  /** Stands before the value. */
  before?: ReactElement
  value?: string
  placeholder?: string
  lines?: number
  /** Makes the value one that is typed; with `decimals`, an amount. Years and codes have a numeric keyboard alone. */
  input?: TextBoxProps & NumberBoxProps
  extra?: ReactNode
  /** What stands at the right end; a row that can be pressed has the arrow "next" there. */
  end?: 'next' | 'down' | 'none' | PictureSource | ReactElement
  onPress?: () => void
  error?: string
  disabled?: boolean
  /** Of a label beside the value; `auto` lets it take the whole row. */
  labelWidth?: number | 'auto'
  /** In place of the value. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  markStyle?: StyleProp<TextStyle>
  valueStyle?: StyleProp<TextStyle>
  /** Of the value, with what stands before it. */
  contentStyle?: StyleProp<ViewStyle>
  placeholderStyle?: StyleProp<TextStyle>
  errorStyle?: StyleProp<TextStyle>
  /** In place of the asterisk. */
  mark?: ReactElement
  /** Of its frame while it is typed into. */
  focusColor?: ColorValue
  disabledColor?: ColorValue
  labelProps?: TextProps
  valueProps?: TextProps
  errorProps?: TextProps
}

const arrows = { none: undefined, next: images.icon.next, down: images.icon.arrow_down_grey }

/** Some phones have no point on their numeric keyboard. */
const withPoint = (typed: string) => {
  const text = plainDigits(typed)
  return decimalSign() === ',' ? text.replace(/^(\d+),(\d*)$/, '$1.$2') : text
}

const drawn = (picture: PictureSource | ReactElement | undefined, size: number) =>
  picture === undefined || isValidElement(picture) ? (
    picture
  ) : (
    <Picture source={picture as PictureSource} size={size} />
  )

/** The one row of forms, menus and details: a label with a value that is shown, pressed or typed. */
export function FieldRow({
  layout,
  frame = 'none',
  input,
  onPress,
  disabled,
  error,
  ...props
}: FieldRowProps) {
  const box = useRef<TextInput>(null)
  const [isFocused, setFocused] = useState(false)
  const notePress = useChosen(props.value)
  useImperativeHandle(input?.ref, () => box.current as TextInput, [])

  const isBeside = !useLargeText() && layout === 'beside'
  // A frame holds only what is filled in, so a label above it stands outside.
  const isOutside = frame === 'box' && !isBeside
  const accent = error
    ? AppColors.errorColor
    : isFocused
      ? (props.focusColor ?? AppColors.baseColor)
      : undefined
  const ground = props.disabledColor !== undefined && { backgroundColor: props.disabledColor }
  const border = accent && { borderColor: accent, borderBottomColor: accent }

  const shown = props.value || props.placeholder
  const isAmount = input?.decimals !== undefined
  const Box = isAmount ? NumberBox : TextBox
  const typed = input && (
    <Box
      filter={!isAmount && input.keyboardType === 'numeric' ? withPoint : undefined}
      accessibilityLabel={props.label}
      placeholder={props.placeholder}
      required={props.required}
      error={error}
      {...input}
      ref={box}
      editable={!disabled && input.editable !== false}
      onFocus={(event) => {
        setFocused(true)
        input.onFocus?.(event)
      }}
      onBlur={(event) => {
        setFocused(false)
        input.onBlur?.(event)
      }}
      style={[styles.value, props.valueStyle, input.style]}
    />
  )
  const text = shown ? (
    <Text
      numberOfLines={props.lines}
      {...props.valueProps}
      style={[styles.value, props.valueStyle, !props.value && [styles.placeholder, props.placeholderStyle]]}
    >
      {shown}
    </Text>
  ) : undefined
  const content = props.children ?? typed ?? text
  const hasContent = Boolean(content || props.flag || props.before)

  const { labelWidth = AppDimens.MySize(118) } = props
  const besideLabel = labelWidth === 'auto' ? hasContent && styles.most : { width: labelWidth }
  const icon = drawn(props.icon, 24)
  const label = props.label ? (
    <Text
      // The input says it.
      aria-hidden={Boolean(input && !onPress)}
      {...props.labelProps}
      style={[isBeside ? [styles.besideLabel, besideLabel] : styles.aboveLabel, props.labelStyle]}
    >
      {props.required && (props.mark ?? <Text style={[styles.mark, props.markStyle]}>* </Text>)}
      {props.label}
    </Text>
  ) : undefined
  const end = props.end ?? (onPress && !disabled ? 'next' : 'none')

  const row = [
    styles.row,
    (hasContent || onPress) && styles.touchable,
    frame === 'line' && [styles.line, border],
    props.style,
  ]
  const body = (
    <>
      {isOutside && (
        <View style={styles.title}>
          {icon}
          {label}
        </View>
      )}
      <View
        style={[
          styles.body,
          frame === 'box' && [styles.box, disabled && styles.disabled, disabled && ground, border],
        ]}
      >
        {!isOutside && icon}
        {isBeside && label}
        <View style={styles.main}>
          {!isBeside && !isOutside && label}
          {hasContent && (
            <View style={[styles.content, props.contentStyle]}>
              {props.flag && <CountryFlag code={props.flag} style={styles.flag} />}
              {props.before}
              {content}
            </View>
          )}
        </View>
        {typeof props.extra === 'string' ? <Text style={styles.extra}>{props.extra}</Text> : props.extra}
        {drawn(typeof end === 'string' ? arrows[end] : end, 20)}
      </View>
      {error ? (
        <Text aria-live="polite" {...props.errorProps} style={[styles.error, props.errorStyle]}>
          {error}
        </Text>
      ) : null}
    </>
  )
  if (!onPress && !input) return <View style={row}>{body}</View>
  const press =
    onPress &&
    (() => {
      notePress()
      onPress()
    })
  // A press anywhere on a row with an input starts typing; screen readers go to the input itself.
  const typing = { accessible: false, accessibilityRole: undefined, tabIndex: -1, activeOpacity: 1 } as const
  return (
    <Touchable
      {...(onPress ? {} : typing)}
      disabled={disabled}
      onPress={press ?? (() => box.current?.focus())}
      style={row}
    >
      {body}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  touchable: { minHeight: 48 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColors.line },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    marginBottom: AppDimens.space_4,
  },
  body: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  box: {
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  disabled: { backgroundColor: AppColors.textHolder },
  main: { flex: 1, gap: AppDimens.space_4 },
  besideLabel: { ...textNormalGrey, color: AppColors.labelColor, flexShrink: 1 },
  most: { maxWidth: '60%' },
  aboveLabel: { ...textSmallGrey, color: AppColors.labelColor },
  mark: { color: AppColors.asteriskRed },
  content: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  value: { ...textNormalBlack, flex: 1 },
  placeholder: { color: AppColors.placeholderColor },
  flag: { width: 24, height: 16 },
  extra: { ...textNormalGrey, flexShrink: 1, textAlign: 'right' },
  error: { fontSize: AppDimens.font_size_small, color: AppColors.errorColor, marginTop: AppDimens.space_4 },
})
