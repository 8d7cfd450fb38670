import { observer } from 'mobx-react-lite'
import { Suspense } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CardMessageType } from '../ChatConstants'
import type { DealInChat } from '../lines'
import type { ChatMessage } from '../records'
import { type CardChatMessage, isReadable, quotationTip } from './cardMessages'
import { toCard } from './cardRecords'

type Navigation = Pick<ScreenNavigation, 'push'>

/** What stands in the place of a bubble; `undefined` leaves the message as every chat shows it. */
export function renderDealCard(message: ChatMessage, navi: Navigation, Offer?: DealInChat['Offer']) {
  const card = toCard(message)
  if (card.type === CardMessageType.quotation) return <QuotationTip message={card} navi={navi} />
  if (card.type !== CardMessageType.offer) return undefined
  if (!Offer || !isReadable(card)) return <OtherCard />
  return (
    <Suspense fallback={<OtherCard />}>
      <Offer message={card} />
    </Suspense>
  )
}

/** An offer that nothing here can draw, or not yet. */
const OtherCard = observer(() => <Text style={styles.other}>{translate('IM_MessageType_Card')}</Text>)

interface TipProps {
  message: CardChatMessage
  navi: Navigation
}

/** A request got a quotation. */
const QuotationTip = observer(function QuotationTip({ message, navi }: TipProps) {
  const tip = quotationTip(message)
  if (!tip) return null
  return (
    <View style={styles.tip}>
      <Text style={styles.title}>{tip.content}</Text>
      <Button
        title={translate('notification_NotificationDetailScreen_ViewQuotation_label')}
        theme="FLEX"
        style={styles.button}
        // Where the request is open below the chat, `navigate` would close the chat.
        onPress={() => navi.push('RFQDetailsScreen', { id: tip.rfqId })}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  tip: {
    width: MySize(200),
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  title: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
  other: {
    padding: 12,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: AppDimens.font_size_normal,
    color: AppColors.textLabel,
    backgroundColor: AppColors.white,
  },
  button: { alignSelf: 'center', minHeight: 36 },
})
