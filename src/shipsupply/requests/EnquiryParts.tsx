/*
 * Holds the sections that make up the page of a request: the products, the prices of an offer, the
 * remarks of each side and the buyer's pictures. They take the enquiry and pick their own fields
 * from it, and several render nothing when there is nothing to show, so a page can place them
 * without checking first. `QuotationSummary` wraps `OfferPrices`, while `OfferRemarks` and
 * `SentRequest` both go through `Written`.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { SmallPictures } from '@/kit/files/SmallPictures'
import { Section } from '@/kit/page/Section'
import { PriceRows } from '@/kit/prices/PriceRows'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import { DeliveryDetails } from '../common/DeliveryDetails'
import { FoldedText } from '../common/FoldedText'
import { SupplyLines } from '../common/SupplyLines'
import type { RequestDocument, SupplyEnquiry } from './records'

interface Enquired {
  enquiry: SupplyEnquiry
}

/** What is wanted and, once it is quoted, at which prices. */
export const EnquiredProducts = observer(function EnquiredProducts({
  enquiry,
  showAll,
}: Enquired & {
  /** Leads to a page of their own, in place of unfolding them. */
  showAll?(): void
}) {
  const { productList = [], currency } = enquiry
  // Called before the early return below because hooks have to run in the same order on each
  // render. `toggle` is taken out of the rest so that `showAll` can replace it on the link.
  const { shown, toggle, ...fold } = useFold(productList, 3)
  if (!productList.length) return null
  // The title counts the whole list, while the lines are just those that the fold lets through.
  return (
    <Section title={`${translate('SS_product_details')} (${productList.length})`} padded>
      <SupplyLines lines={shown} currency={currency} />
      <FoldLink {...fold} toggle={showAll ?? toggle} />
    </Section>
  )
})

/** `isMatch`: what its supplier gives off the prices of the shop is part of it. */
export const OfferPrices = observer(function OfferPrices({
  enquiry,
  isMatch,
}: Enquired & { isMatch?: boolean }) {
  const { currency, grandTotalAmount, taxType, taxTypeValue = 0, otherFeeAmount = 0, otherFeeType } = enquiry
  // The rate is added to the tax title unless the tax is a fixed amount or the value is 0. A value
  // of 7 under another `taxType` gives " (7%)"; with 'Amount' the 7 is no percentage and stays
  // out.
  const rate = taxType !== 'Amount' && taxTypeValue ? ` (${taxTypeValue}%)` : ''
  // Lines that don't apply become falsy entries. The other fee is parsed before it is compared, so
  // a fee of 0 leaves no line, and the online discount needs both its rate and its total. The
  // average discount of a match is shown even when absent, as 0%.
  return (
    <PriceRows
      currency={currency}
      lines={[
        { title: translate('SS_rfq_detail_sub_total'), amount: enquiry.subTotalAmount },
        isMatch && { title: translate('SS_Average_Discount'), text: `${enquiry.averageDiscount ?? 0}%` },
        {
          title: translate('SS_cartdetails_totalfee_deliveryf'),
          amount: enquiry.deliveryFeeTotalAmount,
        },
        { title: `${translate('SS_tax')}${rate}`, amount: enquiry.taxAmount },
        MyParseFloat(otherFeeAmount) > 0 && {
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
  )
})

/** What the offer comes to. */
export const QuotationSummary = observer(function QuotationSummary({ enquiry }: Enquired) {
  // Stands for "not quoted yet": a missing total and a total of 0 both hide the section.
  if (!enquiry.grandTotalAmount) return null
  return (
    <Section title={translate('SS_rfq_detail_quotation_summary')} padded>
      <OfferPrices enquiry={enquiry} />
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
  // Lets callers pass what they have without checking; with neither text nor documents even the
  // title is left out.
  if (!text && !documents.length) return null
  // The section is not `padded`, so text and files bring their own side margins from the styles
  // below. `DocumentListView` reads from a store, hence the small object around the documents.
  return (
    <Section title={title}>
      {text ? (
        <View style={styles.text}>
          <FoldedText>{text}</FoldedText>
        </View>
      ) : null}
      <DocumentListView store={{ documents }} preview style={styles.file} />
    </Section>
  )
})

/** What the supplier has written to the offer. */
export const OfferRemarks = observer(function OfferRemarks({ enquiry }: Enquired) {
  const { sellerRemark, sellerDocuments } = enquiry
  // No check for an offer is needed, since `Written` disappears when the supplier has left neither
  // remark nor file.
  return (
    <Written
      title={translate('quotation_supplier_remarks')}
      text={sellerRemark}
      documents={sellerDocuments}
    />
  )
})

/** From so many on, suppliers find it hard to read them. */
const MANY = 20

const Photos = observer(function Photos({ documents }: { documents: readonly RequestDocument[] }) {
  // The limit itself counts as many: 19 pictures keep the grey count, 20 turn it red. It only
  // colours the number and holds nothing back.
  const isMany = documents.length >= MANY
  return (
    <Section
      title={translate('lang_picture')}
      end={
        <Text style={[textSmallGrey, isMany && styles.many]}>{countOf(documents.length, 'SS_images')}</Text>
      }
      padded
    >
      <SmallPictures pictures={documents.map(({ ossUrl }) => ossUrl)} />
    </Section>
  )
})

/** What the buyer has asked for besides the products. */
export const SentRequest = observer(function SentRequest({ enquiry }: Enquired) {
  const { remarks, documents = [], productSource } = enquiry
  // Comparing the length with 0 makes this a real boolean, so `hasPhotos &&` below can't put a
  // bare 0 on the page.
  const hasPhotos = productSource === 'PIC' && documents.length > 0
  // The documents go to one place only. For a request made by pictures they appear in `Photos`,
  // and `Written` gets an empty list so that they aren't shown twice; its remarks remain, and
  // without any the section drops out.
  return (
    <>
      <DeliveryDetails delivery={enquiry} />
      <Written
        title={translate('SS_other_requirements')}
        text={remarks}
        documents={hasPhotos ? [] : documents}
      />
      {hasPhotos && <Photos documents={documents} />}
    </>
  )
})

const styles = StyleSheet.create({
  file: { paddingHorizontal: AppDimens.margin },
  text: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
  many: { color: AppColors.red },
})
