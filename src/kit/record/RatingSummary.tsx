import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { Stars } from '@/components/display/Stars'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

const PARTS = [
  { rated: 'priceRating', text: 'lang_Price' },
  { rated: 'qualityRating', text: 'lang_Quality' },
  { rated: 'serviceRating', text: 'lang_review_service' },
] as const

export interface RatingSummaryProps extends Partial<Record<(typeof PARTS)[number]['rated'], number>> {
  rating?: number
  /** Below the stars: how many have said so. */
  note?: string
}

/** How content buyers are, and with what. */
export const RatingSummary = observer(function RatingSummary({
  rating = 0,
  note,
  ...parts
}: RatingSummaryProps) {
  return (
    <View style={styles.summary}>
      <View style={styles.whole}>
        <Text style={textSmallGrey}>
          <Text style={styles.rating}>{formatCurrency(rating, 1)}</Text> / 5.0
        </Text>
        <Stars value={rating} size={18} />
        {note && <Text style={textSmallGrey}>{note}</Text>}
      </View>
      <View style={styles.parts}>
        {PARTS.map(({ rated, text }) => {
          const figure = formatCurrency(parts[rated], 1)
          return (
            <View key={rated} style={styles.part}>
              <Text numberOfLines={1} style={styles.label}>
                {translate(text)}
              </Text>
              <Stars value={Number(figure)} size={11} />
              <Text style={textSmallBlack}>{figure}</Text>
            </View>
          )
        })}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space },
  whole: { gap: AppDimens.space_4 },
  rating: { fontSize: 32, fontWeight: AppDimens.weight_700, color: AppColors.textBlack },
  parts: { flex: 1, minWidth: 160, gap: AppDimens.space_4 },
  part: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  label: { ...textSmallGrey, flex: 1 },
})
