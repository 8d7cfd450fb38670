import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Fragment, lazy, type Ref, Suspense, useEffect, useImperativeHandle } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { patiently } from '@/common/patiently'
import { Touchable } from '@/components/buttons/Touchable'
import { ListFailedFooter, ListLoadingFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, height, MySize, width } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { useRetry } from '@/components/media/useRetry'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { DeviceEvents } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { translate } from '@/i18n/translate'
import { openProduct } from '@/shipsupply'
import type { RecommendedProduct } from '../HomeApi'
import { openProducts, products } from './products'

export interface RecommendedHandle {
  /** The end of the page is near. */
  more(): void
}

const SHOP = 'ShipSupplyNavigator'

const FeedbackEntry = lazy(patiently(async () => ({ default: (await import('@/rfq')).FeedbackEntry })))
/** While more may come, the list counts as long. */
const MANY = 50

function openShop() {
  UsageReporter.onAppHomeMoreClick(SHOP)
  NavigationService.navigate(SHOP)
}

/** Ship supplies that the operator recommends, two in a row. */
export default observer(function RecommendedProducts({ ref }: { ref?: Ref<RecommendedHandle> }) {
  const { list, status } = products
  useImperativeHandle(ref, () => ({
    more: () => {
      // After a failure the user decides.
      if (products.status === 'idle') void products.more()
    },
  }))
  useRetry(status === 'failed', () => void products.more())
  useEffect(() => {
    void openProducts()
    const stops = [
      DeviceEvents.subscribe(LANGUAGE_CHANGE, () => void products.refresh()).remove,
      reaction(
        () => AppStatusStore.serverReachable,
        // Further pages stay: a refresh would take them from under the user.
        (isBack) => isBack && products.page === 0 && products.status !== 'failed' && void products.refresh(),
      ),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])

  return (
    <View>
      {list.length > 0 && (
        <Text style={styles.heading} accessibilityRole="header">
          {translate('HM_shipsupplies_shipsupplies')}
        </Text>
      )}
      <View style={styles.grid}>
        {list.map((product, index) => (
          <Fragment key={product.id}>
            <Product product={product} />
            {index % 2 === 1 && index + 1 < list.length && (
              <Suspense>
                <FeedbackEntry
                  double
                  index={index + 1}
                  total={status === 'end' ? list.length : MANY}
                  screenNum={2 * ROWS_ON_SCREEN}
                  bizType="homePage"
                  style={styles.entry}
                />
              </Suspense>
            )}
          </Fragment>
        ))}
      </View>
      {(status === 'more' || (status === 'refreshing' && list.length === 0)) && <ListLoadingFooter />}
      {status === 'failed' && <ListFailedFooter onPress={() => void products.more()} />}
      {status === 'end' && (
        <Touchable style={styles.more} onPress={openShop}>
          <Text style={styles.moreText}>{translate('HM_more_supply_data')}</Text>
          <Picture source={images.icon.arrow_right_grey} size={18} tintColor={AppColors.baseColor} />
        </Touchable>
      )}
    </View>
  )
})

const Product = observer(function Product({ product }: { product: RecommendedProduct }) {
  const name = (isChinese() && product.nameZh) || product.title || product.name
  return (
    <Touchable style={styles.card} onPress={() => openProduct(product)}>
      <RemoteImage
        source={product.url ?? product.defaultImage}
        needResize
        style={styles.picture}
        showLoading={false}
      />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
        <MSProductPriceComponent
          numberOfLines={1}
          currency={product.currency}
          price={product.price}
          priceType={product.priceType}
          uom={product.uom}
        />
        <Text style={styles.company} numberOfLines={1}>
          {product.companyName}
        </Text>
      </View>
    </Touchable>
  )
})

const GAP = MySize(10)
const CARD = (width - 3 * GAP) / 2
const ROWS_ON_SCREEN = Math.round(height / (CARD * 1.4))

const styles = StyleSheet.create({
  heading: {
    paddingHorizontal: GAP,
    paddingBottom: GAP,
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: GAP },
  card: {
    width: CARD,
    borderRadius: MySize(10),
    overflow: 'hidden',
    backgroundColor: AppColors.white,
    ...ShadowStyle,
  },
  entry: { width: '100%' },
  picture: { width: CARD, height: CARD * 0.72 },
  texts: { padding: MySize(10), gap: 4 },
  name: {
    minHeight: MySize(38),
    fontSize: AppDimens.font_size_normal,
    lineHeight: MySize(19),
    color: AppColors.textBlack,
  },
  company: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 52 },
  moreText: { fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
