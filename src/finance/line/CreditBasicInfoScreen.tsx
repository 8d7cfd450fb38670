import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { getBooleanData, RadioGroup } from '@/components/named/RadioGroup'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { HorizentalSteps } from '@/kit/record/Steps'
import { CompanyInfoForm } from './CompanyInfoForm'
import { LedraStore } from './LedraStore'
import { ENQUIRY_STEPS } from './steps'

interface QuestionProps {
  text: string
  answer: string
  onAnswer: (answer: string) => void
}

const Question = observer(function Question({ text, answer, onAnswer }: QuestionProps) {
  return (
    <FieldRow label={text} required frame="line">
      <RadioGroup data={getBooleanData()} value={answer} onCheck={onAnswer} style={{ flex: 1 }} />
    </FieldRow>
  )
})

/** The first step to a limit that rests on the company's figures. */
export default observer(function CreditBasicInfoScreen({ navigation }: ScreenProps) {
  const { form } = LedraStore
  const goOn = () => {
    if (form.checkContact()) navigation.navigate('CreditAdditionalInfoScreen')
  }
  return (
    <RecordPage
      title={translate('CD_title_ledra')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            {
              title: translate('lang_Next'),
              disabled: !form.isCompanyInfoValid,
              whyNot: form.checkContact,
              onPress: goOn,
            },
          ]}
        />
      }
    >
      <Section padded>
        <HorizentalSteps titles={ENQUIRY_STEPS} />
      </Section>
      <Section title={translate('CD_instant_credit_limit_enquiry')}>
        <CompanyInfoForm isCompanyNameDisabled isContactEmailDisabled />
      </Section>
      <Section>
        <Question
          text={translate('CD_is_your_company_publicly_listed')}
          answer={form.isCompanyPubliclyListed}
          onAnswer={form.onCompanyPubliclyListedChange}
        />
        <Question
          text={translate('CD_any_pending_litigation')}
          answer={form.hasPendingLitigation}
          onAnswer={form.onHasPendingLitigationChange}
        />
        <FieldRow
          label={translate('CD_company_website')}
          placeholder={translate('CD_company_website')}
          input={{
            value: form.companyWebsite,
            onChangeText: form.onCompanyWebsiteChange,
            clear: true,
            keyboardType: 'url',
            autoCapitalize: 'none',
          }}
        />
      </Section>
    </RecordPage>
  )
})
