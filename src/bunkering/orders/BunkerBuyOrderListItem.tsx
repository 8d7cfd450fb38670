/*
 * Draws a buyer's card in the order list and decides what the buyer can do next with the record.
 * The raw status goes through tabOf to one of five tab codes, and that code picks the step from
 * the steps table, the amount's label and the kind of status tag. OrderCard receives all of this
 * as props and does the drawing. The raw status is still needed beside the tab, because 'Z' and
 * other closed codes share tab 'X' but differ in page and label.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { bunkerStatus } from '@/common/orderWords'
import { AppDimens } from '@/components/look/AppDimens'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { currentUser } from '@/core/user/currentUser'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { makeEnquiryValidity, makeQuotionValidity } from '../deal/BunkerCardHelpers'
import { hasRunOut } from '../deal/hasRunOut'
import { idsOf } from '../deal/idsOf'
import type { EnquiryRecord } from '../records'
import { type NextStep, OrderCard } from './OrderCard'
import { type OrderTab, tabOf } from './OrdersStore'

function terms(item: EnquiryRecord, offerStatus: 'PayNow' | 'View'): RouteLink {
  const { quotationId } = item
  const offerDetailsParams = { enquiryDetails: item, offerDetails: { quotationId }, offerStatus }
  return ['SupplierOfferTermsScreen', { offerDetailsParams }]
}

/** An order whose record does not say so cannot be paid. */
function toPay(item: EnquiryRecord): NextStep {
  // The comparison is strict, so null can be paid while an absent field cannot: null gives
  // 'BU_Pay_Now' and terms opened with 'PayNow', undefined gives 'SP_View' and 'View'. Without a
  // quotationId there is no link, and the card then shows no button although a title is set.
  const canPay = item.paymentStatus === null || item.paymentStatus === 'PPM'
  return {
    title: canPay ? 'BU_Pay_Now' : 'SP_View',
    link: item.quotationId ? terms(item, canPay ? 'PayNow' : 'View') : undefined,
  }
}

/** Once more, with the changes that the buyer makes. */
const renewal = (item: EnquiryRecord): NextStep => ({
  title: 'BUTTON_MODIFY',
  link: ['SendingBunkeringEnquiryScreen', { enquiryId: idsOf(item).details, isEditing: true }],
})

/**
 * The Record type demands a step for each tab code. Status 'Q' lands in O, and a code that is no
 * tab lands in X. Steps without a title make the card pressable but give it no button.
 */
const steps: Record<OrderTab, (item: EnquiryRecord) => NextStep> = {
  O: (item) => ({ link: ['SupplierOffersScreen', { item, status: 'open' }] }),
  U: toPay,
  A: toPay,
  V: (item) => ({
    title: 'BU_Button_Confirm',
    link: ['BunkeringOrderDeliveryRecordScreen', { item, status: 'delivered', pageType: 0 }],
  }),
  X: (item) => ({
    link:
      item.status === 'Z'
        ? ['BunkeringOrderDeliveryRecordScreen', { item, status: 'close', pageType: 3 }]
        : terms(item, 'View'),
  }),
}

/** What its buyer does next with it. */
export const buyerStep = (item: EnquiryRecord) => steps[tabOf(item.status)](item)

const FINAL = 'BU_delivery_record_final_amount'

/**
 * Gives the key of the amount's label; undefined under O makes the card leave the amount row out.
 * Under X a 'Z' order has a final amount, and any other status an estimate.
 */
function amountOf(tab: OrderTab, status: string) {
  if (tab === 'O') return undefined
  if (tab === 'X') return status === 'Z' ? FINAL : 'BU_est_sub_total'
  return tab === 'V' ? FINAL : 'Total'
}

const Offers = observer(function Offers({ quotationCount = 0, hasNewOffer, hasNewChat }: EnquiryRecord) {
  // A guest's offers count as new as soon as there is one: 2 quotations without a login mark the
  // tag even if hasNewOffer is unset.
  const isNew = hasNewOffer || (!currentUser.isLogin && quotationCount > 0)
  return (
    <View style={styles.tags}>
      {Boolean(hasNewChat) && <StatusTag text={translate('BU_new_chat')} isUrgent />}
      <StatusTag text={countOf(quotationCount, 'BU_Quotion')} isNew={isNew} />
    </View>
  )
})

/** A buyer's enquiry, or the order that it has become. */
export const BunkerBuyOrderListItem = observer(function BunkerBuyOrderListItem({
  item,
}: {
  item: EnquiryRecord
}) {
  const { details, status, rfqValidityDttm, quotationId } = item
  // The delivery and grade rows are built from details, so a record without them draws nothing.
  if (!details) return null
  const tab = tabOf(status)
  return (
    <OrderCard
      item={item}
      details={details}
      status={
        tab === 'O' ? (
          <Offers {...item} />
        ) : (
          <StatusTag text={translate(bunkerStatus(status))} isUrgent={tab === 'U'} />
        )
      }
      validity={
        (tab === 'O' && makeEnquiryValidity(rfqValidityDttm)) ||
        (tab === 'U' && makeQuotionValidity(rfqValidityDttm))
      }
      amount={amountOf(tab, status)}
      canChat={tab !== 'O' && Boolean(quotationId)}
      next={buyerStep(item)}
      other={hasRunOut(item) ? renewal(item) : undefined}
    />
  )
})

const styles = StyleSheet.create({ tags: { flexDirection: 'row', gap: AppDimens.space_4 } })
