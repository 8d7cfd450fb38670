import { observer } from 'mobx-react-lite'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { openDialog } from '@/components/overlay/Dialog'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { isNewOrder } from '../kinds'
import type { ServiceOrder } from '../records'
import { NewMSStatus, shownStatus } from '../statuses'
import { CallInformation, Remarks } from './CallInformation'
import { leaveToOwner } from './leaveToOwner'
import { InvoiceDownloadList, OrderPrice } from './OrderCosts'
import { OrderHistory } from './OrderHistory'
import type { OrderPage } from './OrderPage'
import { ShipOwnerInfo, SupplyInfo } from './OrderParties'
import { partsOf } from './parts'
import { amountDue } from './payOrder'
import { NewQuotedOrderFormView, Quotations } from './Quotations'
import { nextStep } from './steps'

interface OrderViewProps {
  page: OrderPage
  navigation: ScreenNavigation
}

const { Open, Quoted } = NewMSStatus

/** All that an order says, and what its buyer does next. */
export const OrderView = observer(function OrderView({ page, navigation }: OrderViewProps) {
  const { order, review, check } = page
  useRefresh(page.load, onOpen, onReturn(navigation), onSignIn)
  useRefresh(() => leaveToOwner(page), onSignIn)

  const askToCancel = () =>
    openDialog({
      title: translate('MS_cancel_order'),
      buttons: [
        { text: translate('lang_No'), kind: 'cancel' },
        { text: translate('lang_label_yes'), kind: 'destructive', onPress: page.cancel },
      ],
    })
  const foot = (record: ServiceOrder) => {
    const step = nextStep(record)
    if (!step) return null
    const press = () => step.press(page, navigation, record)
    const title = translate(step.title)
    if (!step.isPaid) return <BottomButtonBar title={title} onPress={press} />
    const { label, amount } = amountDue(record)
    return (
      <PriceFooterBar
        titles={[title]}
        amountName={translate(label)}
        amountValue={amount}
        currency={record.details.paymentInfo?.currency}
        footerButtonClick={press}
      />
    )
  }
  return (
    <RecordPage
      title={translate('MS_orderDetail')}
      navigation={navigation}
      store={order}
      onRefresh={page.load}
      check={check}
      foot={foot}
    >
      {(record) => {
        const { Services } = partsOf(record)
        const isQuoted = record.status === Quoted
        return (
          <>
            <Services order={record} />
            <Quotations page={page} order={record} />
            {isQuoted ? (
              <NewQuotedOrderFormView page={page} order={record} />
            ) : (
              <CallInformation order={record} />
            )}
            <Remarks order={record} />
            {shownStatus(record) !== Open && <OrderPrice order={record} />}
            <InvoiceDownloadList order={record} />
            {!isQuoted && <ShipOwnerInfo order={record} />}
            <SupplyInfo order={record} />
            {review.data && (
              <Section title={translate('lang_details_reviews')} padded>
                <ReceivedReviewView review={review.data} />
              </Section>
            )}
            <OrderHistory order={record} />
            {isNewOrder(record.type) && (isQuoted || record.status === Open) && (
              <TextButton
                buttonText={translate('lang_Cancel')}
                color={AppColors.baseColor}
                onPress={askToCancel}
              />
            )}
          </>
        )
      }}
    </RecordPage>
  )
})
