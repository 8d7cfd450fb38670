import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'

/** Beside the plot of a chart that is as wide as the window. */
const PADDING = { left: 30, right: 20 }
/** More than a day and its month. */
const LONG = 6

/** A slanting label below each point of a chart, from its first to its last. */
export function MarketIndexChartTickLabels({
  data,
  shrinkWidth = 0,
}: {
  data: readonly string[]
  shrinkWidth?: number
}) {
  const width = useWindowDimensions().width - PADDING.left - PADDING.right - shrinkWidth
  const step = data.length > 1 ? (width - 20) / (data.length - 1) : 0
  return (
    <View style={[styles.row, { width }]}>
      {data.map((text, index) => {
        const isLong = text.length > LONG
        const place = { left: index * step - (isLong ? 5 : 0), top: isLong ? 7 : 0 }
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two points may have one label
          <Text key={`${index} ${text}`} style={[styles.label, place]}>
            {text}
          </Text>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  // Over the lower margin of the chart above it.
  row: { height: 34, marginTop: -36, marginLeft: PADDING.left },
  label: {
    position: 'absolute',
    fontSize: 9,
    color: AppColors.grey5,
    transform: [{ rotate: '45deg' }],
  },
})
