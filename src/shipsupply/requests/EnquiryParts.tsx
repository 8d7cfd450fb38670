import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { PriceRows } from '@/kit/prices/PriceRows'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import { DeliveryDetails } from '../common/DeliveryDetails'
import { SupplyLines } from '../common/SupplyLines'
import type { RequestDocument, SupplyEnquiry } from './records'

interface Enquired {
  enquiry: SupplyEnquiry
}

/** What is wanted and, once it is quoted, at which prices. */
export const EnquiredProducts = observer(function EnquiredProducts({ enquiry }: Enquired) {
  const { productList = [], currency } = enquiry
  const { shown, ...fold } = useFold(productList, 3)
  if (!productList.length) return null
  return (
    <Section title={`${translate('SS_product_details')} (${productList.length})`} padded>
      <SupplyLines lines={shown} currency={currency} />
      <FoldLink {...fold} />
    </Section>
  )
})

/** What the offer comes to. */
export const QuotationSummary = observer(function QuotationSummary({ enquiry }: Enquired) {
  const { currency, grandTotalAmount, taxType, taxTypeValue = 0, otherFeeAmount = 0, otherFeeType } = enquiry
  if (!grandTotalAmount) return null
  const rate = taxType !== 'Amount' && taxTypeValue ? ` (${taxTypeValue}%)` : ''
  return (
    <Section title={translate('SS_rfq_detail_quotation_summary')} padded>
      <PriceRows
        currency={currency}
        lines={[
          { title: translate('SS_rfq_detail_sub_total'), amount: enquiry.subTotalAmount },
          {
            title: translate('SS_cartdetails_totalfee_deliveryf'),
            amount: enquiry.deliveryFeeTotalAmount,
          },
          { title: `${translate('SS_tax')}${rate}`, amount: enquiry.taxAmount },
          otherFeeAmount > 0 && {
            title: `${translate('SS_Other_Fee')}${otherFeeType ? ` (${otherFeeType})` : ''}`,
            amount: otherFeeAmount,
          },
          { title: translate('SS_discount'), amount: enquiry.totalDiscountAmount, look: 'off' },
          enquiry.onlineDiscountRate &&
            enquiry.onlineDiscountTotal && {
              title: `${enquiry.onlineDiscountRate}% ${translate('SS_order_Discount_For_Transacting_Online')}`,
              amount: enquiry.onlineDiscountTotal,
              look: 'off',
            },
          {
            title: translate('SS_rfq_detail_total_amount'),
            amount: grandTotalAmount,
            look: 'total',
          },
        ]}
      />
    </Section>
  )
})

interface WrittenProps {
  title: string
  text?: string
  documents?: readonly RequestDocument[]
}

/** What one side has written to the other, and sent along. */
export const Written = observer(function Written({ title, text, documents = [] }: WrittenProps) {
  if (!text && !documents.length) return null
  return (
    <Section title={title}>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      <DocumentListView store={{ documents }} preview style={styles.file} />
    </Section>
  )
})

/** What the buyer has asked for besides the products. */
export const SentRequest = observer(function SentRequest({ enquiry }: Enquired) {
  return (
    <>
      <DeliveryDetails delivery={enquiry} />
      <Written
        title={translate('SS_other_requirements')}
        text={enquiry.remarks}
        documents={enquiry.documents}
      />
    </>
  )
})

const styles = StyleSheet.create({
  file: { paddingHorizontal: AppDimens.margin },
  text: { ...textNormalBlack, paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
})
