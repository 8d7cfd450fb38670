import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { money } from '@/kit/prices/money'
import { PriceRows } from '@/kit/prices/PriceRows'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { type DetailRow, InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { partnerChat, statusWord } from '@/rfq'
import { paymentText, turnOf } from './orderSteps'
import { isPriced } from './prices'
import type { CompanyOrder, CompanyOrderStatus, PricedLine } from './records'

interface Ordered {
  order: CompanyOrder
  /** The line of business: courses are not delivered. */
  role?: string
}

const stateOf = (status: CompanyOrderStatus) =>
  status === 'FIN' ? 'done' : status === 'REJ' || status === 'CXD' ? 'over' : 'underWay'

/** Which order it is, how far it has come, and who goes on. */
export const OrderHead = observer(function OrderHead({
  order,
  role,
  isBuyer,
}: Ordered & { isBuyer: boolean }) {
  const { status, remark, sellerRemark, rejectReason } = order
  const { waits } = turnOf(order, isBuyer, role)
  return (
    <Section
      title={`${translate('lang_Order_ID')} ${order.id}`}
      end={<StatusTag text={translate(statusWord(status, role))} state={stateOf(status)} />}
      padded
    >
      {waits && <Text style={styles.note}>{translate(waits)}</Text>}
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('lang_cart_shoppingCart_step_pay'), rightText: paymentText(order) },
          remark && { leftText: translate('lang_remarks'), rightText: remark },
          sellerRemark && { leftText: translate('SS_co_seller_remark'), rightText: sellerRemark },
          status === 'REJ' &&
            rejectReason && { leftText: translate('SS_co_seller_remark'), rightText: rejectReason },
        ]}
      />
    </Section>
  )
})

/** The company on the other side. */
export const OtherSide = observer(function OtherSide({
  order,
  isBuyer,
  isAboutOrder,
  rating,
  unread,
}: Ordered & { isBuyer: boolean; isAboutOrder: boolean; rating?: number; unread?: number }) {
  const { id, companyName, companyId, logoUrl, status } = order
  const chat = { id, company: companyName, companyId: isAboutOrder ? undefined : companyId }
  return (
    <PartyCard
      name={companyName}
      logo={logoUrl}
      under={rating === undefined ? null : <Stars value={rating} />}
      onChat={partnerChat(chat, isBuyer, status)}
      unread={unread}
    />
  )
})

const Line = observer(function Line({ line, isReference }: { line: PricedLine; isReference: boolean }) {
  const { name, imageUrl, qty, price, subtotal, uom } = line
  const unit = uom ? ` / ${uom}` : ''
  return (
    <CartLineRow
      name={name}
      picture={imageUrl}
      price={isPriced(price) ? `${money(price)}${unit}` : translate('lang_details_askforquote')}
      quantity={qty}
    >
      {isPriced(subtotal) && (
        <Text style={textNormalGrey}>
          {labelled(
            translate(isReference ? 'Crew_Refer_Total' : 'cartdetails_details_subtotal'),
            money(subtotal),
          )}
        </Text>
      )}
    </CartLineRow>
  )
})

export const OrderedLines = observer(function OrderedLines({ order }: Ordered) {
  // Before the seller has said what it comes to, and where he did not want to.
  const isReference = ['NW', 'REJ'].includes(order.status)
  return (
    <Section title={translate('SS_order_detail_Order_Requirements')}>
      {order.transactionItems.map((line) => (
        <Line key={line.id} line={line} isReference={isReference} />
      ))}
    </Section>
  )
})

/** What the order comes to, as its seller has priced it. */
export const TotalFee = observer(function TotalFee({ order }: Ordered) {
  const { productTotal, freight, additionals = [], amount } = order
  const fees = [
    { title: translate('lang_Product_Subtotal'), amount: productTotal },
    { title: translate('SS_cartdetails_totalfee_deliveryf'), amount: freight },
    ...additionals.map((cost) => ({ title: cost.costType, amount: cost.amount })),
  ]
  return (
    <CollapsibleSection title={translate('lang_Total_Fee')}>
      <PriceRows
        lines={[
          ...fees.map((fee) => MyParseFloat(fee.amount) > 0 && fee),
          { title: translate('lang_GrandTotal'), amount, look: 'total' },
        ]}
      />
    </CollapsibleSection>
  )
})

const DELIVER_TO: Record<string, string | undefined> = {
  onboard: 'lang_DeliveryToOnBoardTheShip',
  onshore: 'lang_DeliveryToShoreAddress',
}

/** Only what is known, and no section without it. */
const Facts = ({ title, rows }: { title: string; rows: DetailRow[] }) => {
  const known = rows.filter(({ rightText }) => rightText)
  return (
    known.length > 0 && (
      <CollapsibleSection title={title}>
        <InfoRows hiddenColon rows={known} />
      </CollapsibleSection>
    )
  )
}

/** Where goods are brought, and who takes them there. */
export const DeliverTo = observer(function DeliverTo({ order }: Ordered) {
  const { vesselName, portName, terminalName, eta, etd, deliveryType = '' } = order
  const requirement = DELIVER_TO[deliveryType.toLowerCase()]
  const address = Object.entries(order).flatMap(([key, value]) =>
    key.includes('consigneeAddress') && value ? [String(value)] : [],
  )
  return (
    <>
      <Facts
        title={translate('RFQHeader_Vessel_Information')}
        rows={[
          {
            leftText: translate('RFQHeader_Delivery_Requirement'),
            rightText: requirement && translate(requirement),
          },
          { leftText: translate('lang_VesselName'), rightText: vesselName },
          { leftText: translate('SS_Delivery_Port'), rightText: portName },
          { leftText: translate('Terminal_Berth'), rightText: terminalName },
          { leftText: translate('lang_ETA'), rightText: eta ? format(eta) : '' },
          { leftText: translate('lang_ETD'), rightText: etd ? format(etd) : '' },
        ]}
      />
      <Facts
        title={translate('SS_Delivery_Address')}
        rows={[
          { leftText: translate('lang_contact_person'), rightText: order.consigneeContactName },
          { leftText: translate('PA_Company_Name'), rightText: order.consigneeCompanyName },
          phoneRow(
            translate('cartdetails_step1_contactno_'),
            order.consigneePhoneNumber,
            order.consigneePhoneCountryCode,
          ),
          { leftText: translate('lang_text_emailaddress'), rightText: order.consigneeEmailAddress },
          { leftText: translate('SS_Delivery_Address'), rightText: address.join(', ') },
          { leftText: translate('lang_city'), rightText: order.consigneeCity },
          { leftText: translate('SS_cartdetails_step1_statename'), rightText: order.consigneeState },
          { leftText: translate('lang_PostalCode'), rightText: order.consigneePostCode },
          { leftText: translate('lang_Country'), rightText: order.consigneeCountryName },
        ]}
      />
    </>
  )
})

const styles = StyleSheet.create({ note: { ...textNormalGrey, marginBottom: AppDimens.space_min } })
