import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { changeDeliveryPort } from '../common/changeDeliveryPort'
import { ShopTools } from '../common/ShopTools'
import { ProductList } from './ProductList'
import { ProductListView } from './ProductListView'
import { shelfWith } from './shelves'

export interface ShelfParams {
  /** A shelf, its code and its name. */
  categoryId?: string
  categoryCode?: string
  navTitle?: string
  /** Its place in the shop: on the fourth, goods are chosen by their maker. */
  index?: number
  /** What is chosen on it at first, as the operator's banners write it: a category, a brand. */
  selectedItem?: { id: string }
  brandItem?: { id: string }
}

/** What stands on one shelf of the shop. */
export default observer(function ShipSupplyFilterScreen({
  navigation,
  route: { params },
}: ScreenProps<ShelfParams | undefined>) {
  const { navTitle, selectedItem, brandItem, ...shelf } = params ?? {}
  const { categoryId } = shelf
  const [list] = useState(
    () => new ProductList({ ...shelf, subCategoryId: selectedItem?.id, brandId: brandItem?.id }),
  )
  return (
    <>
      <HeaderBar
        title={navTitle || shelfWith(categoryId)?.display || translate('SS_ship_supply_title')}
        navigation={navigation}
        renderRight={() => <ShopTools onSearch={() => navigation.push('ShipSupplySearchScreen')} />}
      />
      <CartDeliveryPortView onPortPress={() => void changeDeliveryPort(categoryId)} />
      <PageContainer safeArea={false}>
        <ProductListView list={list} />
      </PageContainer>
    </>
  )
})
