import { observer } from 'mobx-react-lite'
import { type ReactElement, useId } from 'react'
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import type { AlertButton } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { Backdrop } from './Backdrop'
import { stack } from './layers'
import { type OverlayHandle, overlays, useAppearance } from './overlays'

export interface DialogOptions {
  /** Stands above the title. */
  top?: ReactElement
  title?: string
  message?: string | null
  /** Stands under the message. */
  content?: ReactElement
  buttons?: (AlertButton & { style?: StyleProp<TextStyle> })[]
  /** What closes it besides its buttons: a tap beside the box, or one anywhere. */
  closes?: 'anywhere' | 'outside' | 'buttons'
  /** Called when it has closed, before its button calls back. */
  onClose?: () => void
  textLeft?: boolean
  contentStyle?: StyleProp<TextStyle>
  titleStyle?: StyleProp<TextStyle>
  /** Of the box. */
  style?: StyleProp<ViewStyle>
}

let asked: { words: string; dialog: OverlayHandle } | undefined

/**
 * Asks something above the screens. A press on a button closes the dialog, then calls back. A second press that comes
 * before the question is drawn does not ask it twice.
 */
export function openDialog(options: DialogOptions): OverlayHandle {
  const { title, message, buttons = [], closes = 'buttons', onClose } = options
  const words = `${title}\n${message}`
  if (asked?.words === words && stack.open.at(-1) === asked.dialog) {
    onClose?.()
    return asked.dialog
  }
  const isNotice = closes === 'buttons' && buttons.length === 1
  const wayOut = isNotice ? buttons[0] : buttons.find(({ kind }) => kind === 'cancel')
  const dialog = overlays.open((close) => <DialogBox {...options} close={close} />, {
    onClose,
    back() {
      if (closes === 'buttons' && buttons.length > 0 && !wayOut) return
      dialog.close()
      wayOut?.onPress?.()
    },
  })
  asked = { words, dialog }
  return dialog
}

interface Question extends Pick<DialogOptions, 'title' | 'message'> {
  /** What the buttons say: "Confirm" and "Cancel" without that. */
  yes?: string
  no?: string
}

/** Asks whether to go on. A question that goes without a press, as at a sign-out, is answered no. */
export const ask = ({ yes, no, ...question }: Question) =>
  new Promise<boolean>((resolve) => {
    openDialog({
      ...question,
      buttons: [
        { text: no ?? translate('lang_Cancel'), kind: 'cancel' },
        { text: yes ?? translate('lang_Confirm'), onPress: () => resolve(true) },
      ],
      // It closes before the button does its work.
      onClose: () => setTimeout(resolve, 0, false),
    })
  })

/** Longer messages are read more easily from a straight left edge. */
const LONG_MESSAGE = 40

export const DialogBox = observer(function DialogBox({
  top,
  title,
  message,
  content,
  buttons = [],
  closes = 'buttons',
  textLeft,
  contentStyle,
  titleStyle,
  style,
  close,
}: DialogOptions & { close(): void }) {
  const appearance = useAppearance()
  const appear = useAnimatedStyle(() => {
    const shown = appearance?.value ?? 1
    return { opacity: shown, transform: [{ scale: 0.94 + 0.06 * shown }] }
  })
  const messageId = useId()
  const isLeft = textLeft || (message?.length ?? 0) > LONG_MESSAGE

  return (
    <>
      <Backdrop onPress={closes === 'buttons' ? undefined : close} />
      <View style={styles.room} pointerEvents="box-none">
        <Animated.View
          role="alertdialog"
          aria-label={title || message || undefined}
          aria-describedby={title && message ? messageId : undefined}
          tabIndex={-1}
          style={[styles.box, style, appear]}
        >
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts} alwaysBounceVertical={false}>
            <Pressable accessible={false} tabIndex={-1} onPress={closes === 'anywhere' ? close : undefined}>
              {top}
              {title ? (
                <Text style={[styles.title, titleStyle]} accessibilityRole="header">
                  {title}
                </Text>
              ) : null}
              {message ? (
                <Text id={messageId} style={[styles.message, isLeft && styles.left, contentStyle]}>
                  {message}
                </Text>
              ) : null}
              {content}
            </Pressable>
          </ScrollView>
          <View style={styles.buttons}>
            {buttons.map(({ text, onPress, kind = 'default', style }, index) => (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
                key={index}
                accessibilityRole="button"
                style={({ pressed }) => [
                  styles.button,
                  buttons.length > 2 && styles.stacked,
                  pressed && styles.pressed,
                ]}
                onPress={() => {
                  close()
                  onPress?.()
                }}
              >
                <Text style={[styles.buttonText, styles[kind], style]}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </Animated.View>
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: AppDimens.MySize(36) },
  box: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '100%',
    borderRadius: 14,
    backgroundColor: AppColors.white,
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { padding: 20 },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.MySize(17),
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  message: {
    marginTop: 8,
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.MySize(20),
    color: AppColors.grey2,
  },
  left: { textAlign: 'left' },
  // Each button brings the lines above and before it; those at the outer edge fall outside the box.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -1 },
  button: {
    flexGrow: 1,
    minWidth: '50%',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: AppColors.line,
  },
  stacked: { width: '100%' },
  pressed: { backgroundColor: AppColors.background },
  buttonText: { textAlign: 'center', fontSize: AppDimens.font_size_middle },
  default: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
  cancel: { color: AppColors.grey2 },
  destructive: { color: AppColors.red, fontWeight: AppDimens.weight_600 },
})
