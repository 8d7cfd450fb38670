import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { NoteBar } from '@/components/display/NoteBar'
import { images } from '@/components/look/images'
import { openDialog } from '@/components/overlay/Dialog'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { isOver } from '../common/supplyStatus'
import { takeAlong } from '../common/takeAlong'
import { isToPay } from '../orders/orderStatus'
import { askAgain } from './askAgain'
import { chatAbout } from './chatAbout'
import { EnquiryHead } from './EnquiryHead'
import { EnquiredProducts, QuotationSummary, SentRequest, Written } from './EnquiryParts'
import { OfferChoice } from './OfferChoice'
import { RfqDetails } from './RfqDetails'
import { WithdrawButton } from './WithdrawButton'

export interface EnquiryParams {
  id: string
}

/** A request with the offer for it, which its buyer accepts here. */
export default observer(function RFQDetailsScreen({ navigation, route }: ScreenProps<EnquiryParams>) {
  const { id } = route.params
  const [details] = useState(() => new RfqDetails(id))
  const { enquiry, isForOther } = details
  const { data } = enquiry
  useRefresh(details.load, onOpen, onReturn(navigation), onSignIn)
  useDeadline(data?.expiredTime, details.load)

  const askToRegister = () =>
    openDialog({
      message: translate('SS_sign_up_required'),
      buttons: [
        { text: translate('SS_Cancel'), kind: 'cancel' },
        {
          text: translate('lang_Sign_Up'),
          onPress: () => navigation.navigate('RegisterScreen', { registerInfo: details.guest }),
        },
      ],
    })
  const withdraw = async () => {
    if ((await details.withdraw()) && navigation.isFocused()) navigation.goBack()
  }

  /** What its buyer does next. */
  const nextStep = () => {
    const orderId = data?.orderId
    if (data?.status === 'Received_Quotation')
      return {
        title: translate('SS_acceptQuotation'),
        press: () => (currentUser.isLogin ? details.accept(navigation) : askToRegister()),
      }
    if (data && isOver(data.status))
      return { title: translate('SS_request_for_rfq'), press: () => askAgain(data) }
    return (
      orderId && {
        title: translate(isToPay(data.orderStatus) ? 'SS_quotation_sent_success_button' : 'SS_view_order'),
        press: () => navigation.navigate('OrderDetailScreen', { orderId }),
      }
    )
  }
  const steps = [
    data?.chatUserId && {
      title: translate('SS_rfq_detail_chat_btn'),
      press: () => chatAbout(data),
    },
    nextStep(),
  ].filter((step) => typeof step === 'object')
  return (
    <RecordPage
      title={translate('SS_details')}
      navigation={navigation}
      store={enquiry}
      rightIcon={data?.pdfUrl ? images.icon.icon_share : undefined}
      rightLabel={translate('SS_save_as_pdf')}
      onRightPress={() =>
        void takeAlong({ pdfUrl: data?.pdfUrl, mail: currentUser.isLogin ? details.sendByMail : undefined })
      }
      foot={({ grandTotalAmount, currency, status }) =>
        steps.length > 0 && (
          <PriceFooterBar
            quotationDetail
            hasText={Boolean(grandTotalAmount) && !isOver(status)}
            titles={steps.map(({ title }) => title)}
            footerButtonClick={(index) => steps[index]?.press()}
            amountName={translate('SS_rfq_detail_total_amount')}
            amountValue={grandTotalAmount}
            currency={currency}
            disabled={isForOther && status === 'Received_Quotation'}
          />
        )
      }
    >
      {(record) => (
        <>
          {isForOther && (
            <NoteBar
              noteShow
              text={translate('SS_request_sent_as').replace('{0}', record.guestEmail ?? '')}
            />
          )}
          <EnquiryHead enquiry={record} />
          <OfferChoice enquiry={record} onChoice={details.choose} />
          <EnquiredProducts enquiry={record} />
          <QuotationSummary enquiry={record} />
          <Written
            title={translate('quotation_supplier_remarks')}
            text={record.sellerRemarks}
            documents={record.quotationDocuments}
          />
          <SentRequest enquiry={record} />
          {details.isOpen && !isForOther && <WithdrawButton withdraw={withdraw} />}
        </>
      )}
    </RecordPage>
  )
})
