/*
 * Shows a buyer's request as a card in a list, with its number, its status, a few facts and the
 * actions that its state allows. `EnquiryCard` frames the record and decides on the actions, while
 * the facts inside come from `EnquiryFacts`, which needs nothing but the enquiry and so can stand
 * elsewhere too. The status steers both: it decides whether the expiry is shown, whether a chat is
 * offered and whether there is a quotation to view.
 */
import { observer } from 'mobx-react-lite'
import { DISPLAY_DATE_V4, DISPLAY_TIME_V1, format } from '@/common/dates'
import { HighlightedText } from '@/components/display/HighlightedText'
import { cardTitle } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { getDeliveryStr } from '../common/DeliveryDetails'
import { StatusChip } from '../common/StatusChip'
import { isOver } from '../common/supplyStatus'
import { chatAbout } from './chatAbout'
import type { SupplyEnquiry } from './records'

/** What a list knows of a request: where it is brought, when the ship is there, and how fresh the news is. */
export const EnquiryFacts = observer(function EnquiryFacts({ enquiry }: { enquiry: SupplyEnquiry }) {
  const { status, deliveryTo, eta, lastUpdated, expiredTime } = enquiry
  // Gives a row only for a time that is set. An undefined or 0 value is returned as it is, which
  // leaves a falsy entry in `rows` instead of a row dated 1970.
  const time = (title: string, value?: number, pattern = DISPLAY_TIME_V1) =>
    value && { leftText: translate(title), rightText: format(value, pattern) }
  // The expiry needs the status as well as the time: an `expiredTime` on a request in another
  // state gives `false` here and no row.
  return (
    <InfoRows
      hiddenColon
      rows={[
        deliveryTo && {
          leftText: translate('SS_deliveryrequirement'),
          rightText: getDeliveryStr(deliveryTo),
        },
        time('SS_ETA', eta, DISPLAY_DATE_V4),
        time('lang_text_last_updated', lastUpdated),
        status === 'Received_Quotation' && time('lang_Valid_Till', expiredTime),
      ]}
    />
  )
})

/** A request in the list of its buyer. */
export const EnquiryCard = observer(function EnquiryCard({
  enquiry,
  searchKey,
}: {
  enquiry: SupplyEnquiry
  /** By which it was found. */
  searchKey?: string
}) {
  const { id, rfqNo, status, chatUserId } = enquiry
  const hasOffer = status === 'Received_Quotation'
  // Shared by a press on the card and by the button for the quotation, so both lead to the same
  // page with the same id.
  const open = () => NavigationService.navigate('RFQDetailsScreen', { id })
  // Chat needs someone to talk to and a request that is not over. Either action can come out
  // falsy, so the array may hold an empty id, `undefined` or `false` beside real actions.
  return (
    <RecordCard
      title={<HighlightedText text={rfqNo} searchKey={searchKey} style={cardTitle} />}
      end={<StatusChip status={status} />}
      onPress={open}
      actions={[
        chatUserId &&
          !isOver(status) && {
            title: translate('SS_rfq_detail_chat_btn'),
            // Wrapped so that `chatAbout` gets the enquiry and not whatever the press hands over.
            onPress: () => chatAbout(enquiry),
          },
        hasOffer && { title: translate('lang_View_Quotation'), onPress: open },
      ]}
    >
      <EnquiryFacts enquiry={enquiry} />
    </RecordCard>
  )
})
