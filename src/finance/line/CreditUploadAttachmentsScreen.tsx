import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useSharedForm } from '@/core/user/SharedForm'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { Note } from '../Note'
import { IndicativeLimit } from './IndicativeCredit'
import { enquiry, LedraStore } from './LedraStore'

const OTHERS = [
  'CD_latest_audited_financial_statement',
  'CD_latest_management_account',
  'CD_most_recent_six_months_bank_statements',
  'CD_business_profile',
]

/** Papers for a quick approval, and perhaps a higher limit. */
export default observer(function CreditUploadAttachmentsScreen({ navigation }: ScreenProps) {
  const { checkEmail, addDocumentAndActiveCredit } = LedraStore
  const form = useSharedForm(enquiry)
  const { certificateDocumentObservable, otherDocumentObservable } = form
  return (
    <RecordPage
      title={translate('CD_title_ledra')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            {
              title: translate('lang_submit'),
              disabled: !form.isCreditDocumentsValid,
              whyNot: () => certificateDocumentObservable.checkFirstDocumentIsValid() && checkEmail(),
              onPress: addDocumentAndActiveCredit,
            },
          ]}
        />
      }
    >
      <IndicativeLimit />
      <Note text={translate('CD_for_speed_approval_and_potential_enhanced_credit_limit')} />
      <Section>
        <DocumentUploadSection
          documentObservable={certificateDocumentObservable}
          headerTitleText={translate('CD_certificate_of_incorporation')}
          required
          uploadBtnText={translate('lang_Attachment')}
        />
      </Section>
      <Section title={translate('CD_please_upload_other_documents_such_as')}>
        <View style={styles.others}>
          {OTHERS.map((text) => (
            <Text key={text} style={textNormalGrey}>{`• ${translate(text)}`}</Text>
          ))}
        </View>
        <DocumentUploadSection
          documentObservable={otherDocumentObservable}
          uploadBtnText={translate('lang_Attachment')}
        />
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  others: { gap: AppDimens.space_4, paddingHorizontal: AppDimens.margin },
})
