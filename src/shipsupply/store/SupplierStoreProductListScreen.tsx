import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Loaded } from '@/components/page/Loaded'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CatalogueApi } from '../api/CatalogueApi'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { ProductList } from '../list/ProductList'
import { ProductListView } from '../list/ProductListView'

export interface StoreProductsParams {
  storeId: string
  keyword?: string
}

/** All that one supplier sells, to sort and to narrow. */
export default observer(function SupplierStoreProductListScreen({
  navigation,
  route,
}: ScreenProps<StoreProductsParams>) {
  const { storeId, keyword } = route.params
  const [list] = useState(() => new ProductList({ storeId, keyword }))
  const [store] = useState(() => new Loaded(CatalogueApi.getStoreInfo))
  useRefresh(() => store.load(storeId), onOpen)
  return (
    <>
      <HeaderBar
        multipleLine
        title={store.data?.storeName ?? translate('SS_Products')}
        navigation={navigation}
        renderRight={() => (
          <View style={styles.tools}>
            <ImageButton
              accessibilityLabel={translate('SS_Search')}
              icon={images.icon.search}
              imageStyle={styles.search}
              onPress={() => navigation.push('ShipSupplySearchScreen', { storeId })}
            />
            <CartButton />
          </View>
        )}
      />
      <CartDeliveryPortView />
      <PageContainer safeArea={false}>
        <ProductListView list={list} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  search: { tintColor: AppColors.white },
})
