import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { PriceChange } from '@/components/charts/PriceChange'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLatestCrude } from '@/components/prices/useLatestCrude'
import { translate } from '@/i18n/translate'
import { useIsShown } from '@/kit/lists/KeptPages'

/** What a barrel costs, which the bunker prices follow. */
export const CrudeStrip = observer(function CrudeStrip({ onPress }: { onPress(): void }) {
  const latest = useLatestCrude(useIsShown())
  return (
    <Touchable
      // Until its prices are there, nothing else says where it leads.
      accessibilityLabel={latest.data?.length ? undefined : translate('TL_Crude_Oil')}
      style={styles.strip}
      onPress={onPress}
    >
      <View style={styles.prices}>
        {latest.data?.map(({ name, priceAtLastUpdate, diff }) => (
          <View key={name} style={styles.price}>
            <Text style={textSmallGrey}>{name}</Text>
            <Text style={styles.value}>{formatCurrencyOrPlaceholder(priceAtLastUpdate)}</Text>
            <PriceChange diff={diff} />
          </View>
        ))}
      </View>
      <Picture source={images.icon.next} size={18} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: AppDimens.space_huge },
  price: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  value: { ...textNormalBlack, fontWeight: AppDimens.weight_600, fontVariant: ['tabular-nums'] },
})
