import { observer } from 'mobx-react-lite'
import { RemarksBox, type RemarksBoxProps } from '@/components/inputs/RemarksBox'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { RequestBase } from './RequestBase'

interface RequestFieldsProps {
  request: RequestBase
}

export const RequestFiles = observer(function RequestFiles({ request }: RequestFieldsProps) {
  return (
    <Section>
      <Spot at="documents">
        <DocumentUploadSection
          headerTitleText={translate('lang_Attachment')}
          uploadBtnText={translate('ME_mybusiness_upload_files')}
          hint={translate('MS_file_limit')}
          documentObservable={request.files}
        />
      </Spot>
    </Section>
  )
})

/** The user's own words; `box` says what they are about, where that is not the rest of the form. */
export const RequestRemarks = observer(function RequestRemarks({
  request,
  ...box
}: RequestFieldsProps & Pick<RemarksBoxProps, 'title' | 'placeholder' | 'isRequired'>) {
  return (
    <Section>
      <RemarksBox
        title={translate('lang_remarks')}
        placeholder={translate('BU_please_enter_remarks_here')}
        value={request.remarks}
        onChangeText={request.setRemarks}
        {...box}
      />
    </Section>
  )
})
