import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { ProductStrip } from '../home/ProductStrip'
import { StoreLicences } from '../store/StoreLicences'
import { StoreSummary } from '../store/StoreSummary'
import type { ProductDetailStore } from './ProductDetailStore'

/** Who sells it, what they are licensed for, and what else they sell. */
export const ProductSeller = observer(function ProductSeller({ store }: { store: ProductDetailStore }) {
  const { data: seller } = store.storeInfo
  const licences = store.storeLicenses.data ?? []
  if (!seller) return null
  const { storeId } = seller
  return (
    <>
      <Section>
        <Touchable
          style={styles.store}
          onPress={() => NavigationService.navigate('SupplierStoreDetailScreen', { storeId })}
        >
          <StoreSummary store={seller} end={<Picture source={images.details.next} size={20} />} />
        </Touchable>
      </Section>
      {licences.length > 0 && (
        <Section title={translate('SS_Licenses_Certificates')} padded>
          <StoreLicences licences={licences} />
        </Section>
      )}
      <ProductStrip title={translate('SS_more_from_store')} products={store.otherProducts} />
    </>
  )
})

const styles = StyleSheet.create({ store: { padding: AppDimens.margin } })
