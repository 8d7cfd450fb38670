/*
 * Draws a card for each kind of crude oil with its latest price and the change in it. The data
 * come from useLatestCrude, which is told whether the page is on show, and a single comparison
 * with zero decides both the background picture and the colour of the price.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import { PriceChange } from '@/components/charts/PriceChange'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLatestCrude } from '@/components/prices/useLatestCrude'
import { serverTime } from '@/core/session/serverTime'
import { useIsShown } from '@/kit/lists/KeptPages'

/** What a barrel costs now. */
export const LatestWTIBrentPrices = observer(function LatestWTIBrentPrices() {
  // Both hooks run before the early return below, as React needs the same hooks in the same order
  // at each render.
  const latest = useLatestCrude(useIsShown())
  // Until there are prices the row takes no room at all.
  if (!latest.data?.length) return null
  return (
    <View style={styles.row}>
      {latest.data.map(({ name, priceAtLastUpdate, diff = 0 }) => {
        // A change of 0, or one that is not given, counts as not fallen: the card is green with
        // the rising picture. A change of -0.4 turns it red.
        const hasFallen = diff < 0
        return (
          <View key={name} style={styles.card}>
            <Picture
              source={hasFallen ? images.bunkering.bg_oil_down() : images.bunkering.bg_oil_up()}
              style={StyleSheet.absoluteFill}
            />
            <Text style={styles.name}>{name}</Text>
            <View style={styles.price}>
              <Text style={[styles.value, hasFallen && styles.fallen]}>
                {formatCurrencyOrPlaceholder(priceAtLastUpdate)}
              </Text>
              <PriceChange diff={diff} />
            </View>
            <Text style={textSmallGrey}>{format(serverTime(), DISPLAY_DD_MMM)}</Text>
          </View>
        )
      })}
    </View>
  )
})

/**
 * The picture fills the card from behind, and `overflow` cuts it to the round corners. `fallen`
 * holds only a colour and must follow `value` in the style list to replace its green.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    padding: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  card: {
    flex: 1,
    gap: AppDimens.space_4,
    minHeight: MySize(84),
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    overflow: 'hidden',
  },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: AppDimens.space_6 },
  value: {
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_700,
    fontVariant: ['tabular-nums'],
    color: AppColors.green,
  },
  fallen: { color: AppColors.red },
})
