/*
 * Shows a store's overall rating as a large number with stars, and beside it the averages for
 * price, quality and service. The overall figure comes in as a prop, while the parts are computed
 * by the store's average method; as an observer, the component follows observable changes behind
 * them.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import type { SupplierStoreDetailStore } from './SupplierStoreDetailStore'

/**
 * rated is both the argument for store.average and the React key, so it must be unique. The order
 * here is the order on screen.
 */
const PARTS = [
  { rated: 'priceRating', text: 'SS_Supplier_WriteRatingScreen_Price_label' },
  { rated: 'qualityRating', text: 'lang_reviews_quality' },
  { rated: 'serviceRating', text: 'SS_home_search_services' },
] as const

interface StoreRatingSummaryProps {
  /**
   * A missing rating counts as 0 and reads 0.0.
   */
  rating?: number
  store: SupplierStoreDetailStore
}

/** How content buyers are, and with what. */
export const StoreRatingSummary = observer(function StoreRatingSummary({
  rating = 0,
  store,
}: StoreRatingSummaryProps) {
  // The parts round before drawing, so stars and figure agree: 4.26 gives 4.3 in both. The large
  // stars get the unrounded rating.
  return (
    <View style={styles.summary}>
      <View style={styles.whole}>
        <Text style={textSmallGrey}>
          <Text style={styles.rating}>{rating.toFixed(1)}</Text> / 5.0
        </Text>
        <Stars value={rating} size={18} />
      </View>
      <View style={styles.parts}>
        {PARTS.map(({ rated, text }) => (
          <View key={rated} style={styles.part}>
            <Text numberOfLines={1} style={styles.label}>
              {translate(text)}
            </Text>
            <Stars value={Number(store.average(rated).toFixed(1))} size={11} />
            <Text style={textSmallBlack}>{store.average(rated).toFixed(1)}</Text>
          </View>
        ))}
      </View>
    </View>
  )
})

/**
 * When fewer than 160 points remain beside the overall rating, the parts wrap below it.
 */
const styles = StyleSheet.create({
  summary: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space },
  whole: { gap: AppDimens.space_4 },
  rating: { fontSize: 32, fontWeight: AppDimens.weight_700, color: AppColors.textBlack },
  parts: { flex: 1, minWidth: 160, gap: AppDimens.space_4 },
  part: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  label: { ...textSmallGrey, flex: 1 },
})
