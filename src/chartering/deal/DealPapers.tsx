import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { paymentStatus } from '../common/units'
import type { CharterOffer, DealDocument } from '../records'

interface StepPapersProps {
  title: string
  /** Who has sent them; the time follows. */
  says: string
  time?: number
  files?: readonly DealDocument[]
  children?: ReactNode
}

/** What one side has sent with a step of the deal. */
const StepPapers = observer(function StepPapers({ title, says, time, files, children }: StepPapersProps) {
  return (
    <Section title={translate(title)} padded>
      {time ? (
        <Text style={textSmallGrey}>{`${translate(says)} ${format(time, DISPLAY_TIME_V1)}`}</Text>
      ) : null}
      {children}
      <DocumentListView store={{ documents: files }} preview />
    </Section>
  )
})

/** All that was sent since the terms were accepted. */
export const DealPapers = observer(function DealPapers({ offer }: { offer: CharterOffer }) {
  const { recapDocs = [], q88Docs = [], otherDocs = [], liftSubDocs = [] } = offer
  const { finalAmountInfo: final, deliveryInfos = [] } = offer
  const recapFiles = [...recapDocs, ...q88Docs, ...otherDocs]
  const remarks = (text?: string) => text && { leftText: translate('lang_remarks'), rightText: text }
  return (
    <>
      {(offer.recapTime || recapFiles.length > 0) && (
        <StepPapers
          title="CH_recapDocumentation"
          says="CH_updatedByShipowner"
          time={offer.recapTime}
          files={recapFiles}
        />
      )}
      {(offer.liftSubTime || liftSubDocs.length > 0) && (
        <StepPapers
          title="CH_liftSubInformation"
          says="CH_modal_update_on"
          time={offer.liftSubTime}
          files={liftSubDocs}
        >
          <InfoRows rows={[remarks(offer.liftSubRemarks)]} />
        </StepPapers>
      )}
      {deliveryInfos.length > 0 && (
        <Section title={translate('CH_co_deliveryInformation')} padded>
          {deliveryInfos.map(({ createdDttm, remarks: told, documentList }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells them apart
            <View key={index} style={styles.news}>
              <Text style={textSmallGrey}>{format(createdDttm, DISPLAY_TIME_V1)}</Text>
              <Text style={textNormalBlack}>{told || EMPTY_PLACEHOLDER}</Text>
              <DocumentListView store={{ documents: documentList }} preview />
            </View>
          ))}
        </Section>
      )}
      {final && (
        <StepPapers
          title="CH_finalAmountInformation"
          says="CH_updatedByShipowner"
          time={final.operateTime}
          files={final.attachmentList}
        >
          <InfoRows
            rows={[
              { leftText: translate('CH_finalAmount'), rightText: money(final.amount) },
              { leftText: translate('CH_paymentStatus'), rightText: paymentStatus(final.paymentStatus) },
              { leftText: translate('CH_actualDeliveredDate'), rightText: format(final.deliveryDate) },
              remarks(final.remarks),
            ]}
          />
        </StepPapers>
      )}
    </>
  )
})

const styles = StyleSheet.create({ news: { marginBottom: AppDimens.space_small } })
