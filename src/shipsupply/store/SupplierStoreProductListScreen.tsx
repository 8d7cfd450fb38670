import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Loaded } from '@/components/page/Loaded'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CatalogueApi } from '../api/CatalogueApi'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { ShopTools } from '../common/ShopTools'
import { ProductList } from '../list/ProductList'
import { ProductListView } from '../list/ProductListView'
import { SupplierStoreMenu } from './SupplierStoreMenu'

export interface StoreProductsParams {
  storeId: string
  keyword?: string
  /** Only what stands on the same shelf, and in the same category, as some product, */
  categoryInfo?: { categoryIdLevel1?: string; categoryIdLevel2?: string }
  /** or all the same. */
  isFromList?: boolean
}

/** All that one supplier sells, to sort and to narrow. */
export default observer(function SupplierStoreProductListScreen({
  navigation,
  route,
}: ScreenProps<StoreProductsParams>) {
  const { storeId, keyword, categoryInfo, isFromList } = route.params
  const { categoryIdLevel1: categoryId, categoryIdLevel2: subCategoryId } =
    (!isFromList && categoryInfo) || {}
  const [list] = useState(() => new ProductList({ storeId, keyword, categoryId, subCategoryId }))
  const [store] = useState(() => new Loaded(CatalogueApi.getStoreInfo))
  useRefresh(() => store.load(storeId), onOpen)
  return (
    <>
      <HeaderBar
        title={store.data?.storeName ?? translate('SS_Products')}
        navigation={navigation}
        renderRight={() => (
          <ShopTools onSearch={() => navigation.push('ShipSupplySearchScreen', { storeId })}>
            <SupplierStoreMenu storeId={storeId} />
          </ShopTools>
        )}
      />
      <CartDeliveryPortView />
      <PageContainer safeArea={false}>
        <ProductListView list={list} />
      </PageContainer>
    </>
  )
})
