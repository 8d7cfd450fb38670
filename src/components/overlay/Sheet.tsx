/*
 * Shows a panel in an overlay, either held by the state of a screen or opened by a call. Both
 * split the options in the same way: `onClose` goes to the overlay and the rest to the panel,
 * which knows nothing but a `close` to call. In the panel, a drag on its top part writes the
 * `dragged` value of `useSlideUp`, and letting go either closes the sheet or runs the value back
 * to 0.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { KeyboardAvoidingView, Pressable, StyleSheet, Text, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { Later } from '@/components/page/Later'
import { translate } from '@/i18n/translate'
import { Backdrop } from './Backdrop'
import { Overlay, type OverlayHandle, overlays } from './overlays'
import { useSlideUp } from './useSlideUp'

/**
 * Whether `top` is given, even as 0, also chooses the layout: with it the panel fills the room
 * below the gap and its content comes through `Later`.
 */
export interface SheetOptions {
  /** Also what screen readers call it. */
  title?: string
  /** Stands in place of the title row. */
  header?: ReactElement
  /** The gap left above the sheet; without it the sheet is as high as its content. */
  top?: number
  onClose?: () => void
  /** A press beside it; without this, it closes the sheet. */
  onBeside?: () => void
}

/** A panel that slides up from the foot of the screen, and is closed by its screen when `onClose` asks for it. */
export function Sheet({
  visible,
  children,
  onClose,
  ...panel
}: SheetOptions & { visible: boolean; children: ReactNode }) {
  // The panel cannot close itself here: its `close` only asks, and the sheet stays until the
  // screen sets `visible` to false. Without `onClose`, the Close button and the drag have no
  // effect.
  return (
    <Overlay visible={visible} onClose={onClose}>
      <SheetPanel {...panel} close={() => onClose?.()}>
        {children}
      </SheetPanel>
    </Overlay>
  )
}

/**
 * `content` is called as a plain function, so state belongs in a component that it returns. It
 * gets the same `close` as the panel, for buttons of its own.
 */
export function openSheet(
  content: (close: () => void) => ReactElement,
  { onClose, ...panel }: SheetOptions = {},
): OverlayHandle {
  return overlays.open(
    (close) => (
      <SheetPanel {...panel} close={close}>
        {content(close)}
      </SheetPanel>
    ),
    { onClose },
  )
}

/**
 * `onClose` is left out so that the panel cannot call it beside the overlay, which would report
 * one closing twice.
 */
interface PanelProps extends Omit<SheetOptions, 'onClose'> {
  close: () => void
  children: ReactNode
}

const SheetPanel = observer(function SheetPanel({
  title,
  header,
  top,
  onBeside,
  close,
  children,
}: PanelProps) {
  const insets = useSafeAreaInsets()
  const { style: slide, dragged, onLayout } = useSlideUp()

  // The handlers run on the UI thread and may write `dragged` directly, whereas `close` is a JS
  // function and has to go through `scheduleOnRN`.
  const drag = Gesture.Pan()
    .onUpdate(({ translationY }) => {
      // An upward drag counts as none: -30 gives 0, and 50 gives 50.
      dragged.value = Math.max(0, translationY)
    })
    .onEnd(({ translationY, velocityY }) => {
      // A drag of 130 closes at any speed. One of 40 closes at a velocity of 900, but goes back at
      // 500. A quick flick upwards never closes, as `translationY` must be above 0.
      if (translationY > 120 || (translationY > 0 && velocityY > 800)) scheduleOnRN(close)
      else dragged.value = withTiming(0)
    })

  // Just the handle and the title row take the drag, so it does not compete with a list that
  // scrolls in the content. `box-none` lets a press beside the panel through to the backdrop. A
  // `header` replaces the whole row, the Close button included, so it needs one of its own if it
  // should have one.
  return (
    <>
      <Backdrop onPress={onBeside ?? close} />
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents="box-none"
        style={[styles.room, { paddingTop: top ?? insets.top + AppDimens.space_huge }]}
      >
        <Animated.View
          role="dialog"
          aria-label={title}
          tabIndex={-1}
          style={[styles.panel, top !== undefined && styles.full, { paddingBottom: insets.bottom }, slide]}
          onLayout={onLayout}
        >
          <GestureDetector gesture={drag}>
            <View>
              <View style={styles.handle} />
              {header ?? (
                <View style={styles.head}>
                  <Text style={styles.title} accessibilityRole="header">
                    {title}
                  </Text>
                  <Pressable style={styles.close} accessibilityRole="button" onPress={close}>
                    <Text style={styles.closeText}>{translate('Close')}</Text>
                  </Pressable>
                </View>
              )}
            </View>
          </GestureDetector>
          {top === undefined ? (
            <View style={styles.content}>{children}</View>
          ) : (
            // Long lists: the panel does not wait for them.
            <View style={styles.full}>
              <Later>{children}</Later>
            </View>
          )}
        </Animated.View>
      </KeyboardAvoidingView>
    </>
  )
})

/**
 * With `flexShrink` the panel is as high as its content until the room runs out, and then gives
 * way instead of growing past the top.
 */
const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: AppColors.white,
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  full: { flex: 1 },
  content: { flexShrink: 1 },
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: AppColors.border,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: AppDimens.space },
  title: {
    flex: 1,
    paddingVertical: 8,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  close: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.space },
  closeText: { fontSize: AppDimens.font_size_middle, color: AppColors.baseColor },
})
