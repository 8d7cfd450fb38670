import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { changeDeliveryPort } from '../common/changeDeliveryPort'
import { ProductList } from './ProductList'
import { ProductListView } from './ProductListView'
import { categoryName } from './shelves'

export interface ShelfParams {
  /** A shelf. */
  categoryId?: string
  /** What is chosen on it at first, as the operator's banners write it: a category, a brand. */
  selectedItem?: { id: string }
  brandItem?: { id: string }
}

/** What stands on one shelf of the shop. */
export default observer(function ShipSupplyFilterScreen({
  navigation,
  route: { params },
}: ScreenProps<ShelfParams | undefined>) {
  const { categoryId, selectedItem, brandItem } = params ?? {}
  const [list] = useState(
    () => new ProductList({ categoryId, subCategoryId: selectedItem?.id, brandId: brandItem?.id }),
  )
  return (
    <>
      <HeaderBar
        title={categoryName(categoryId) ?? translate('SS_ship_supply_title')}
        navigation={navigation}
        renderRight={() => (
          <View style={styles.tools}>
            <ImageButton
              accessibilityLabel={translate('SS_Search')}
              icon={images.icon.search}
              imageStyle={styles.search}
              onPress={() => navigation.push('ShipSupplySearchScreen')}
            />
            <CartButton />
          </View>
        )}
      />
      <CartDeliveryPortView onPortPress={() => void changeDeliveryPort(categoryId)} />
      <PageContainer safeArea={false}>
        <ProductListView list={list} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space },
  search: { tintColor: AppColors.white },
})
