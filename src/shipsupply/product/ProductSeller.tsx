import { observer } from 'mobx-react-lite'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PaperGrid } from '@/kit/files/PaperGrid'
import { Section } from '@/kit/page/Section'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { ProductStrip } from '../home/ProductStrip'
import { StoreSummary } from '../store/StoreSummary'
import type { ProductDetailStore } from './ProductDetailStore'

/** Who sells it, what buyers say of them, what they are licensed for, and what else they sell. */
export const ProductSeller = observer(function ProductSeller({ store }: { store: ProductDetailStore }) {
  const { data: seller } = store.storeInfo
  const licences = store.storeLicenses.data ?? []
  const reviews = store.storeReviews.data ?? []
  // They come together: what is below them moves once at most.
  const papers = { isAwaited: store.storeReviews.isAwaited || store.storeLicenses.isAwaited }
  const { storeId = '' } = store
  const { fontScale } = useWindowDimensions()
  const openStore = () => NavigationService.navigate('SupplierStoreDetailScreen', { storeId })
  return (
    <>
      <Room store={store.storeInfo} height={2 * AppDimens.margin + SUMMARY * fontScale}>
        {seller && (
          <Section>
            <Touchable style={styles.store} onPress={openStore}>
              {/* Whoever sells in the shop takes credit, whatever the record says. */}
              <StoreSummary
                store={{ ...seller, hrbCreditAcceptable: 1 }}
                end={<Picture source={images.details.next} size={20} />}
              />
            </Touchable>
          </Section>
        )}
      </Room>
      <Room store={papers} height={PAPERS * fontScale}>
        {reviews.length > 0 && (
          <Section title={translate('SS_rating_reviews')} padded>
            <View style={styles.reviews}>
              {reviews.slice(0, SHOWN).map((review, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no id
                <ReceivedReviewView key={index} review={review} />
              ))}
              <TextButton
                buttonText={translate('SS_all_comments')}
                color={AppColors.baseColor}
                fontSize={AppDimens.font_size_normal}
                style={styles.all}
                onPress={() =>
                  NavigationService.navigate('SupplierStoreAboutStoreScreen', { storeId, initialPage: 1 })
                }
              />
            </View>
          </Section>
        )}
        {licences.length > 0 && (
          <Section title={translate('SS_Licenses_Certificates')} padded>
            <PaperGrid
              papers={licences.map(({ licenseName, licenseImageUrl }) => ({
                name: licenseName,
                url: licenseImageUrl,
              }))}
            />
          </Section>
        )}
      </Room>
      <ProductStrip isInStore title={translate('SS_more_from_store')} products={store.otherProducts} />
      {store.otherProducts.data?.length ? (
        <TextButton
          buttonText={translate('SS_product_details_View_Shop')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          style={styles.all}
          onPress={openStore}
        />
      ) : null}
    </>
  )
})

/** The name of a store in two lines, its tags and its place. */
const SUMMARY = 76
/** Two reviews and a licence. */
const PAPERS = 470
/** Reviews: the others are on the page of the store. */
const SHOWN = 2

const styles = StyleSheet.create({
  store: { padding: AppDimens.margin },
  reviews: { gap: AppDimens.space },
  all: { justifyContent: 'center', minHeight: 44, marginBottom: -AppDimens.space_small },
})
