import { observer } from 'mobx-react-lite'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { ProductCard } from '../common/ProductCard'
import type { ProductSummary } from '../records'

interface ProductStripProps {
  title: string
  products: { data?: readonly ProductSummary[]; isAwaited: boolean }
  /** They sell best. */
  isHot?: boolean
  /** All are of one store. */
  isInStore?: boolean
}

const CARD = MySize(128)
/** Below the picture, with a discount that takes all its lines; and who sells it. */
const TEXTS = 120
const SHOP = 46

/** Products side by side. Without any there is no strip; while they load, it has its room. */
export const ProductStrip = observer(function ProductStrip({ title, products, ...card }: ProductStripProps) {
  const rows = products.data ?? []
  if (rows.length === 0 && !products.isAwaited) return null
  return (
    <View style={styles.strip}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={rows}
        keyExtractor={({ id }) => id}
        initialNumToRender={3}
        windowSize={3}
        contentContainerStyle={[styles.cards, { minHeight: CARD + (card.isInStore ? TEXTS : TEXTS + SHOP) }]}
        renderItem={({ item }) => <ProductCard {...card} product={item} width={CARD} />}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  strip: { gap: AppDimens.space_min, marginHorizontal: -AppDimens.space_small },
  title: { ...cardTitle, paddingHorizontal: AppDimens.space_small },
  cards: { gap: AppDimens.space_min, paddingHorizontal: AppDimens.space_small },
})
