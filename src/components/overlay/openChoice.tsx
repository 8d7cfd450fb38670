/*
 * Turns a list of options into a promise for the position pressed. A press on a row notes the
 * position and closes the overlay, and the `onClose` of the overlay settles the promise with what
 * was noted, so closing in another way answers `undefined`. The option for the way out is drawn on
 * a card of its own but keeps its position, so the answer always refers to `options` as the caller
 * passed them.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { Backdrop } from './Backdrop'
import { overlays } from './overlays'
import { useSlideUp } from './useSlideUp'

export interface ChoiceOptions {
  /**
   * The answer is a position in this list, so two options with the same text can still be told
   * apart.
   */
  options: string[]
  /** One for each option, or fewer. */
  icons?: (PictureSource | undefined)[]
  title?: string
  message?: string
  /** The position that is ticked. */
  selected?: number
  /** The position that stands apart, as the way out. */
  cancel?: number
  /** The position that deletes or withdraws something. */
  destructive?: number
}

/** Offers options at the foot of the screen. Answers the position pressed, or nothing when closed without one. */
export function openChoice(choice: ChoiceOptions): Promise<number | undefined> {
  // Pressing the `cancel` option answers its position, while the backdrop or the back key answers
  // `undefined`. With `cancel: 0` a caller has to take both 0 and `undefined` as no choice.
  return new Promise((resolve) => {
    let picked: number | undefined
    overlays.open(
      (close) => (
        <Choice
          {...choice}
          close={close}
          onPick={(index) => {
            // Must come before `close()`, which calls `onClose` at once: the other way round the
            // promise would settle with `undefined`. A second press changes nothing, since a
            // promise settles once.
            picked = index
            close()
          }}
        />
      ),
      { onClose: () => resolve(picked) },
    )
  })
}

interface ChoiceProps extends ChoiceOptions {
  onPick: (index: number) => void
  close: () => void
}

function Choice({
  options,
  icons,
  title,
  message,
  selected,
  cancel,
  destructive,
  onPick,
  close,
}: ChoiceProps) {
  const insets = useSafeAreaInsets()
  const { style: slide, onLayout } = useSlideUp()
  // Texts line up at the left as soon as there are pictures or a tick; the way out stays centred.
  // An empty `icons` list counts as having pictures.
  const isLeft = icons !== undefined || selected !== undefined

  // Draws the rows of the list as well as the one for the way out, so the position is passed in
  // and not taken from where the row stands.
  const row = (text: string, index: number) => {
    // Undefined when there are fewer icons than options, and then the row has no picture.
    const icon = icons?.[index]
    // With `selected` the options are radio buttons: for 1 of three, the second is checked and the
    // others are reported as not checked. The way out is no state to be in, so it stays a button.
    const isTicked = selected !== undefined && index !== cancel
    return (
      <Pressable
        key={index}
        role={isTicked ? 'radio' : 'button'}
        aria-checked={isTicked ? index === selected : undefined}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        onPress={() => onPick(index)}
      >
        {icon && <Picture source={icon} size={20} />}
        <Text
          style={[
            styles.text,
            isLeft && index !== cancel && styles.left,
            index === destructive && styles.destructive,
            (index === selected || index === cancel) && styles.strong,
          ]}
        >
          {text}
        </Text>
        {index === selected && <Picture source={images.icon.check} size={20} />}
      </Pressable>
    )
  }

  // The list leaves out the `cancel` position without renumbering the rest: with `cancel: 0` the
  // first row still answers 1. A position past the end, such as 5 of three options, gives no extra
  // card, and all three stay in the list.
  return (
    <>
      <Backdrop onPress={close} />
      <View style={styles.room} pointerEvents="box-none">
        <Animated.View
          style={[styles.cards, { paddingBottom: insets.bottom + 8 }, slide]}
          onLayout={onLayout}
        >
          <View style={styles.card}>
            {(title || message) && (
              <View style={styles.head}>
                {title ? <Text style={styles.title}>{title}</Text> : null}
                {message ? <Text style={styles.message}>{message}</Text> : null}
              </View>
            )}
            <ScrollView alwaysBounceVertical={false} style={styles.scroll}>
              {options.map((text, index) => index !== cancel && row(text, index))}
            </ScrollView>
          </View>
          {cancel !== undefined && options[cancel] !== undefined && (
            <View style={[styles.card, styles.wayOut]}>{row(options[cancel], cancel)}</View>
          )}
        </Animated.View>
      </View>
    </>
  )
}

/**
 * The cards take at most 80 % of the height. When options do not fit, the upper card shrinks and
 * its list scrolls, while `wayOut` keeps its height and stays in sight. In a row `strong` comes
 * after `destructive`, so its colour wins where both apply.
 */
const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end' },
  cards: { maxHeight: '80%', paddingHorizontal: 8, gap: 8 },
  card: { flexShrink: 1, borderRadius: 14, backgroundColor: AppColors.white, overflow: 'hidden' },
  wayOut: { flexShrink: 0 },
  head: { gap: 4, paddingHorizontal: 16, paddingVertical: 12, alignItems: 'center' },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textLabel,
  },
  message: { textAlign: 'center', fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  scroll: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  pressed: { backgroundColor: AppColors.background },
  text: { flex: 1, textAlign: 'center', fontSize: AppDimens.font_size_middle, color: AppColors.textBlack },
  left: { textAlign: 'left' },
  strong: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
  destructive: { color: AppColors.red },
})
