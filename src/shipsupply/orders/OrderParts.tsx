/*
 * Supplies the building blocks of an order's page: a note on refused payment, the head, the
 * delivery link, the products and the price summary. Each is an observer that takes the same order
 * record and shares no state with the others, so a page can place them in whichever sequence it
 * likes. RefusedNote, ShipmentSection and OrderedProducts render nothing when they do not apply,
 * which spares the page such checks. The channel of the order decides how products and prices are
 * laid out, while the words of its status decide whether there is a delivery to follow.
 */
import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V2, format } from '@/common/dates'
import { TextButton } from '@/components/buttons/TextButton'
import { NoteBar } from '@/components/display/NoteBar'
import { AppColors } from '@/components/look/AppColors'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money, sum } from '@/kit/prices/money'
import { type PriceLine, PriceRows } from '@/kit/prices/PriceRows'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { useFold } from '@/kit/record/useFold'
import { openProduct } from '../common/openProduct'
import { type ListedSupply, SupplyLines, SupplyThumbLines } from '../common/SupplyLines'
import { OrderStatusChip } from './OrderStatusChip'
import { orderWords } from './orderStatus'
import { followShipment } from './orderSteps'
import type { OrderRecord } from './records'

interface Ordered {
  order: OrderRecord
}

/**
 * Tells an order at shop prices from one a supplier has made an offer for. Three choices hang on
 * it: thumbnails or full lines for the products, which tax and discount lines are listed, and
 * whether a PayPal charge can be added.
 */
const isDirect = ({ channel }: OrderRecord) => channel === 'Purchase'
/**
 * A missing time and a time of 0 both give undefined, so no date of 1970 is ever written for an
 * order not yet paid.
 */
const time = (value?: number) => (value ? format(value, DISPLAY_TIME_V2) : undefined)

/** Why the buyer has to pay again. */
export const RefusedNote = observer(function RefusedNote({ order }: Ordered) {
  const { status, paymentMethod } = order
  // In both of these states orderWords names pay as the buyer's next step. The wording then
  // depends on the method alone: COD gets its own notice, and the others share one.
  if (!['PAYMENT_REJECTED', 'SHIPPED_REJECTED'].includes(status)) return null
  return (
    <NoteBar
      placement="shadow"
      text={translate(paymentMethod === 'COD' ? 'SS_cod_notice' : 'SS_payment_refused_notice')}
    />
  )
})

/** Which order it is, and how far it has come. */
export const SupplyOrderHead = observer(function SupplyOrderHead({ order }: Ordered) {
  // Rows whose condition fails stay in the list as falsy entries. Without a payment method both
  // the method and the paid time are left out; with COD just the paid time is.
  const { orderNo, status, storeName, createTime, paymentMethod, orderPayTime } = order
  return (
    <Section title={orderNo} end={<OrderStatusChip status={status} />} padded>
      <InfoRows
        hiddenColon
        rows={[
          storeName && { leftText: translate('lang_supplier'), rightText: storeName },
          { leftText: translate('SS_order_detail_Order_Time'), rightText: time(createTime) },
          paymentMethod && {
            leftText: translate('lang_cart_shoppingCart_step_pay'),
            rightText: getPayMethod(paymentMethod),
          },
          // Whoever pays on delivery has only asked for it by then.
          paymentMethod &&
            paymentMethod !== 'COD' && {
              leftText: translate('SS_order_detail_Paid_Time'),
              rightText: time(orderPayTime),
            },
        ]}
      />
    </Section>
  )
})

/** The way to what the supplier has reported of the delivery. */
export const ShipmentSection = observer(function ShipmentSection({ order }: Ordered) {
  // True for the shipped states, PAID and DELIVERING. COMPLETED carries no hasShipment, so the
  // link goes away once the order is completed, and an unknown status does not show it either.
  if (!orderWords(order.status)?.hasShipment) return null
  return (
    <Section
      title={translate('SS_order_shipment_status')}
      end={
        <TextButton
          buttonText={translate('SS_order_track')}
          color={AppColors.baseColor}
          onPress={() => followShipment(order)}
        />
      }
    />
  )
})

/**
 * Takes a line first and returns the press handler for it, so the list can ask for one handler per
 * line. The id is pulled out of the line because openProduct wants it under another name. A line
 * without a product id gets a handler that does nothing.
 */
const toProduct =
  ({ productId: id, ...line }: ListedSupply) =>
  () => {
    const { storeId, priceId, name } = line
    if (id) openProduct({ id, storeId, priceId, name })
  }

/**
 * The title counts the whole productList, while the lines drawn come from shown, the part useFold
 * currently lets through. The rest of what useFold returns goes straight to FoldLink, which keeps
 * link and list in step.
 */
export const OrderedProducts = observer(function OrderedProducts({ order }: Ordered) {
  const { productList = [], currency } = order
  // Must stay above the early return for an empty list: hooks have to run in the same order on
  // every render, and the list may be empty on one render and filled on the next.
  const { shown, ...fold } = useFold(productList, 2)
  if (productList.length === 0) return null
  const title = `${translate('SS_order_detail_Order_Requirements')} (${productList.length})`
  return (
    <Section title={title} padded={!isDirect(order)}>
      {isDirect(order) ? (
        <SupplyThumbLines lines={shown} currency={currency} onPress={toProduct} />
      ) : (
        <SupplyLines lines={shown} currency={currency} />
      )}
      <FoldLink {...fold} />
    </Section>
  )
})

/** At the prices of the shop. */
const directLines = (order: OrderRecord): (PriceLine | false | 0 | undefined)[] => [
  order.taxAmount && { title: translate('SS_order_detail_GST'), amount: order.taxAmount },
  ...(
    [
      ['SS_amount_save', order.promoteInstantDiscount],
      ['SS_cart_Discount', order.promoteDiscount],
      ['SS_full_amount_reduction', order.promoteMinSpendDiscount],
      ['SS_full_package_discount', order.promoteMinQuantityDiscount],
    ] as const
  ).map(([title, amount]) => amount && { title: translate(title), amount, look: 'off' as const }),
]

/** As a supplier has offered it. */
const offeredLines = ({ taxAmount, otherFeeList = [], totalDiscountAmount }: OrderRecord) => [
  { title: translate('SS_order_detail_Tax'), amount: taxAmount },
  ...otherFeeList.map(({ otherFeeName, otherFeeTotalAmount: amount }) => ({
    title: otherFeeName || translate('SS_Other_Fee'),
    amount,
  })),
  { title: translate('SS_discount'), amount: totalDiscountAmount, look: 'off' as const },
]

/** What the order comes to. */
export const OrderPrices = observer(function OrderPrices({ order }: Ordered) {
  // The rate and the total of the online discount are both needed for that line; if either is 0 or
  // missing, it is left out.
  const { currency, onlineDiscountRate: rate, onlineDiscountTotal, grandTotalAmount } = order
  // What a supplier has offered is the whole sum.
  const charge = isDirect(order) && order.paymentMethod === 'PAYPAL' ? order.adminCharge : undefined
  // The charge is added on top of the grand total here, so the last line can be higher than
  // grandTotalAmount. A grand total of 200 with a charge of 10 shows 210.
  const total = sum([grandTotalAmount, charge])
  // Scales the dollar amount by the same factor the charge has raised the total, which avoids
  // needing an exchange rate. With a grand total of 200, a dollar amount of 150 and a total of 210
  // it gives 150 * 210 / 200 = 157.5. A grand total of 0 would divide by zero, so it yields 0, and
  // the dollar line is then dropped.
  const inDollars = grandTotalAmount ? (order.grandTotalAmountUsd * total) / grandTotalAmount : 0
  return (
    <Section title={translate('lang_Order_Summary')} padded>
      <PriceRows
        currency={currency}
        lines={[
          { title: translate('SS_Sub_Total'), amount: order.subTotalAmount },
          {
            title: translate('SS_cartdetails_totalfee_deliveryf'),
            amount: order.deliveryFeeTotalAmount,
          },
          ...(isDirect(order) ? directLines(order) : offeredLines(order)),
          charge && { title: translate('SS_order_admin_charge'), amount: charge },
          rate &&
            onlineDiscountTotal && {
              title: `${rate}% ${translate('SS_order_Discount_For_Transacting_Online')}`,
              amount: onlineDiscountTotal,
              look: 'off',
            },
          { title: translate('SS_cart_totalamt_totalamount'), amount: total, look: 'total' },
          currency !== 'USD' && inDollars > 0 && { title: 'USD', text: money(inDollars) },
        ]}
      />
    </Section>
  )
})
