import { NavigationRouteContext } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { use, useEffect } from 'react'
import { type DealInChatProps, onOthersMessage, useDealReader } from '@/chat'
import { Toast } from '@/core/feedback/Toast'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { onOpen, onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { BunkeringOfferEditorStore, isOpen } from '../offers/BunkeringOfferEditorStore'
import { openReviseOffer } from '../offers/ReviseOfferModal'
import { isSameOffer } from '../terms/acceptance'
import { BunkerNegotidateStore } from './BunkerNegotidateStore'

/** In the chat about an offer, its supplier changes the prices. */
export default observer(function BunkerDealBar({ quotationId, store, navigation }: DealInChatProps) {
  const { offerData: offer, isBuyer, mayRevise } = BunkerNegotidateStore
  // Another chat may be open above this one.
  const isSupplier = offer?.id === quotationId && !isBuyer
  useDealReader(
    store,
    navigation,
    isSupplier ? { sendRole: 'BUNKER_SELLER', supplyId: offer.supplyId } : undefined,
  )
  const revision = useWritten(() => new BunkeringOfferEditorStore())
  useNothingLeft(isSupplier && !mayRevise)
  const chat = use(NavigationRouteContext)
  useRefresh(
    () => BunkerNegotidateStore.follow(quotationId),
    ...[onOpen, onReturn(navigation), onReconnect, onOthersMessage(store)],
  )
  useEffect(() => () => BunkerNegotidateStore.leave(quotationId), [quotationId])

  if (!offer || !mayRevise) return null
  const revise = async () => {
    // What was typed before stays, as long as it is about the same prices.
    if (!revision.offerData || !isSameOffer(revision.offerData, offer)) revision.setData(offer)
    // What goes out is compared with what is read here: the buyer may change the enquiry.
    const now = await revision.page.load({ rfqId: offer.rfqId, quotationId: offer.id })
    if (!navigation.isFocused()) return
    if (now && isOpen(now) && revision.isRevisingOffer) return openReviseOffer(revision, chat, navigation)
    if (now) Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
    await BunkerNegotidateStore.refresh()
  }
  return (
    <PriceFooterBar
      amountName={translate('BU_Est_Grand_Total')}
      amountValue={offer.details.totalQuotationAmount}
      titles={[translate('BU_Requote')]}
      footerButtonClick={revise}
    />
  )
})
