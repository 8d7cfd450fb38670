import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { CompanyInfoForm } from './CompanyInfoForm'
import { LedraStore } from './LedraStore'

/** Gets a company its indicative limit on the spot. */
export const CreditLimitEnquiryCard = observer(function CreditLimitEnquiryCard() {
  const { form, companyApplyCreditQueryId, creditLimit, disabledCompanyInput } = LedraStore
  const { getCreditLimit, openIndicativeCreditModal } = LedraStore
  return (
    <Section title={translate('CD_instant_credit_limit_enquiry')}>
      <CompanyInfoForm
        isCompanyNameDisabled={disabledCompanyInput}
        isContactEmailDisabled={disabledCompanyInput}
      />
      {disabledCompanyInput && <Text style={styles.note}>{translate('CD_email_address_not_editable')}</Text>}
      <ActionBar
        actions={[
          {
            title: translate('CD_enquiry'),
            disabled: !form.isCompanyInfoValid,
            whyNot: form.checkContact,
            onPress: getCreditLimit,
          },
        ]}
      />
      {companyApplyCreditQueryId && creditLimit ? (
        <TextButton
          buttonText={translate('CD_your_credit_limit')}
          color={AppColors.baseColor}
          style={styles.limit}
          onPress={openIndicativeCreditModal}
        />
      ) : null}
    </Section>
  )
})

const styles = StyleSheet.create({
  note: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.space_min },
  limit: { paddingBottom: AppDimens.space_small },
})
