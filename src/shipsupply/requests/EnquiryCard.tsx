import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { DISPLAY_DATE_V4, DISPLAY_TIME_V1, format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusChip } from '../common/StatusChip'
import { isOver } from '../common/supplyStatus'
import { isToPay } from '../orders/orderStatus'
import { chatAbout } from './chatAbout'
import type { SupplyEnquiry } from './records'

/** What is asked for, in a few words: the first product, or the list that was sent. */
function wantedIn({ productList = [], documents = [] }: SupplyEnquiry) {
  const [first] = productList.length ? productList : documents
  const more = Math.max(productList.length, documents.length) - 1
  return `${first?.name ?? ''}${more > 0 ? ` (+${more})` : ''}`
}

/** What is asked for, where it is brought and, once it is quoted, what it comes to. */
export const EnquiryFacts = observer(function EnquiryFacts({ enquiry }: { enquiry: SupplyEnquiry }) {
  const { status, vesselName, deliveryPort, createTime, grandTotalAmount, currency, expiredTime } = enquiry
  return (
    <InfoRows
      hiddenColon
      rows={[
        { leftText: translate('SS_Products'), rightText: wantedIn(enquiry) },
        vesselName && { leftText: translate('SS_Vessel_Name'), rightText: vesselName },
        { leftText: translate('SS_Delivery_Port'), rightText: deliveryPort },
        { leftText: translate('lang_Date'), rightText: format(createTime, DISPLAY_DATE_V4) },
        status === 'Received_Quotation' &&
          expiredTime && {
            leftText: translate('lang_Valid_Till'),
            rightText: format(expiredTime, DISPLAY_TIME_V1),
          },
        grandTotalAmount && {
          leftText: translate('SS_Total_Amount'),
          rightText: money(grandTotalAmount, currency),
          rightTextStyle: styles.total,
        },
      ]}
    />
  )
})

/** A request in the list of its buyer. */
export const EnquiryCard = observer(function EnquiryCard({ enquiry }: { enquiry: SupplyEnquiry }) {
  const { id, rfqNo, status, chatUserId, orderId } = enquiry
  const hasOffer = status === 'Received_Quotation'
  const open = () => NavigationService.navigate('RFQDetailsScreen', { id })
  return (
    <RecordCard
      title={rfqNo}
      end={<StatusChip status={status} isNew={enquiry.isNew} />}
      onPress={open}
      actions={[
        chatUserId &&
          !isOver(status) && {
            title: translate('SS_rfq_detail_chat_btn'),
            onPress: () => chatAbout(enquiry),
          },
        hasOffer && { title: translate('lang_View_Quotation'), onPress: open },
        isToPay(enquiry.orderStatus) &&
          orderId && {
            title: translate('SS_quotation_sent_success_button'),
            onPress: () => NavigationService.navigate('OrderDetailScreen', { orderId }),
          },
      ]}
    >
      <EnquiryFacts enquiry={enquiry} />
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  total: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
