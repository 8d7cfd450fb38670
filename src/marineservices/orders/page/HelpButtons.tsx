/*
 * Draws two icon buttons side by side, one that dials the customer care number and one that opens
 * the chat about the given `rfqId`, and keeps no state of its own.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ConversationStore } from '@/chat'
import { callPhone } from '@/common/phone'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'

/** In the header of what the platform does itself: its telephone, and the chat about the order. */
export const HelpButtons = observer(function HelpButtons({ rfqId }: { rfqId: string }) {
  // Both buttons show an icon and no words, so their accessibility labels are all a screen reader
  // has to announce. The chat gets the `rfqId` alone, without the supplier's user id that
  // `SupplyInfo` may add.
  const { call_us_white, chat_white } = images.marineService
  return (
    <View style={styles.buttons}>
      <ImageButton
        icon={call_us_white}
        accessibilityLabel={translate('MS_call_btn_text')}
        onPress={() => callPhone(CUSTOMER_CARE_PHONE)}
      />
      <ImageButton
        icon={chat_white}
        accessibilityLabel={translate('lang_chat')}
        onPress={() => void ConversationStore.getMSChatWithParams(rfqId)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: AppDimens.space_large, paddingRight: AppDimens.space_4 },
})
