/*
 * Draws a supplier's card for a received enquiry and picks the supplier's next step. As on the
 * buyer's side, tabOf turns the status into a tab code that selects the step and the amount's
 * label. The raw status decides where one tab holds different cases: 'O' and 'Q' both stand under
 * O, but differ in urgency and in how the validity is made.
 */
import { observer } from 'mobx-react-lite'
import { bunkerStatus } from '@/common/orderWords'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { makeEnquiryValidity, makeQuotionValidity } from '../deal/BunkerCardHelpers'
import type { InvitationRecord } from '../records'
import { type NextStep, OrderCard } from './OrderCard'
import { type OrderTab, tabOf } from './OrdersStore'

type OwnBid = Pick<InvitationRecord, 'rfqId' | 'status' | 'quotationId' | 'acceptedDttm'>

/**
 * Acceptance is tested first, as an accepted offer normally has a quotationId too and would
 * otherwise be titled 'BU_Revise_Offer'. With neither field the title is 'BU_make_offer'.
 */
function offerTitle({ acceptedDttm, quotationId }: OwnBid) {
  if (acceptedDttm) return 'BU_View'
  return quotationId ? 'BU_Revise_Offer' : 'BU_make_offer'
}

const steps: Record<OrderTab, (item: OwnBid) => NextStep> = {
  O: (item) => ({ title: offerTitle(item), link: ['BunkeringOfferEditor', { item }] }),
  U: (item) => ({ link: ['BunkeringOfferEditor', { item }] }),
  A: (item) => ({
    title: 'BU_Confirm_Delivery',
    link: ['BunkeringUpdateDeliveryOrderScreen', { item, status: 'confirmed', pageType: 0 }],
  }),
  V: (item) => ({
    title: 'BU_View_Delivery_Order',
    link: ['BunkeringUpdateDeliveryOrderScreen', { item, status: 'delivered', pageType: 1 }],
  }),
  // Here the quotationId decides and not the status: with an offer of its own the supplier sees
  // the delivery order, without one just the enquiry.
  X: (item) => ({
    title: 'BU_View',
    link: item.quotationId
      ? ['BunkeringUpdateDeliveryOrderScreen', { item, status: 'closed', pageType: 3 }]
      : ['BunkerEnquiryDetailsScreen', { item }],
  }),
}

/** What its supplier does next with it. */
export const supplierStep = (item: OwnBid) => steps[tabOf(item.status)](item)

/**
 * Returns a label key, or undefined under O, where the card then has no amount row. Status 'Z'
 * gets the final label under X, other closed codes the estimate.
 */
function amountOf(tab: OrderTab, status: string) {
  if (tab === 'O') return undefined
  if (tab === 'X') return status === 'Z' ? 'BU_delivery_record_final_amount' : 'BU_est_sub_total'
  return tab === 'V' ? 'BU_finalAmount' : 'Est_Grand_Total'
}

/** An enquiry that a supplier has received, with the own offer. */
export const BunkerSellOrderListItem = observer(function BunkerSellOrderListItem({
  item,
}: {
  item: InvitationRecord
}) {
  const { status, rfqValidityDttm, quotationValidityDttm, quotationId } = item
  const tab = tabOf(status)
  // Under U the validity comes from quotationValidityDttm, while 'O' and 'Q' read rfqValidityDttm.
  // Chat stays open under each tab but X, where it needs a quotationId.
  return (
    <OrderCard
      item={item}
      details={item}
      companyName={item.companyName}
      status={<StatusTag text={translate(bunkerStatus(status))} isUrgent={status === 'O'} />}
      validity={
        (status === 'O' && makeEnquiryValidity(rfqValidityDttm)) ||
        (status === 'Q' && makeQuotionValidity(rfqValidityDttm)) ||
        (tab === 'U' && makeQuotionValidity(quotationValidityDttm))
      }
      amount={amountOf(tab, status)}
      canChat={tab !== 'X' || Boolean(quotationId)}
      next={supplierStep(item)}
    />
  )
})
