/*
 * Shows a product card, with a button to order or to ask for a quotation, above the chat with its
 * store. ProductDetailStore supplies all of it: product, store and selected price. The card
 * appears as soon as the product is there, while the chat waits for the store as well, because the
 * conversation is named after it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ActionButtons } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { LoadState } from '@/components/page/LoadState'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { priceText } from '../common/prices'
import { ProductDetailStore } from '../product/ProductDetailStore'
import { ChatProductCard } from './ChatProductCard'
import type { TalkProps } from './OrderTalk'
import { SupplierChat } from './SupplierChat'

interface ProductTalkProps extends TalkProps {
  /**
   * Needed for more than the price: it is also the source that the conversation is tied to.
   */
  storeId?: string
  priceId?: string
}

/** The store hears in words which product is meant. */
export const ProductTalk = observer(function ProductTalk({
  navigation,
  id,
  storeId,
  priceId,
}: ProductTalkProps) {
  // The ids are read once, when the component mounts. Other ids need a new mount, as this store
  // would keep the first ones.
  const [store] = useState(() => new ProductDetailStore(id, storeId, priceId))
  useRefresh(store.load, onOpen, onReturn(navigation))
  const { product, storeInfo, spec } = store
  // The selected price also shapes the line that is sent to the store: impa, title and port joined
  // by spaces, with empty parts left out. With impa 123456 and port Singapore a rope gives "123456
  // Rope Singapore"; without a selected price it is just "Rope". SupplierChat looks for this very
  // text among the messages before sending, so a change in its wording makes it count as new.
  const { selectPriceObj: row } = spec
  // Without a selected price this stays empty, and the card shows neither price nor unit. The unit
  // is taken out of the price text further down, since the card prints it separately.
  const priced = row && spec.pricedAs(row)
  return (
    <LoadState store={product}>
      {({ title, imageList }) => (
        <>
          <View style={styles.head}>
            <ChatProductCard
              productLogo={imageList[0]?.url}
              productName={title}
              countryCode={storeInfo.data?.countryCode}
              storeName={storeInfo.data?.storeName}
              price={priced && priceText({ ...priced, uom: undefined })}
              uom={priced?.uom}
              onPress={() =>
                NavigationService.navigate('ShipSupplyProductDetailScreen', {
                  id,
                  storeId,
                  priceId,
                  name: title,
                })
              }
            />
            {store.canBuy && (
              <View style={styles.button}>
                <ActionButtons
                  small
                  actions={[
                    {
                      title: translate(
                        store.needsQuotation
                          ? 'SS_request_for_quotation'
                          : 'SS_product_details_button_Buy_Now',
                      ),
                      onPress: store.startOrder,
                    },
                  ]}
                />
              </View>
            )}
          </View>
          <LoadState store={storeInfo}>
            {({ storeName }) => (
              <SupplierChat
                navigation={navigation}
                deal={{
                  sourceId: storeId,
                  mainCategory: 'SS_PRODUCT',
                  conversationName: storeName,
                  impa: row?.impa,
                  productName: title,
                  portName: row?.portName,
                }}
                line={[row?.impa, title, row?.portName].filter(Boolean).join(' ')}
              />
            )}
          </LoadState>
        </>
      )}
    </LoadState>
  )
})

/**
 * The button sits in a row of its own at the right end, below the card.
 */
const styles = StyleSheet.create({
  head: {
    gap: AppDimens.space_min,
    margin: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  button: { flexDirection: 'row', justifyContent: 'flex-end' },
})
