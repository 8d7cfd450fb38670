/*
 * Shows one supplier's shop front: the store's head, its special offers and a grid of its
 * products, with buttons for chat and for the full list. A SupplierStoreDetailStore made for the
 * route's storeId loads the shop, while the cart comes from the shared SupplyCart. Both are loaded
 * on opening, then the shop again when the shop changes and the cart again on return. Search,
 * profile and product list are opened with the same storeId.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { SupplyCart } from '../cart/SupplyCart'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { onShopChange } from '../common/onShopChange'
import { ProductStrip } from '../home/ProductStrip'
import { ProductLines } from '../list/ProductLines'
import type { Store } from '../records'
import { chatWithStore } from './chatWithStore'
import { StoreSummary } from './StoreSummary'
import { SupplierStoreDetailStore } from './SupplierStoreDetailStore'
import { SupplierStoreMenu } from './SupplierStoreMenu'

/**
 * The least that a store page needs. The profile page extends it, and the route table reads it to
 * decide whether a store was named at all.
 */
export interface StoreParams {
  storeId: string
}

/** The shop front of one supplier, at the delivery port. */
export default observer(function SupplierStoreDetailScreen({ navigation, route }: ScreenProps<StoreParams>) {
  const { storeId } = route.params
  // Made once per mount and kept through redraws; creating it in the body would throw away the
  // loaded answers each time.
  const [store] = useState(() => new SupplierStoreDetailStore(storeId))
  // Products depend on the delivery port, so a change of the shop's setting has to fetch them
  // again.
  useRefresh(store.loadShop, onOpen, onShopChange)
  // The cart is shared with other screens and may have changed there, so it is read again on
  // coming back. The store's products are not.
  useRefresh(SupplyCart.load, onOpen, onReturn(navigation))
  // Header and port bar stand outside LoadState: they need only the storeId from the route and
  // stay usable while the record loads or fails. The chat button needs the record itself and
  // therefore sits inside. Pulling to refresh calls the same loadShop as opening does; void marks
  // its promise as deliberately not awaited.
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            hint={translate('SS_search_in_store')}
            onPress={() => navigation.navigate('ShipSupplySearchScreen', { storeId })}
          />
        )}
        renderRight={() => (
          <View style={styles.tools}>
            <CartButton />
            <SupplierStoreMenu storeId={storeId} />
          </View>
        )}
      />
      <CartDeliveryPortView />
      <PageContainer>
        <LoadState store={store.storeData}>
          {(record) => (
            <>
              <ProductLines
                isGrid
                isInStore
                pages={store.products}
                empty={<NoResultView />}
                onRefresh={() => void store.loadShop()}
                ListHeaderComponent={
                  <View style={styles.head}>
                    <StoreHead
                      store={record}
                      onPress={() => navigation.navigate('SupplierStoreAboutStoreScreen', { storeId })}
                    />
                    <ProductStrip isInStore title={translate('SS_special_offers')} products={store.offers} />
                    {/* With the offers above it, which are of the same answer. */}
                    {!store.awaitsProducts && (
                      <Text accessibilityRole="header" style={cardTitle}>
                        {translate('SS_Products')}
                      </Text>
                    )}
                  </View>
                }
              />
              <ActionBar
                style={styles.foot}
                actions={[
                  { title: translate('SS_rfq_detail_chat_btn'), onPress: () => chatWithStore(record) },
                  {
                    title: translate('SS_all_products'),
                    // With the storeId alone, no keyword or category narrows the list.
                    onPress: () => navigation.navigate('SupplierStoreProductListScreen', { storeId }),
                  },
                ]}
              />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

/** Leads to what there is to know of the store. */
const StoreHead = observer(function StoreHead({ store, onPress }: { store: Store; onPress(): void }) {
  // The whole summary is one press target, and the arrow passed as end is a mere picture without a
  // handler of its own.
  return (
    <Section>
      <Touchable style={styles.store} onPress={onPress}>
        <StoreSummary store={store} end={<Picture source={images.details.next} size={20} />} />
      </Touchable>
    </Section>
  )
})

/**
 * The head brings its own side padding, as it is drawn inside the product list as its header.
 */
const styles = StyleSheet.create({
  head: {
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
  },
  tools: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  store: { gap: AppDimens.space_min, padding: AppDimens.margin },
  foot: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line, borderRadius: 0 },
})
