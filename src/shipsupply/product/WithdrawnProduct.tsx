import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NoResultView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { onShopChange } from '../common/onShopChange'
import { toShop } from '../common/toShop'
import { ProductLines } from '../list/ProductLines'
import { AlikeProducts } from './AlikeProducts'

/** In place of a product that is not sold any more: what there is instead. `name`: what it was called. */
export const WithdrawnProduct = observer(function WithdrawnProduct({ name }: { name?: string }) {
  const [alike] = useState(() => new AlikeProducts(name))
  const { products, hasSameName } = alike
  useRefresh(alike.load, onOpen, onShopChange)
  return (
    <ProductLines
      isGrid
      pages={products}
      empty={<NoResultView />}
      onRefresh={() => void products.pull()}
      ListHeaderComponent={
        <View style={styles.head}>
          <Picture source={images.shipSupply.icon_empty_box()} style={styles.picture} />
          <Text accessibilityRole="header" style={styles.title}>
            {translate('SS_product_details_withdrawn_product_title')}
          </Text>
          <Button
            theme="SECONDARY_BUTTON"
            title={translate('SS_Continue_Shopping')}
            onPress={() => toShop()}
          />
          <Text style={styles.section}>
            {translate(
              hasSameName ? 'SS_product_details_Recommendation_products_section_title' : 'SS_recommended',
            )}
          </Text>
        </View>
      }
    />
  )
})

const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_huge,
    paddingHorizontal: AppDimens.space_small,
  },
  picture: { width: 120, height: 80 },
  title: { ...cardTitle, textAlign: 'center' },
  section: { ...cardTitle, alignSelf: 'flex-start', marginTop: AppDimens.space_small },
})
