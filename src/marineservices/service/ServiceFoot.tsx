/*
 * Draws the bar at the foot of a service's page: a chat button, a request for a price and, where
 * the service has a price, an order. Everything hangs on `spec.isRfq`: when it is true, the total
 * and the order button both go, and the request and the chat remain. The bar keeps no state of its
 * own; a press goes to the store, or to `ConversationStore` for the chat.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ConversationStore } from '@/chat'
import { ActionBar } from '@/components/buttons/ActionBar'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { ServiceDetailStore } from './ServiceDetailStore'

/** To the customer service, to a request for a price, or to an order at the one that is known. */
export const ServiceFoot = observer(function ServiceFoot({ store }: { store: ServiceDetailStore }) {
  // Added as padding below the buttons, so that they stay clear of the system's own area at the
  // bottom edge while the white ground still reaches it.
  const { bottom } = useSafeAreaInsets()
  // Taken from the store during render, because `observer` redraws just for what is read in here.
  // `details.data` can be empty, hence the `?.` before the currency.
  const { spec, details } = store
  // Without a price the second action becomes `false` in place of an object. The total asks for
  // one thing more, a `selectType` of `DROP`.
  const isPriced = !spec.isRfq
  return (
    <View style={[styles.foot, { paddingBottom: bottom }]}>
      {isPriced && spec.selectType === 'DROP' && (
        <View style={styles.total}>
          <Text style={textSmallGrey}>{translate('Total')}</Text>
          <Text style={styles.amount}>{money(spec.getTotalPrice, details.data?.currency)}</Text>
        </View>
      )}
      <ActionBar
        actions={[
          {
            title: translate('lang_Request_for_Quotation'),
            titleStyle: isPriced && styles.title,
            onPress: store.askForPrice,
          },
          isPriced && {
            title: translate('lang_Start_Order'),
            titleStyle: styles.title,
            // Wrapped, so that the press event does not arrive in `order` as an argument.
            onPress: () => store.order(),
          },
        ]}
      >
        <IconTextButton
          text={translate('lang_chat')}
          icon={images.details.chat}
          textFirst={false}
          style={styles.chat}
          textStyle={textSmallGrey}
          iconStyle={styles.icon}
          onPress={() => void ConversationStore.getMSChat()}
        />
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
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.margin,
    paddingTop: AppDimens.space_min,
  },
  amount: { fontSize: AppDimens.font_size_middle, fontWeight: AppDimens.weight_700, color: AppColors.red },
  title: { fontSize: AppDimens.font_size_normal, textAlign: 'center' },
  chat: { flexDirection: 'column', gap: AppDimens.space_2, minWidth: 52, minHeight: 44 },
  icon: { width: 22, height: 22 },
})
