import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { QuotationProductTable } from '../deal/QuotationProductTable'
import type { OfferRecord, StoredFile } from '../records'

interface PaperProps {
  /** Keys. */
  title: string
  dateLabel: string
  date?: string
  file?: StoredFile
}

const Paper = observer(function Paper({ title, dateLabel, date, file }: PaperProps) {
  if (!file) return null
  return (
    <Section title={translate(title)} padded>
      <InfoRows rows={[date && { leftText: translate(dateLabel), rightText: format(date) }]} />
      <DocumentListView store={{ documents: [file] }} preview />
    </Section>
  )
})

/** What was delivered, with its papers, as both sides read it. */
export const DeliveryRecord = observer(function DeliveryRecord({
  offer: { details, paidAmount, adminCharge, status },
  title,
}: {
  offer: OfferRecord
  title: string
}) {
  const { deliveryDocument, invoiceDocument, bdnDate, invoiceDate } = details
  return (
    <>
      <QuotationProductTable
        title={title}
        data={details.productList}
        extraCost={details.extraCost}
        totalQuotationAmount={details.totalQuotationAmount}
        estSubTotal={'VZ'.includes(status) ? 'BU_finalAmount' : 'BU_est_Grand_total'}
        paidAmount={'VZ'.includes(status) ? paidAmount : undefined}
        adminCharge={adminCharge}
      />
      <Paper
        title="BU_delivery_record_bdn_file"
        dateLabel="BU_delivery_record_bdn_date"
        date={bdnDate}
        file={deliveryDocument}
      />
      <Paper
        title="BU_delivery_record_invoice_file"
        dateLabel="BU_delivery_record_invoice_date"
        date={invoiceDate}
        file={deliveryDocument && invoiceDocument}
      />
    </>
  )
})
