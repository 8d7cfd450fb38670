import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { ChatMessage } from '../records'
import { type CardChatMessage, CardMessageType, quotationTip } from './cardMessages'
import { toCard } from './cardRecords'

type Navigation = Pick<ScreenNavigation, 'navigate'>

/** Draws the cards of the business that the chat stands in, and nothing for other messages. */
export type RenderCustomView = (message: CardChatMessage) => ReactNode

/** What stands in the place of a bubble; `undefined` leaves the message as every chat shows it. */
export function renderDealCard(message: ChatMessage, navi: Navigation, renderCustomView?: RenderCustomView) {
  const card = toCard(message)
  const custom = renderCustomView?.(card)
  if (custom) return custom
  if (card.type === CardMessageType.quotation) return <QuotationTip message={card} navi={navi} />
  if (card.type === CardMessageType.offer) return <OtherCard />
  return undefined
}

/** An offer that nothing here can draw. */
const OtherCard = () => <Text style={styles.other}>{translate('IM_MessageType_Card')}</Text>

/** A request got a quotation. */
function QuotationTip({ message, navi }: { message: CardChatMessage; navi: Navigation }) {
  const tip = quotationTip(message)
  if (!tip) return null
  return (
    <View style={styles.tip}>
      <Text style={styles.title}>{tip.content}</Text>
      <Button
        title="View Quotation"
        theme="FLEX"
        style={styles.button}
        onPress={() => navi.navigate('RFQDetailsScreen', { item: { id: tip.rfqId } })}
      />
    </View>
  )
}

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
