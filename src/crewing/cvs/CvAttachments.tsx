import { observer } from 'mobx-react-lite'
import { FileUtils } from '@/common/files/FileUtils'
import { getAttachmentIcon } from '@/common/files/kinds'
import { FieldRow } from '@/components/inputs/FieldRow'
import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { CrewCV, CvDocument } from './records'

/** A server that does not say it lets everybody open them. */
const mayOpen = ({ showDownloadBtn = true }: CrewCV) => Boolean(showDownloadBtn)

/** The papers of a CV. Everybody sees which there are. */
export const CvAttachments = observer(function CvAttachments({ cv }: { cv: CrewCV }) {
  const { cvDocuments = [] } = cv
  const open = ({ documentUrl, documentType }: CvDocument) => {
    // Other applications of the phone read the usual folder.
    const place = { dirType: FileUtils.DirType.CACHE, noToast: true }
    if (mayOpen(cv)) void FileUtils.previewFile({ documentUrl, type: documentType, ...place })
    else Toast.info(translate('CW_cv_attachment_only_available_for_shipowner_and_manning_agency'))
  }
  if (cvDocuments.length === 0) return null
  return (
    <Section>
      {cvDocuments.map((document, index) => (
        <FieldRow
          // biome-ignore lint/suspicious/noArrayIndexKey: one file may stand there twice
          key={index}
          frame={index < cvDocuments.length - 1 ? 'line' : 'none'}
          icon={images.icon[getAttachmentIcon(document.documentType)]}
          value={document.documentName}
          onPress={() => open(document)}
        />
      ))}
    </Section>
  )
})
