import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { type ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { ArticleBody } from '@/components/display/ArticleBody'
import { FormPage } from '@/components/forms/FormPage'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { PictureStrip } from '@/kit/files/PictureStrip'
import { Section } from '@/kit/page/Section'
import { onBack, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { SupplyCart } from '../cart/SupplyCart'
import { CartButton } from '../common/CartButton'
import { onShopChange } from '../common/onShopChange'
import { pageOfProduct } from '../common/openProduct'
import { ProductGrid } from '../common/ProductGrid'
import { AcceptingLedrasLabel, ByHarborlyLabel } from '../common/ShopLabels'
import type { Product, ProductSummary } from '../records'
import { StoreSummary } from '../store/StoreSummary'
import { ProductDetailStore } from './ProductDetailStore'
import { ProductPrice } from './ProductPrice'
import { PurchasingProcess } from './PurchasingProcess'
import type { ProductDetailParams } from './ShipSupplyProductDetailScreen'
import { uomOf } from './ShipSupplyProductSpecStore'
import { WithdrawnProduct } from './WithdrawnProduct'

type Fact = [label: string, value?: string]

const NONE = '- -'
const inOneLine = (facts: readonly Fact[]) =>
  facts.map(([label, value]) => labelled(label, value || NONE)).join('  ')

const openHere = (product: ProductSummary) =>
  NavigationService.openAbove(pageOfProduct(product, 'ShipSupplyProductDetailScreenNew'))

/** The shorter page of a product: all of it below each other, with how buying goes. */
export default observer(function ShipSupplyProductDetailScreenNew({
  navigation,
  route,
}: ScreenProps<ProductDetailParams>) {
  const { id, storeId, priceId, name } = route.params
  const [store] = useState(() => new ProductDetailStore(id, storeId, priceId))
  const page = useRef<ScrollView>(null)
  const load = () => {
    void store.load()
    void SupplyCart.load()
  }
  useRefresh(load, onOpen, onReturn(navigation), onShopChange)
  useRefresh(() => page.current?.scrollTo({ y: 0, animated: false }), onBack(navigation))
  // What has no height yet comes at once: nothing moves below it.
  const awaitsMore = ({ descLink }: Product) =>
    Boolean(descLink && store.description.isAwaited) || Boolean(storeId && store.storeInfo.isAwaited)
  const alike = store.youMayLike.data ?? []
  const related = store.otherProducts.data ?? []
  return (
    <>
      <HeaderBar
        title={translate('SS_product_details')}
        navigation={navigation}
        renderRight={() => <CartButton />}
      />
      <PageContainer>
        <LoadState store={store.product} empty={<WithdrawnProduct name={name} />}>
          {(product) => (
            <>
              <FormPage ref={page}>
                <View style={styles.page}>
                  <PictureStrip isLow pictures={product.imageList.map(({ url }) => url)} />
                  <Basics product={product} store={store} />
                  <Choice product={product} store={store} />
                  {!awaitsMore(product) && (
                    <>
                      {store.description.data ? (
                        <Section title={translate('SS_product_detail_introduction')} padded>
                          <ArticleBody text={store.description.data} />
                        </Section>
                      ) : null}
                      <Seller store={store} />
                      <PurchasingProcess />
                      {alike.length > 0 && (
                        <>
                          <Text accessibilityRole="header" style={cardTitle}>
                            {translate('SS_proddetail_Hot_Recommend')}
                          </Text>
                          <ProductGrid products={alike} onOpen={openHere} />
                        </>
                      )}
                      {storeId && related.length > 0 && (
                        <>
                          <View style={styles.head}>
                            <Text accessibilityRole="header" style={cardTitle}>
                              {translate('SS_proddetail_Related_Products')}
                            </Text>
                            <TextButton
                              buttonText={translate('lang_more')}
                              color={AppColors.baseColor}
                              fontSize={AppDimens.font_size_normal}
                              onPress={() =>
                                navigation.navigate('SupplierStoreProductListScreen', {
                                  storeId,
                                  isFromList: true,
                                })
                              }
                            />
                          </View>
                          <ProductGrid products={related} onOpen={openHere} />
                        </>
                      )}
                    </>
                  )}
                </View>
              </FormPage>
              <Foot store={store} />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

interface PartProps {
  product: Product
  store: ProductDetailStore
}

const Basics = observer(function Basics({ product, store: { spec } }: PartProps) {
  const { selectPriceObj: row } = spec
  return (
    <Section padded>
      <View style={styles.basics}>
        <Text accessibilityRole="header" style={cardTitle}>
          {product.title}
        </Text>
        <View style={styles.labels}>
          {product.isByHRB === 1 && <ByHarborlyLabel />}
          <AcceptingLedrasLabel />
        </View>
        {row ? <ProductPrice store={spec} row={row} /> : <Text>{translate('SS_sold_out')}</Text>}
      </View>
    </Section>
  )
})

/** What it is, and what is chosen of it, in a line each that opens to more. */
const Choice = observer(function Choice({ product, store }: PartProps) {
  const { selectPriceObj: row } = store.spec
  const facts: Fact[] = [
    [translate('CW_category'), product.categoryBreadcrumb?.at(-1)?.display],
    [translate('SS_impa_code'), row?.impa],
    ...product.specs.map(({ name = '', itemName }): Fact => [name, itemName]),
  ]
  const showFacts = () =>
    openSheet(
      () => (
        <View style={styles.sheet}>
          <InfoRows rows={facts.map(([leftText, value]) => ({ leftText, rightText: value || NONE }))} />
        </View>
      ),
      { title: translate('SS_product_detail_specification') },
    )
  return (
    <Section>
      <FieldRow
        layout="above"
        frame="line"
        lines={1}
        label={translate('SS_product_detail_specification')}
        value={inOneLine(facts)}
        onPress={showFacts}
      />
      {row && (
        <FieldRow
          layout="above"
          lines={1}
          label={translate('SS_Selected')}
          value={inOneLine([
            [translate('SS_Port'), row.portName],
            [translate('SS_cartdetails_details_uom'), uomOf(row)],
            ...row.specs.map(({ specName, itemName }): Fact => [specName, itemName]),
          ])}
          onPress={() => void store.chooseSpec()}
        />
      )}
    </Section>
  )
})

const Seller = observer(function Seller({ store }: Pick<PartProps, 'store'>) {
  const { data: seller } = store.storeInfo
  if (!seller) return null
  const { storeId } = seller
  return (
    <Section>
      <Touchable
        style={styles.store}
        onPress={() => NavigationService.navigate('SupplierStoreDetailScreen', { storeId })}
      >
        <StoreSummary store={seller} end={<Picture source={images.details.next} size={20} />} />
      </Touchable>
    </Section>
  )
})

const Foot = observer(function Foot({ store }: Pick<PartProps, 'store'>) {
  const { canBuy, canAsk, needsQuotation } = store
  return (
    <ActionBar
      actions={[
        canAsk && { title: translate('SS_rfq_detail_chat_btn'), onPress: store.chat },
        canBuy && { title: translate('lang_addToCart'), onPress: store.addToCart },
        canBuy && {
          title: translate(needsQuotation ? 'SS_request_for_quotation' : 'SS_proddetail_button_startorder'),
          onPress: store.startOrder,
        },
      ]}
    />
  )
})

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  basics: { gap: AppDimens.space_min },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_6 },
  store: { padding: AppDimens.margin },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  sheet: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
})
