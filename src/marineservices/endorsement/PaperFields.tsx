import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { MIME_TYPES } from '@/common/files/kinds'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { PanamaFormStore } from './PanamaFormStore'
import { APPLICATION_FORM } from './tables'

const downloadForm = () =>
  FileUtils.previewFile({
    documentUrl: `${SOURCE_URL}/api/common/r/oss?path=prod/mall/Panama_Form_Template.pdf`,
    type: MIME_TYPES.PDF,
  })

/** The blank form, and how it is filled in. */
const BlankForm = observer(() => (
  <View style={styles.blank}>
    <View style={styles.notes}>
      <Text style={styles.title}>{translate('MS_Do_note_that')}</Text>
      <Text style={styles.text}>{`1. ${translate('MS_Applicant_signature')}`}</Text>
      <Text style={styles.text}>{`2. ${translate('MS_Submitted_photo')}`}</Text>
    </View>
    <IconTextButton
      textFirst={false}
      icon={images.marineService.invoice_download()}
      text={translate('MS_Download_Here')}
      textStyle={styles.link}
      style={styles.download}
      onPress={() => void downloadForm()}
    />
  </View>
))

/** The papers that the chosen endorsements need. */
export const PaperFields = observer(function PaperFields({ form }: { form: PanamaFormStore }) {
  const { selectedDocuments, papers } = form
  if (!selectedDocuments.length) return null
  return (
    <Section required title={translate('MS_Required_Documents')}>
      <Text style={styles.hint}>{translate('MS_Accepts_JPG_and_PDF')}</Text>
      {selectedDocuments.map(({ id, sort, title, requirements }) => {
        const paper = papers.get(id)
        const isForm = sort === APPLICATION_FORM
        return (
          paper && (
            <Spot key={id} at={id}>
              <DocumentUploadSection
                required
                documentObservable={paper}
                headerTitleText={translate(title)}
                hint={isForm ? undefined : translate(requirements)}
                uploadBtnText={translate('MS_Browse')}
              />
              {isForm && <BlankForm />}
            </Spot>
          )
        )
      })}
    </Section>
  )
})

const styles = StyleSheet.create({
  hint: { ...textSmallGrey, paddingHorizontal: AppDimens.margin },
  blank: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_min },
  notes: {
    gap: AppDimens.space_4,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  text: textSmallGrey,
  download: { alignSelf: 'flex-start', minHeight: 44 },
  link: { color: AppColors.baseColor },
})
