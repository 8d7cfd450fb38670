import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { getPayMethod } from '@/finance'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money, sum } from '@/kit/prices/money'
import { PriceRows } from '@/kit/prices/PriceRows'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { addedLines } from '../orders/page/AddedServices'
import { InvoiceDownloadList } from '../orders/page/OrderCosts'
import { OrderFiles } from '../orders/page/OrderFiles'
import type { OrderProps } from '../orders/page/parts'
import { isOpen, shownStatus } from '../orders/statuses'
import { statusTag } from '../orders/statusTag'
import { findRank } from './findRank'
import { mailingOf } from './tables'

const yesOrNo = (value?: number) => translate(value ? 'MS_yes' : 'MS_no')

/** The application, as it was sent. */
export const OrderedEndorsement = observer(function OrderedEndorsement({ order }: OrderProps) {
  const { orderInfo, contactInfo } = order.details
  const { mailingType, mailingAddress, billingSameToMailing, billingAddress } = orderInfo
  const { endorsementTypes = [] } = orderInfo
  return (
    <Section
      padded
      title={translate('MS_crew_endorsement_application')}
      end={<StatusTag {...statusTag(order.status)} />}
    >
      <InfoRows
        rows={[
          { leftText: translate('MS_crew_name'), rightText: orderInfo.crewName },
          { leftText: translate('MS_crew_rank'), rightText: findRank(orderInfo.crewRankId) },
          {
            leftText: translate('MS_endorsement_type'),
            rightText: inARow(endorsementTypes.flatMap(({ type }) => type || [])),
          },
          { leftText: translate('MS_vessel_type_is_tanker'), rightText: yesOrNo(orderInfo.vesselType) },
          { leftText: translate('MS_indian_or_filipino'), rightText: yesOrNo(orderInfo.indianOrFilipino) },
          { isLine: true },
          { leftText: translate('MS_Company_name'), rightText: contactInfo.companyName },
          { leftText: translate('MS_contact_person'), rightText: contactInfo.contactPerson },
          phoneRow(translate('MS_contact_no'), contactInfo.contactNo, contactInfo.contactNoCountry),
          { leftText: translate('MS_contact_email'), rightText: contactInfo.email },
          { leftText: translate('MS_mailing_address'), rightText: mailingAddress },
          mailingType && {
            leftText: translate('MS_mailing'),
            rightText: translate(mailingOf(mailingType).title),
          },
          {
            leftText: translate('MS_billing_address'),
            rightText: billingSameToMailing ? mailingAddress : billingAddress,
          },
        ]}
      />
    </Section>
  )
})

const SentPapers = observer(function SentPapers({ order }: OrderProps) {
  const { endorsementRequirements = [] } = order.details
  return (
    <Section padded title={translate('MS_required_documents')}>
      <View style={styles.papers}>
        {endorsementRequirements.map(({ requirementId, requirementTitle, attachments = [] }) => (
          <View key={requirementId}>
            <Text style={styles.title}>{requirementTitle}</Text>
            <OrderFiles files={attachments} />
          </View>
        ))}
      </View>
    </Section>
  )
})

const EndorsementPrice = observer(function EndorsementPrice({ order }: OrderProps) {
  const { paymentInfo, feeInfos = [] } = order.details
  if (!paymentInfo || isOpen(shownStatus(order))) return null
  const { onlineProcessingFee, downCharge, finalCharge, downPaymentMethod } = paymentInfo
  const charge = sum([downCharge, finalCharge])
  return (
    <Section padded title={translate('MS_order_price')}>
      <PriceRows
        currency={paymentInfo.currency}
        lines={[
          ...feeInfos.flatMap(({ feeName, currency, feeAmount }) =>
            feeName && currency && feeAmount ? { title: feeName, text: money(feeAmount, currency) } : [],
          ),
          Boolean(onlineProcessingFee) && {
            title: translate('MS_Online_Processing_Fee'),
            amount: onlineProcessingFee,
          },
          ...addedLines(order),
          charge > 0 && { title: translate('MS_detail_administrative_charge'), amount: charge },
          { title: translate('Total'), amount: paymentInfo.totalAmount, look: 'total' },
          Boolean(paymentInfo.payRemainingBalance) && {
            title: translate('MS_pay_remaining_balance'),
            amount: paymentInfo.payRemainingBalance,
          },
          downPaymentMethod
            ? { title: translate('lang_cart_shoppingCart_step_pay'), text: getPayMethod(downPaymentMethod) }
            : undefined,
        ]}
      />
    </Section>
  )
})

/** What it costs, and the papers that went with it. */
export const EndorsementDetails = observer(function EndorsementDetails({ order }: OrderProps) {
  return (
    <>
      <EndorsementPrice order={order} />
      <InvoiceDownloadList order={order} />
      <SentPapers order={order} />
    </>
  )
})

const styles = StyleSheet.create({
  papers: { gap: AppDimens.space_small },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600, marginBottom: AppDimens.space_4 },
})
