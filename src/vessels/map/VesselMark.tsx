/*
 * Draws a square of fixed size that can be pressed: four corner strokes, a dot or the given
 * children in the middle, a heading line and a tag with texts. The strokes, line and tag are
 * positioned absolutely, so a long name or a missing heading never changes the size of the frame
 * or shifts its middle.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isEmpty } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

/**
 * The tag and the dot are measured from this too. Two corners of 18 leave a gap of 14 on each side
 * of 50.
 */
const SIZE = 50
const CORNER = 18
const STROKE = 2.5
const RED = '#E5302B'

/**
 * Each is a small box with borders on its two outer sides only, which makes an angle.
 */
const corners = [
  { top: 0, left: 0, borderTopWidth: STROKE, borderLeftWidth: STROKE },
  { top: 0, right: 0, borderTopWidth: STROKE, borderRightWidth: STROKE },
  { bottom: 0, left: 0, borderBottomWidth: STROKE, borderLeftWidth: STROKE },
  { bottom: 0, right: 0, borderBottomWidth: STROKE, borderRightWidth: STROKE },
]

interface VesselMarkProps {
  /**
   * Also what a screen reader says. Without a name its line is left out, and without notes as well
   * the whole tag is.
   */
  name?: string
  /**
   * Each text serves as its own key, so no two notes of a ship may be equal.
   */
  notes?: readonly string[]
  /**
   * Degrees clockwise from the top, as a number or as text: "90" points right. Text that is no
   * number counts as 0 and points up, while an empty value draws no line.
   */
  hdg?: number | string
  onPress?(): void
  /** In place of the dot. */
  children?: ReactNode
}

/** Frames the ship or the port that was chosen, with its name above it. A ship has a line where it heads. */
export const VesselMark = ({ name, notes = [], hdg, onPress, children }: VesselMarkProps) => (
  <Touchable accessibilityLabel={name} style={styles.frame} onPress={onPress}>
    {corners.map((corner, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change
      <View key={index} style={[styles.corner, corner]} />
    ))}
    {children ?? <Picture source={images.tools.dot_blue()} size={SIZE} />}
    {!isEmpty(hdg) && (
      <View style={[styles.heading, { transform: [{ rotate: `${Number(hdg) || 0}deg` }] }]}>
        <View style={styles.line} />
      </View>
    )}
    {name || notes.length > 0 ? (
      <View pointerEvents="none" style={styles.tag}>
        <View style={styles.texts}>
          {name ? (
            <Text numberOfLines={1} style={styles.name} maxFontSizeMultiplier={1.2}>
              {name}
            </Text>
          ) : null}
          {notes.map((note) => (
            <Text key={note} numberOfLines={1} style={styles.note} maxFontSizeMultiplier={1.2}>
              {note}
            </Text>
          ))}
        </View>
        <View style={styles.pole} />
      </View>
    ) : null}
  </Touchable>
)

/**
 * The heading box is 32 high and turns about its middle; the line fills its upper 16, so it starts
 * at the centre of the frame and points outwards. The tag's foot is at that centre as well, 25
 * from the bottom: its pole of 40 passes the top edge by 15, and the texts stand clear of the
 * frame.
 */
const styles = StyleSheet.create({
  frame: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', width: CORNER, height: CORNER, borderColor: RED },
  heading: { position: 'absolute', width: 2, height: 32, alignItems: 'center' },
  line: { width: 2, height: 16, backgroundColor: RED },
  // As wide as any name: the pole stays above the middle of the frame.
  tag: { position: 'absolute', bottom: SIZE / 2, width: 260, alignItems: 'center' },
  texts: {
    maxWidth: 260,
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: '#000000',
  },
  name: { fontSize: 12, lineHeight: 24, color: AppColors.white },
  note: { marginTop: -4, fontSize: 10, lineHeight: 20, color: AppColors.lightGrey8 },
  pole: { width: 1, height: 40, backgroundColor: '#000000' },
})
