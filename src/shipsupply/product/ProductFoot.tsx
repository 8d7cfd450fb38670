/*
 * Draws the bar at the bottom of a product page, with small buttons for store and chat beside the
 * large ones for cart and order. The product's store decides which of them appear and carries out
 * what they start, apart from the way to the seller's page. The order button changes its words and
 * its total with the chosen row.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ActionBar } from '@/components/buttons/ActionBar'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { ProductDetailStore } from './ProductDetailStore'

/** To its store, to a chat, into the cart, or straight to an order or a request. */
export const ProductFoot = observer(function ProductFoot({ store }: { store: ProductDetailStore }) {
  // Keeps the buttons clear of the system's own area at the lower edge of the screen.
  const { bottom } = useSafeAreaInsets()
  // canBuy includes canAsk and a chosen row, so a sold-out product can still have its chat button
  // while both large ones are gone.
  const { spec, storeId, canAsk, canBuy, needsQuotation } = store
  const { selectPriceObj: row } = spec
  const order = translate(needsQuotation ? 'SS_request_for_quotation' : 'SS_product_details_button_Buy_Now')
  // Undefined without a row, or where totalOf gives no total; the button then shows its words
  // alone, without a second line for the amount.
  const total = row && spec.totalOf(row)
  // addToCart and startOrder are passed without a wrapper, which works because their store binds
  // its methods to itself.
  return (
    <View style={[styles.foot, { paddingBottom: bottom }]}>
      <ActionBar
        actions={[
          canBuy && {
            title: translate('lang_addToCart'),
            titleStyle: styles.title,
            onPress: store.addToCart,
          },
          canBuy && {
            title: total === undefined || !row ? order : `${order}\n${money(total, row.costCurrency)}`,
            titleStyle: styles.title,
            weight: 1.3,
            onPress: store.startOrder,
          },
        ]}
      >
        {storeId ? (
          <IconTextButton
            text={translate('SS_product_details_button_store')}
            icon={images.shipSupply.supply_product_details_btn_store_dark}
            {...small}
            onPress={() => NavigationService.navigate('SupplierStoreDetailScreen', { storeId })}
          />
        ) : null}
        {canAsk ? (
          <IconTextButton
            text={translate('SS_rfq_detail_chat_btn')}
            icon={images.details.chat}
            {...small}
            onPress={() => void store.chat()}
          />
        ) : null}
      </ActionBar>
    </View>
  )
})

const styles = StyleSheet.create({
  foot: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  title: { fontSize: AppDimens.font_size_normal, textAlign: 'center' },
  button: { flexDirection: 'column', gap: AppDimens.space_2, minWidth: 44, minHeight: 44 },
  text: textSmallGrey,
  icon: { width: 22, height: 22 },
})

/**
 * Has to stay below styles, which it reads as the module loads. The component above may use it all
 * the same, since it reads it only when drawn.
 */
const small = { textFirst: false, style: styles.button, textStyle: styles.text, iconStyle: styles.icon }
