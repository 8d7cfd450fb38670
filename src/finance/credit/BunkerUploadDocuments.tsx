import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { BunkerPaymentApplyCreditStore } from './BunkerPaymentApplyCreditStore'
import { CreditTermsLine } from './CreditTermsLine'

/** For a company without a credit line. */
export default observer(function BunkerUploadDocuments({ navigation }: ScreenProps) {
  const store = useWritten(() => new BunkerPaymentApplyCreditStore())
  const apply = async () => {
    if (await store.apply()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('CD_mybusiness_credit_application')}
      navigation={navigation}
      foot={
        <>
          <CreditTermsLine formStore={store} />
          <ActionBar
            actions={[
              {
                title: translate('BU_button_apply'),
                disabled: !store.termsHasChecked,
                onPress: apply,
              },
            ]}
          />
        </>
      }
    >
      <Section padded>
        <Text style={textNormalGrey}>
          {translate('CD_for_speed_approval_and_potential_enhanced_credit_limit')}
        </Text>
      </Section>
      {store.documentStores.map((files) => (
        <Section key={files.titleName}>
          <DocumentUploadSection
            documentObservable={files}
            headerTitleText={translate(files.titleName)}
            required
            uploadBtnText={translate('lang_Attachment')}
          />
        </Section>
      ))}
    </RecordPage>
  )
})
