/*
 * Lays out one row: a column of fixed width with the port's name over today's date, and beside it
 * the strip of grade prices, which takes the width that is left. Port and prices both come in as
 * props and nothing is loaded here, so the caller has to pass prices that belong to that port. The
 * date is read from `serverTime` at each render and says nothing about when the prices were last
 * updated.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { serverTime } from '@/core/session/serverTime'
import { type LatestGrade, LatestGradeStrip } from './LatestGradeStrip'

interface Props {
  /**
   * Handed on unchanged: its order is the order of the columns from left to right.
   */
  data: readonly LatestGrade[]
  /** The name of the port that the prices are of. */
  port: string
}

/** What a tonne of each grade costs today at a port. */
export const LatestGradePricesBar = observer(function LatestGradePricesBar({ data, port }: Props) {
  return (
    <View style={styles.bar}>
      <View style={styles.port}>
        <Text numberOfLines={2} style={styles.name}>
          {port}
        </Text>
        <Text style={textSmallGrey}>{format(serverTime(), DISPLAY_DD_MMM)}</Text>
      </View>
      <View style={styles.grades}>
        <LatestGradeStrip data={data} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: AppColors.white },
  port: {
    width: 100,
    justifyContent: 'center',
    padding: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  grades: { flex: 1 },
})
