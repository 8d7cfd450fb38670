/*
 * Draws the steps of a service as a vertical track: a round marker with the number on the left,
 * the texts beside it, and a line from each marker down to the next. The result is a bare array of
 * rows without a container, so the parent decides how they are stacked and padded.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'

/**
 * The text also serves as the key of its row, so no two steps of one list may share it.
 */
interface NumberedStepsProps {
  steps: readonly { title?: string; text: string }[]
}

/** How a service goes, from the order to its end. */
export const NumberedSteps = ({ steps }: NumberedStepsProps) =>
  steps.map(({ title, text }, index) => {
    // The last step gets neither line nor bottom padding. With three steps, indexes 0 and 1 are
    // joined to the next, and index 2 ends the track.
    const isLast = index === steps.length - 1
    return (
      <View key={text} style={styles.step}>
        <View style={styles.track}>
          <View style={styles.marker}>
            <Text maxFontSizeMultiplier={1.2} style={styles.number}>
              {index + 1}
            </Text>
          </View>
          {!isLast && <View style={styles.line} />}
        </View>
        <View style={[styles.texts, !isLast && styles.apart]}>
          {title ? <Text style={styles.title}>{title}</Text> : null}
          <Text style={textNormalGrey}>{text}</Text>
        </View>
      </View>
    )
  })

/**
 * Shared by the marker, the track and the least height of the texts, so that a single line of text
 * stands level with its number.
 */
const SIZE = 24

/**
 * The padding below the texts makes the row taller, and the line fills that height; a margin
 * between rows would leave gaps in the track.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: AppDimens.space_small },
  track: { alignItems: 'center', width: SIZE },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: AppColors.baseColor,
  },
  number: { fontSize: AppDimens.font_size_small, fontWeight: AppDimens.weight_700, color: AppColors.white },
  line: { flex: 1, width: 1, backgroundColor: AppColors.lineBlue1 },
  texts: { flex: 1, justifyContent: 'center', minHeight: SIZE, gap: AppDimens.space_2 },
  apart: { paddingBottom: AppDimens.space },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
