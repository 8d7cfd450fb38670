import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { isNoNumber } from '@/common/numbers'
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
import { askFor } from '../cart/orderedLines'
import { isAccepted, isOver } from '../common/supplyStatus'
import { takeAlong } from '../common/takeAlong'
import { chatAbout } from './chatAbout'
import { EnquiryHead } from './EnquiryHead'
import { EnquiredProducts, OfferRemarks, QuotationSummary, SentRequest } from './EnquiryParts'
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
  const hasNoPrice = isNoNumber(data?.grandTotalAmount)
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
  const nextStep = (status?: string) => {
    if (status === 'Received_Quotation')
      return (
        !hasNoPrice && {
          title: translate('SS_acceptQuotation'),
          press: () => (currentUser.isLogin ? details.accept(navigation) : askToRegister()),
        }
      )
    if (isOver(status)) return { title: translate('SS_request_for_rfq'), press: () => askFor([]) }
    return (
      isAccepted(status) && {
        title: translate('SS_order_My_Order'),
        press: () => navigation.navigate('MyOrderScreen', { currentTab: 'APP_ALL' }),
      }
    )
  }
  const steps = [
    data?.chatUserId && {
      title: translate('SS_rfq_detail_chat_btn'),
      press: () => chatAbout(data),
    },
    nextStep(data?.status),
  ].filter((step) => typeof step === 'object')
  const mail = currentUser.isLogin ? details.sendByMail : undefined
  const isOffered = data?.status === 'Received_Quotation' || isAccepted(data?.status)
  return (
    <RecordPage
      title={translate('SS_details')}
      navigation={navigation}
      store={enquiry}
      rightIcon={isOffered && (data?.pdfUrl || mail) ? images.icon.icon_share : undefined}
      rightLabel={translate(data?.pdfUrl ? 'SS_save_as_pdf' : 'SS_save_as_email')}
      onRightPress={() => void takeAlong({ pdf: data?.pdfUrl, mail })}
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
          <EnquiredProducts
            enquiry={record}
            showAll={() => navigation.navigate('RFQQuotationProductScreen', { id })}
          />
          <QuotationSummary enquiry={record} />
          <OfferRemarks enquiry={record} />
          <SentRequest enquiry={record} />
          {details.isOpen && !isForOther && <WithdrawButton withdraw={withdraw} />}
        </>
      )}
    </RecordPage>
  )
})
