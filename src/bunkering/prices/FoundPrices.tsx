import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { MarketDataApi } from '@/core/api/MarketDataApi'
import type { FoundRow } from '@/kit/found/FoundRow'

const SHOWN = 3

/** What bunkers cost at a port that was found; nothing until that is known. */
export default observer(function FoundPrices({ row }: { row: FoundRow }) {
  const { dataId, createDate } = row
  const [nearby] = useState(() => new Loaded(MarketDataApi.portDistanceRangePrice))
  useEffect(() => {
    if (dataId) void nearby.load(dataId)
  }, [nearby, dataId])
  const prices = nearby.data?.prices?.slice(0, SHOWN) ?? []
  if (prices.length === 0) return null
  return (
    <View style={styles.block}>
      <Text style={textSmallGrey}>{format(createDate)}</Text>
      <View style={styles.prices}>
        {prices.map(({ grade, priceAtLastUpdate }, index) => (
          <View key={grade} style={styles.price}>
            <Text style={textSmallGrey}>{grade}</Text>
            <Text style={[styles.value, { color: COLORS[index] }]}>
              {formatCurrencyOrPlaceholder(priceAtLastUpdate)}
            </Text>
            <Text style={textSmallGrey}>USD / MT</Text>
          </View>
        ))}
      </View>
    </View>
  )
})

const COLORS = [AppColors.red, AppColors.green, AppColors.orange]

const styles = StyleSheet.create({
  block: {
    gap: AppDimens.space_6,
    padding: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_6,
  },
  prices: { flexDirection: 'row', gap: AppDimens.space_small },
  price: { flex: 1, gap: AppDimens.space_2 },
  value: { fontSize: AppDimens.font_size_normal, fontWeight: AppDimens.weight_600 },
})
