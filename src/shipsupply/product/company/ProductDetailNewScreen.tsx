import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isMyself } from '@/account'
import { DISPLAY_DATE_V3, format } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { ArticleBody } from '@/components/display/ArticleBody'
import { GridLayout } from '@/components/display/GridLayout'
import { Stars } from '@/components/display/Stars'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PictureStrip } from '@/kit/files/PictureStrip'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import type { CompanyProduct, RecommendedProduct } from '../../api/CompanyProductApi'
import { priceText } from '../../common/prices'
import { CompanyCartButton } from '../../companycart/CompanyCartButton'
import { CompanyProductStore } from './CompanyProductStore'

export interface CompanyProductParams {
  product_id: string
}

const withCount = (key: string, count = 0) =>
  [translate(key), count > 0 && `(${count})`].filter(Boolean).join(' ')

/** What a company sells by itself, such as a training course. */
export default observer(function ProductDetailNewScreen({
  navigation,
  route,
}: ScreenProps<CompanyProductParams>) {
  const [store] = useState(() => new CompanyProductStore(route.params.product_id))
  useRefresh(store.load, onOpen, onReturn(navigation))
  // What has no height yet comes at once: nothing moves below it.
  const awaitsMore = ({ descLink }: CompanyProduct) => Boolean(descLink && store.description.isAwaited)
  const recommended = store.recommended.data ?? []
  return (
    <RecordPage
      title={translate('SS_product_details')}
      navigation={navigation}
      renderRight={() => <CompanyCartButton />}
      store={store.product}
      foot={({ companyId, chatData }) =>
        !isMyself(companyId) && (
          <ActionBar
            actions={[
              {
                title: withCount('SS_rfq_detail_chat_btn', chatData?.unreadMessageNum),
                onPress: store.chat,
              },
              { title: withCount('lang_addToCart', store.inCart), onPress: () => store.addToCart() },
              { title: translate('SS_proddetail_button_startorder'), onPress: store.startOrder },
            ]}
          />
        )
      }
    >
      {(product) => (
        <>
          <PictureStrip pictures={product.images.map(({ url }) => url)} />
          <Facts product={product} />
          <Seller product={product} />
          {store.description.data ? (
            <Section title={translate('SS_product_detail_introduction')} padded>
              <ArticleBody text={store.description.data} />
            </Section>
          ) : null}
          {!awaitsMore(product) && recommended.length > 0 && (
            <>
              <Text accessibilityRole="header" style={cardTitle}>
                {translate('SS_recommended')}
              </Text>
              <GridLayout
                flat={false}
                square={false}
                numColumns={2}
                spacing={AppDimens.space_small}
                data={recommended}
                renderItem={({ item }) => <Recommended product={item} />}
              />
            </>
          )}
        </>
      )}
    </RecordPage>
  )
})

const Facts = observer(function Facts({ product }: { product: CompanyProduct }) {
  const { name, specs, priceMin, priceMax } = product
  return (
    <Section padded>
      <View style={styles.facts}>
        <Text accessibilityRole="header" style={cardTitle}>
          {name}
        </Text>
        <Text style={styles.price}>
          {priceText({ ...product, price: product.price ?? priceMin, maxPrice: priceMax })}
        </Text>
        <View>
          <InfoRows rows={specs.map((spec) => ({ leftText: spec.name, rightText: spec.itemName }))} />
        </View>
      </View>
    </Section>
  )
})

const Seller = observer(function Seller({ product }: { product: CompanyProduct }) {
  const { companyName, logoUrl, rating, total, flag, companyLocation, verifiedTime } = product
  return (
    <PartyCard
      name={companyName}
      logo={logoUrl}
      under={
        rating ? (
          <View style={styles.rating}>
            <Stars value={rating} size={14} />
            <Text style={textSmallGrey}>
              {[formatCurrency(rating, 1), total && `(${total})`].filter(Boolean).join(' ')}
            </Text>
          </View>
        ) : undefined
      }
      rows={[
        companyLocation && { leftText: translate('lang_Country'), rightText: companyLocation, code: flag },
        verifiedTime && {
          leftText: translate('minisite_verified'),
          rightText: format(verifiedTime, DISPLAY_DATE_V3),
        },
      ]}
    />
  )
})

const Recommended = observer(function Recommended({ product }: { product: RecommendedProduct }) {
  const { id, name, url, categoryName, price } = product
  return (
    <Touchable
      style={styles.card}
      onPress={() => NavigationService.navigate('productDetailNew', { product_id: id })}
    >
      <PlaceholderImage source={{ uri: url }} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={textNormalBlack}>
          {name}
        </Text>
        <Text numberOfLines={1} style={textSmallGrey}>
          {categoryName}
        </Text>
        {price ? (
          <Text style={styles.cardPrice}>
            <Text style={textSmallGrey}>{`${translate('Crew_Refer_Price')} `}</Text>
            {priceText({ priceType: 'FIXED', price })}
          </Text>
        ) : null}
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  facts: { gap: AppDimens.space_min },
  price: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_700, color: AppColors.red },
  rating: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  picture: { width: '100%', height: 110 },
  texts: { gap: AppDimens.space_4, padding: AppDimens.space_min },
  cardPrice: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.red },
})
