import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { backToOrders, sendForm } from '@/kit/sending/sent'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import { OfferHeader } from '../terms/OfferHeader'
import { BunkeringOfferEditorStore, isOpen, type OfferKey } from './BunkeringOfferEditorStore'
import { OfferPrices } from './OfferPrices'
import { OwnOffer } from './OwnOffer'
import { QuotationValidityView } from './QuotationValidityView'
import { sendOffer } from './sendOffer'

const CONTACT: ContactField[] = ['contactName', 'contactEmail', 'contactNo']

/** Leads back to the orders, or else to the offer as the buyer has it now. */
const sentPage = (isRevised: boolean, item: OfferKey): SuccessParams => ({
  title: isRevised ? undefined : translate('BU_offer_sent'),
  subtitle: translate(isRevised ? 'BU_revised_quote_sent' : 'BU_your_offer_sent_to_buyer_successfully'),
  buttonText: translate('BU_view_my_sell_order'),
  onButtonPress: (page) => backToOrders(page) || page.replace('BunkeringOfferEditor', { item }),
})

/** A supplier's offer for an enquiry: to be sent, to be changed, or to be read once it is accepted. */
export default observer(function BunkeringOfferEditor({
  route,
  navigation,
}: ScreenProps<{ item: OfferKey }>) {
  const { item } = route.params
  const store = useWritten(() => new BunkeringOfferEditorStore())
  const { page, isRevisingOffer, contact } = store
  useNothingLeft(page.data !== undefined && !isOpen(page.data))
  useEffect(() => {
    if (!page.data) void page.load(item)
  }, [page, item])

  const send = async () => {
    if (!store.check.passes()) return
    const form = store.getParams()
    await sendForm(
      () => sendOffer(store, form),
      (sent) => sentPage(isRevisingOffer, { ...item, quotationId: store.offerData?.quotationId ?? sent?.id }),
      { answers: store.read, entered: store.validity },
    )
  }
  return (
    <RecordPage
      title={translate('BU_Enquiry_Details')}
      navigation={navigation}
      store={page}
      check={store.check}
      foot={(offer) =>
        isOpen(offer) && (
          <PriceFooterBar
            amountName={translate('BU_Est_Grand_Total')}
            amountValue={store.totalQuotationAmount}
            titles={[translate(isRevisingOffer ? 'BU_Requote' : 'BU_send_offer')]}
            footerButtonClick={send}
          />
        )
      }
    >
      {(offer) =>
        isOpen(offer) ? (
          <>
            <OfferHeader offer={offer} hasVessel />
            <ShipownerInfo contact={offer.userContact ?? offer.rfqDetails ?? {}} chat={offer} />
            <OfferPrices store={store} title={translate('BU_my_quotation')} />
            <Section>
              <QuotationValidityView formStore={store} required defaultsUseOvDate />
              <RemarksBox
                title={translate('common_remarks')}
                placeholder={translate('BU_please_enter_terms')}
                value={store.remarks}
                onChangeText={store.setRemarks}
              />
            </Section>
            <ContactBlock
              title={translate('BU_supplier_info')}
              contact={contact}
              rows={CONTACT}
              required={CONTACT}
            />
            {isRevisingOffer && (
              <Text style={styles.hint}>{`•  ${translate('BU_click_requote_to_supply')}`}</Text>
            )}
          </>
        ) : (
          <OwnOffer offer={offer} />
        )
      }
    </RecordPage>
  )
})

const styles = StyleSheet.create({ hint: { ...textSmallGrey, paddingHorizontal: AppDimens.margin } })
