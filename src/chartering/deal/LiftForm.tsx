import { observer } from 'mobx-react-lite'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { Lift } from './Papers'

/** What a charterer may add when the subjects are lifted. */
export const LiftForm = observer(function LiftForm({ lift }: { lift: Lift }) {
  return (
    <Section>
      <RemarksBox title={translate('lang_remarks')} value={lift.remarks} onChangeText={lift.setRemarks} />
      <Spot at="files">
        <DocumentUploadSection
          isBelow
          documentObservable={lift.files}
          uploadBtnText={translate('CH_upload_recap_upload_other_documents')}
        />
      </Spot>
    </Section>
  )
})
