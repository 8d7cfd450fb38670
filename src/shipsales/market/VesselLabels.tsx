/*
 * Draws a vessel's labels as small coloured chips that wrap onto further lines, and nothing at all
 * where there are none.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { VesselLabel } from '../records'

/**
 * `display` serves as the React key, so no two labels of one vessel may share the same text.
 */
interface VesselLabelsProps {
  labels?: readonly VesselLabel[]
  /** The vessel has been taken back. */
  isGrey?: boolean
}

/**
 * Stands last in the style array, so it wins over the label's own colours as well as the default
 * green.
 */
const GREY = { backgroundColor: AppColors.background, color: AppColors.labelColor }

/** What speaks for a vessel, in the platform's words. */
export const VesselLabels = ({ labels = [], isGrey }: VesselLabelsProps) =>
  labels.length > 0 && (
    <View style={styles.labels}>
      {labels.map(({ display, backColor, textColor }) => (
        <Text
          key={display}
          numberOfLines={1}
          style={[
            styles.label,
            backColor && { backgroundColor: backColor },
            textColor && { color: textColor },
            isGrey && GREY,
          ]}
        >
          {display}
        </Text>
      ))}
    </View>
  )

/**
 * The width limit works together with numberOfLines: a longer text is cut to one line.
 */
const styles = StyleSheet.create({
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_4 },
  label: {
    maxWidth: AppDimens.MySize(150),
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_4,
    fontSize: AppDimens.font_size_11,
    color: AppColors.green,
    backgroundColor: AppColors.lightGreen,
  },
})
