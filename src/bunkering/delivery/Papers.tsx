import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { AppDimens } from '@/components/look/AppDimens'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { DashedUploadBox } from '@/kit/files/DocumentPickButton'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { BunkerDeliveryStore } from './BunkerDeliveryStore'

interface PaperFieldsProps {
  /** The name of its row, and after "Date" of that of its date. */
  at: 'bdn' | 'invoice'
  /** Keys. */
  title: string
  upload: string
  dateLabel: string
  store: DocumentsStore
  date?: Date
  onDate?(date: Date): void
  min: Date
}

const PaperFields = observer(function PaperFields({ at, store, onDate, ...paper }: PaperFieldsProps) {
  return (
    <Section title={translate(paper.title)} required>
      {onDate && (
        <Spot at={`${at}Date`}>
          <DateRow
            required
            label={translate(paper.dateLabel)}
            date={paper.date}
            onDate={onDate}
            min={paper.min}
          />
        </Spot>
      )}
      <Spot at={at}>
        <View style={styles.file}>
          {store.hasDocuments ? (
            <DocumentListView store={store} isReload preview />
          ) : (
            <DashedUploadBox
              store={store}
              title={translate(paper.upload)}
              buttonHint={translate('excel_only_limit')}
            />
          )}
        </View>
      </Spot>
    </Section>
  )
})

/** The delivery note and the invoice, each with its date. */
export const Papers = observer(function Papers({ store }: { store: BunkerDeliveryStore }) {
  const today = new Date(serverTime())
  return (
    <>
      <PaperFields
        at="bdn"
        title="BU_delivery_record_bdn_file"
        upload="BU_Upload_Bunker_Delivery_Note"
        dateLabel="BU_delivery_record_bdn_date"
        store={store.bdn}
        date={store.bdnDate}
        onDate={store.isShowBDN ? store.setBdnDate : undefined}
        min={dayjs(today).subtract(1, 'month').toDate()}
      />
      <PaperFields
        at="invoice"
        title="BU_delivery_record_invoice_file"
        upload="BU_Upload_Invoice"
        dateLabel="BU_delivery_record_invoice_date"
        store={store.invoice}
        date={store.invoiceDate}
        onDate={store.setInvoiceDate}
        min={today}
      />
    </>
  )
})

const styles = StyleSheet.create({
  file: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
})
