/*
 * Loads a request by its id and puts a summary of it above the chat with the supplier. Both are
 * drawn inside LoadState, from the loaded record, so neither has to deal with a missing one. The
 * summary adapts to the status: it offers the way to the quotation only once that has been
 * received.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { MessageTemplate } from '@/chat'
import { DISPLAY_DATE_V4, format } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { LoadState } from '@/components/page/LoadState'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { RecordInChat } from '@/kit/record/RecordInChat'
import { enquiryOnPage } from '../api/enquiryOnPage'
import { RequestApi } from '../api/RequestApi'
import { getOnboardType } from '../common/DeliveryDetails'
import { StatusChip } from '../common/StatusChip'
import type { SupplyEnquiry } from '../requests/records'
import type { TalkProps } from './OrderTalk'
import { SupplierChat } from './SupplierChat'

/** Which request it is, what is offered for it, and the way to that. */
const EnquiryInChat = observer(function EnquiryInChat({ enquiry }: { enquiry: SupplyEnquiry }) {
  const { id, rfqNo, status, currency, quotationCreateTime, onboardType, grandTotalAmount } = enquiry
  // An amount of 0 or none at all gives no text, so a request without prices doesn't show rows of
  // zeros. The discount comes in negated: 5 becomes -5 and is shown as a deduction, while 0
  // becomes -0, which is falsy too and stays without text.
  const amount = (title: string, value?: number) => ({
    leftText: translate(title),
    rightText: value ? money(value, currency) : undefined,
  })
  // Rows and actions that don't apply are `false` in their lists, not left out beforehand. While
  // the status is 'Pending_Quotation' there is no quotation date row. The title falls back to the
  // id when there is no rfqNo, and the grand total appears only if it parses to something other
  // than zero.
  return (
    <RecordInChat
      title={rfqNo ?? id}
      end={<StatusChip status={status} />}
      hiddenColon
      rows={[
        { leftText: translate('SS_chat_ship_location'), rightText: getOnboardType(onboardType) },
        status !== 'Pending_Quotation' && {
          leftText: translate('SS_rfq_detail_quotation_date'),
          rightText: quotationCreateTime && format(quotationCreateTime, DISPLAY_DATE_V4),
        },
        amount('SS_rfq_detail_sub_total', enquiry.subTotalAmount),
        amount('SS_discount', -MyParseFloat(enquiry.totalDiscountAmount)),
        amount('SS_cartdetails_totalfee_deliveryf', enquiry.deliveryFeeTotalAmount),
        amount('SS_tax', enquiry.taxAmount),
      ]}
      actions={[
        status === 'Received_Quotation' && {
          title: translate('lang_View_Quotation'),
          // The details screen finds the request by the same id that the chat was opened with.
          onPress: () => NavigationService.navigate('RFQDetailsScreen', { id }),
        },
      ]}
    >
      {MyParseFloat(grandTotalAmount) ? (
        <Text style={styles.total}>{money(grandTotalAmount, currency)}</Text>
      ) : null}
    </RecordInChat>
  )
})

export const EnquiryTalk = observer(function EnquiryTalk({ navigation, id }: TalkProps) {
  // Made in the initialiser of the state, so one store lasts as long as the component. Made in the
  // render itself, each redraw would start with an empty store.
  const [enquiry] = useState(() => enquiryOnPage(RequestApi.matchEnquiryDetail))
  // Loaded again on return because the request may have moved on while the user was on another
  // screen, such as the details opened from the summary.
  useRefresh(() => enquiry.load(id), onOpen, onReturn(navigation))
  return (
    <LoadState store={enquiry}>
      {(record) => (
        <>
          <EnquiryInChat enquiry={record} />
          <SupplierChat
            navigation={navigation}
            deal={{ sourceId: id, mainCategory: 'SS_RFQ', conversationName: `RFQ: ${id}` }}
            card={MessageTemplate.Supply.RFQ}
          />
        </>
      )}
    </LoadState>
  )
})

const styles = StyleSheet.create({
  total: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.red },
})
