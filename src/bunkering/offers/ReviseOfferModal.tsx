import { NavigationRouteContext, type Route } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FormPage } from '@/components/forms/FormPage'
import { openSheet } from '@/components/overlay/Sheet'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FormCheck } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { backToOrders, sendWritten } from '@/kit/sending/sent'
import { BunkerNegotidateStore } from '../dealchat/BunkerNegotidateStore'
import { type BunkeringOfferEditorStore, isOpen } from './BunkeringOfferEditorStore'
import { OfferPrices } from './OfferPrices'
import { QuotationValidityView } from './QuotationValidityView'
import { sendOffer } from './sendOffer'

interface ReviseOfferModalProps {
  store: BunkeringOfferEditorStore
  onSent(): void
}

const ReviseOfferModal = observer(function ReviseOfferModal({ store, onSent }: ReviseOfferModalProps) {
  const send = async () => {
    if (!store.priceCheck.passes()) return
    const form = store.getParams()
    const sent = { answers: store.read, entered: store.validity }
    if (await sendWritten(() => sendOffer(store, form), sent)) return onSent()
    // The chat below shows what holds now, too.
    void BunkerNegotidateStore.refresh()
  }
  return (
    <FormCheck value={store.priceCheck}>
      <FormPage>
        <OfferPrices store={store} />
        <QuotationValidityView formStore={store} defaultsUseOvDate />
      </FormPage>
      {store.offerData && isOpen(store.offerData) && (
        <PriceFooterBar
          amountName={translate('BU_Est_Grand_Total')}
          amountValue={store.totalQuotationAmount}
          titles={[translate('BU_Requote')]}
          footerButtonClick={send}
        />
      )}
    </FormCheck>
  )
})

/** New prices for an offer, typed over the chat about it, which asks before it is left with them. */
export function openReviseOffer(
  store: BunkeringOfferEditorStore,
  chat: Route<string> | undefined,
  navigation: ScreenNavigation,
) {
  const onSent = () => {
    sheet.close()
    // Whoever is elsewhere by now is told all the same.
    if (!navigation.isFocused()) return Toast.success(translate('BU_revised_quote_sent'))
    navigation.navigate('SendingEnquirySuccessScreen', {
      subtitle: translate('BU_revised_quote_sent'),
      buttonText: translate('BU_view_my_sell_order'),
      onButtonPress: (page) => backToOrders(page) || page.popTo('BunkerNavigator'),
    })
  }
  const sheet = openSheet(
    () => (
      <NavigationRouteContext value={chat}>
        <ReviseOfferModal store={store} onSent={onSent} />
      </NavigationRouteContext>
    ),
    { title: translate('BU_Revise_My_Offer') },
  )
}
