/*
 * Draws a narrow strip of entries beside a long list and turns the finger's place on it into an
 * entry. A touch first measures where the strip begins on the page, then each move is converted to
 * an index, marked and reported through `onSectionSelect`. `marked` stays after the finger lifts,
 * while `touched` lives only during the touch and decides whether the bubble is shown. Screen
 * readers take the same path through `step`, and the owner of the list can move the mark through
 * the ref.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import {
  type ColorValue,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Later } from '@/components/page/Later'
import { translate } from '@/i18n/translate'
import { adjustable } from '@/platform/adjustable'

/**
 * Moving the mark this way does not call `onSectionSelect`, so a list can report its scroll
 * position without being sent to a section in return. The index is not clamped: one out of range
 * marks no entry.
 */
export interface AlphabetIndexBarHandle {
  /** Marks the entry at this position. */
  setShowLetterButtonIndex(index: number): void
}

export interface AlphabetIndexBarProps<Entry> {
  ref?: Ref<AlphabetIndexBarHandle>
  alphabets: readonly Entry[]
  /**
   * Used for the strip, the bubble and the text given to screen readers alike.
   */
  getAlphabetTitle?: (index: number, entry: Entry) => string
  /** The finger touched an entry, or slid onto it. */
  onSectionSelect?: (entry: Entry, index: number) => void
  /** true while the finger is on the strip, false when it lifts. */
  onResponderMove?: (isMoving: boolean) => void
  /** In place of the large letter beside the finger. */
  renderBubbleView?: (index: number) => ReactNode
  /**
   * Where it answers null or undefined, the usual letter is drawn.
   */
  renderAlphabetComponent?: (index: number, entry: Entry) => ReactNode
  /** Lies over the list instead of beside it. */
  isFloat?: boolean
  /**
   * The marked entry ignores this and stays white on its coloured ground.
   */
  alphabetColor?: ColorValue
  /**
   * An upper bound: the letters become smaller when the strip is squeezed.
   */
  alphabetFontSize?: number
  alphabetFontWeight?: TextStyle['fontWeight']
  alphabetPaddingHorizontal?: number
  style?: StyleProp<ViewStyle>
}

/**
 * The height that an entry has when there is room enough; 26 entries ask for 468.
 */
const LETTER = 18

/** The letters at the side of a long list. */
export const AlphabetIndexBar = observer(function AlphabetIndexBar<Entry>({
  ref,
  alphabets,
  getAlphabetTitle = (_index, entry) => String(entry),
  ...props
}: AlphabetIndexBarProps<Entry>) {
  const [marked, setMarked] = useState(0)
  const [touched, setTouched] = useState<number>()
  const [height, setHeight] = useState(0)
  // Where the strip begins on the page. A ref, since it is needed only by the next move and must
  // not cause a drawing.
  const top = useRef(0)
  useImperativeHandle(ref, () => ({ setShowLetterButtonIndex: setMarked }))

  const select = (index: number) => {
    const entry = alphabets[index]
    // Stops an empty list and steps past either end, and reports an entry once however long the
    // finger moves within it.
    if (entry === undefined || index === touched) return
    setTouched(index)
    setMarked(index)
    props.onSectionSelect?.(entry, index)
  }
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // With the top at 100, a height of 260 and 26 entries, a finger at 150 gives 50 / 260 * 26 =
    // 5.
    const place = ((nativeEvent.pageY - top.current) / height) * alphabets.length
    // A finger that slides beyond the strip holds on to the first or the last entry.
    select(Math.min(Math.max(Math.floor(place), 0), alphabets.length - 1))
  }
  // Clearing `touched` removes the bubble and lets the next touch report the same entry again.
  const lift = () => {
    setTouched(undefined)
    props.onResponderMove?.(false)
  }
  // No finger will lift after a step, so it ends the touch itself; otherwise the bubble would
  // stay.
  const step = (by: number) => {
    select(marked + by)
    lift()
  }

  // Before the first layout the height is 0, and with no entries the division gives NaN; both fall
  // back to `LETTER`.
  const letter = height / alphabets.length || LETTER
  // A strip squeezed to 10 per entry allows at most 8.5, so that neighbouring letters do not
  // overlap.
  const fontSize = Math.min(props.alphabetFontSize ?? AppDimens.font_size_11, letter * 0.85)
  const title = (index: number) => getAlphabetTitle(index, alphabets[index] as Entry)
  return (
    <View
      style={[styles.side, props.isFloat && styles.float, props.style]}
      {...adjustable(step)}
      accessibilityLabel={translate('lang_alphabetical_index')}
      aria-valuemin={0}
      aria-valuemax={alphabets.length - 1}
      aria-valuenow={marked}
      aria-valuetext={alphabets[marked] && title(marked)}
    >
      <View
        style={[styles.strip, { height: alphabets.length * LETTER }]}
        hitSlop={{ left: 12 }}
        onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          // Only the first touch is sure to be measured from the strip itself.
          top.current = event.nativeEvent.pageY - event.nativeEvent.locationY
          // Told before the first entry is selected, so the caller already knows that the
          // selection comes from a finger.
          props.onResponderMove?.(true)
          follow(event)
        }}
        onResponderMove={follow}
        onResponderRelease={lift}
        onResponderTerminate={lift}
      >
        <Later>
          {alphabets.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            <View key={index} style={[styles.letter, index === marked && styles.marked]}>
              {props.renderAlphabetComponent?.(index, entry) ?? (
                <Text
                  allowFontScaling={false}
                  style={[
                    styles.text,
                    {
                      fontSize,
                      fontWeight: props.alphabetFontWeight,
                      paddingHorizontal: props.alphabetPaddingHorizontal,
                    },
                    props.alphabetColor !== undefined && { color: props.alphabetColor },
                    index === marked && styles.markedText,
                  ]}
                >
                  {title(index)}
                </Text>
              )}
            </View>
          ))}
        </Later>
        {touched !== undefined && (
          <View style={[styles.bubblePlace, { top: (touched + 0.5) * letter - BUBBLE / 2 }]}>
            {props.renderBubbleView?.(touched) ?? (
              <View style={styles.bubble}>
                <Text allowFontScaling={false} style={styles.bubbleText}>
                  {title(touched)}
                </Text>
                <View style={styles.arrow} />
              </View>
            )}
          </View>
        )}
      </View>
    </View>
  )
}) as <Entry>(props: AlphabetIndexBarProps<Entry>) => ReactElement

/**
 * Height and least width of the bubble. Half of it is taken off to centre the bubble on its entry:
 * for index 5 at 10 each, 55 - 28 = 27. It may stand below the component because it is read only
 * when drawing.
 */
const BUBBLE = 56

/**
 * The letters take no touches, so that the strip is the target and the first touch is measured
 * from it. `box-none` lets touches beside a floating strip reach the list, and `flexShrink` lets a
 * long alphabet fit a low screen.
 */
const styles = StyleSheet.create({
  side: { width: MySize(28), justifyContent: 'center', paddingVertical: AppDimens.space_min },
  float: { position: 'absolute', top: 0, bottom: 0, right: 0, pointerEvents: 'box-none' },
  strip: { flexShrink: 1, zIndex: 1, userSelect: 'none' },
  letter: {
    flex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: LETTER,
    borderRadius: LETTER / 2,
    pointerEvents: 'none',
  },
  marked: { backgroundColor: AppColors.baseColor },
  text: { color: AppColors.baseColor, textAlign: 'center' },
  markedText: { color: AppColors.white },
  bubblePlace: { position: 'absolute', right: '100%', marginRight: AppDimens.space, pointerEvents: 'none' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: BUBBLE,
    height: BUBBLE,
    paddingHorizontal: AppDimens.space_min,
    borderRadius: 12,
    backgroundColor: AppColors.darkBlue,
  },
  bubbleText: { fontSize: 32, fontWeight: AppDimens.weight_600, color: AppColors.white },
  arrow: {
    position: 'absolute',
    right: -5,
    width: 10,
    height: 10,
    transform: [{ rotate: '45deg' }],
    backgroundColor: AppColors.darkBlue,
  },
})
