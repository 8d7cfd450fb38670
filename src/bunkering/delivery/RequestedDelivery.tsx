import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { getFileSuffix } from '@/common/files/kinds'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { DeliveryDetails } from '@/core/api/rfq'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { Spot } from '@/kit/form/Spot'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { InfoRows } from '@/kit/record/InfoRows'
import { asRead } from '@/kit/sending/asRead'
import {
  DeliveryNote,
  type DeliveryProps,
  leaveAfter,
  type OrderDelivery,
  type OrderIds,
  type ReportFormProps,
  ReportSection,
  sendReport,
} from '@/rfq/trade'
import { BunkerNote } from './BunkerNote'

const BunkerNoteForm = observer(function BunkerNoteForm(props: ReportFormProps<BunkerNote>) {
  const { report } = props
  return (
    <ReportSection {...props} title="lang_Timeline_Upload_Title">
      <Spot at="quantity">
        <FieldRow
          label={translate('Quantity_T')}
          required
          frame="line"
          placeholder="0.000"
          input={{ decimals: 3, value: report.quantity, onChangeText: report.setQuantity }}
        />
      </Spot>
      <Spot at="document">
        <DocumentUploadSection
          documentObservable={report.documents}
          headerTitleText={translate('lang_Timeline_BDM_Upload')}
          required
          hint={translate('createrfq_attachments_supported')}
          uploadBtnText={translate('ME_mybusiness_upload_files')}
        />
      </Spot>
    </ReportSection>
  )
})

/** What was delivered to a vessel, to read. */
const DeliveredBunkers = observer(function DeliveredBunkers({
  details: { quantity, document = [] },
  navigation,
}: Pick<DeliveryDetails, 'details'> & { navigation: ScreenNavigation }) {
  const files = document.map(({ fileName = '', fileType = '', filePath = '' }) => ({
    name: fileName,
    // Its type is sent as "jpg", whatever it is.
    type: getFileSuffix(fileName) || fileType,
    path: filePath,
  }))
  return (
    <CollapsibleSection title={translate('lang_Timeline_View_Title')}>
      <Text style={styles.subtitle}>{translate('lang_Timeline_View_SubTitle')}</Text>
      <InfoRows rows={[{ leftText: translate('Quantity_T'), rightText: quantity }]} />
      <Text style={styles.label}>{translate('BU_BDM_Document')}</Text>
      <AttachmentLabelList files={files} images={files} navigation={navigation} />
    </CollapsibleSection>
  )
})

const styles = StyleSheet.create({
  subtitle: { ...textNormalBlack, marginBottom: AppDimens.space_6, fontWeight: AppDimens.weight_600 },
  label: { ...textNormalGrey, marginVertical: AppDimens.space_6 },
})

const deliveredIn = ({ quantity, document }: DeliveryDetails['details']) => [quantity, whichFiles(document)]

/** The bunkers of a general request: their seller reports them once they are on board. */
export function bunkerDelivery({ quotationId }: OrderIds): OrderDelivery {
  const report = new BunkerNote()
  const state = new Loaded(async () => {
    const { data, ...answer } = await REVIZERodirad.getDeliveryDetailsByQuotationId(quotationId)
    return { ...answer, data: data?.data }
  })
  // A colleague may have reported them.
  const answers = asRead(state, ({ action }) => action, {
    sent: () => deliveredIn(report.record),
    tells: ({ details }) => details && deliveredIn(details),
  })
  const send = sendReport(REVIZERodirad.postDeliveryDetailsByQuotationIdAndFileInfo, answers)
  return {
    state,
    draw({ navigation }: DeliveryProps) {
      const { action, details } = state.data ?? {}
      if (action === 'view' && details)
        return (
          <DeliveryNote>
            <DeliveredBunkers details={details} navigation={navigation} />
          </DeliveryNote>
        )
      if (action !== 'upload') return null
      return (
        <DeliveryNote>
          <BunkerNoteForm
            report={report}
            onSubmitClick={(record) => leaveAfter(send({ ...record, quotationId }), navigation)}
          />
        </DeliveryNote>
      )
    },
  }
}
