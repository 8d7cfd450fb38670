import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PictureStrip } from '@/kit/files/PictureStrip'
import { SectionTabs } from '@/kit/page/SectionTabs'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { SupplyCart } from '../cart/SupplyCart'
import { CartButton } from '../common/CartButton'
import { onShopChange } from '../common/onShopChange'
import { ProductGrid } from '../common/ProductGrid'
import { ProductBasics } from './ProductBasics'
import { ProductChoice } from './ProductChoice'
import { ProductDetailStore } from './ProductDetailStore'
import { ProductFacts } from './ProductFacts'
import { ProductFoot } from './ProductFoot'
import { ProductSeller } from './ProductSeller'
import { PromotionBelt } from './PromotionBelt'
import { WithdrawnProduct } from './WithdrawnProduct'

export interface ProductDetailParams {
  id: string
  storeId?: string
  /** The choice to begin with. */
  priceId?: string
  /** What it was called, to find others like it once it is gone. */
  name?: string
}

/** A product of the shop at the delivery port: to look at, to choose, and to buy or to ask for. */
export default observer(function ShipSupplyProductDetailScreen({
  navigation,
  route,
}: ScreenProps<ProductDetailParams>) {
  const { id, storeId, priceId, name } = route.params
  const [store] = useState(() => new ProductDetailStore(id, storeId, priceId))
  const load = () => {
    void store.load()
    void SupplyCart.load()
  }
  useRefresh(load, onOpen, onReturn(navigation), onShopChange)
  const { spec } = store
  const alike = store.youMayLike.data ?? []
  return (
    <>
      <HeaderBar
        title={translate('SS_product_details')}
        navigation={navigation}
        renderRight={() => <CartButton />}
      />
      <PageContainer safeArea={false}>
        <LoadState store={store.product} empty={<WithdrawnProduct name={name} />}>
          {(product) => (
            <>
              <SectionTabs
                sections={[
                  {
                    title: translate('SS_product'),
                    content: (
                      <>
                        <PictureStrip
                          key={store.pictures.join()}
                          pictures={store.pictures}
                          belt={<PromotionBelt product={product} spec={spec} />}
                        />
                        <ProductBasics product={product} spec={spec} />
                        <ProductChoice store={store} />
                      </>
                    ),
                  },
                  store.hasSeller && {
                    title: translate('SS_product_details_button_store'),
                    content: <ProductSeller store={store} />,
                  },
                  {
                    title: translate('SS_details'),
                    content: (
                      <ProductFacts
                        product={product}
                        text={store.description.data}
                        row={spec.selectPriceObj}
                      />
                    ),
                  },
                  (alike.length > 0 || store.youMayLike.isAwaited) && {
                    title: translate('lang_more'),
                    content: <ProductGrid products={alike} />,
                  },
                ]}
              />
              <ProductFoot store={store} />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
