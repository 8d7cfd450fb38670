import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { NoCompanyInfo, signedIn } from '@/account'
import { isEmail } from '@/common/texts'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { openSelection } from '@/components/select/openSelection'
import { PhoneRow } from '@/components/select/PhoneRow'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { useSharedForm } from '@/core/user/SharedForm'
import { translate } from '@/i18n/translate'
import { enquiry, LedraStore } from './LedraStore'

async function joinCompany() {
  if ((await signedIn()) && NoCompanyInfo()) NavigationService.navigate('linkCompany')
}

async function chooseCompany() {
  // Whoever signs in on the way may have one.
  if (!(await signedIn()) || LedraStore.disabledCompanyInput) return
  const { searchCompanyByName: find, onCompanyNameSelect } = LedraStore
  const company = await openSelection({ title: translate('CD_company'), textTag: 'display', find })
  if (company) onCompanyNameSelect(company)
}

interface CompanyInfoFormProps {
  isCompanyNameDisabled?: boolean
  isContactEmailDisabled?: boolean
}

/** Who asks for credit. */
export const CompanyInfoForm = observer(function CompanyInfoForm({
  isCompanyNameDisabled,
  isContactEmailDisabled,
}: CompanyInfoFormProps) {
  const { contact } = useSharedForm(enquiry)
  const { userEmail } = currentUser.userInformation
  // The user may sign in, or join a company, on the way.
  useEffect(
    () =>
      reaction(
        () => currentUser.userInformation,
        () => LedraStore.form.autofillCompanyInfo(),
        { fireImmediately: true },
      ),
    [],
  )
  return (
    <>
      <FieldRow
        label={translate('CD_company')}
        required
        frame="line"
        value={contact.companyName}
        placeholder={translate('CD_company')}
        onPress={isCompanyNameDisabled ? undefined : () => void chooseCompany()}
      />
      {!LedraStore.disabledCompanyInput && (
        <FieldRow
          frame="line"
          value={translate('account_join_company')}
          valueStyle={{ color: AppColors.baseColor }}
          onPress={() => void joinCompany()}
        />
      )}
      <FieldRow
        label={translate('CD_contact_person')}
        required
        frame="line"
        placeholder={translate('CD_contact_person')}
        input={{ value: contact.contactName, onChangeText: contact.onContactNameChange }}
      />
      <FieldRow
        label={translate('CD_email')}
        required
        frame="line"
        placeholder={translate('CD_email')}
        // Whoever has signed in by phone may have none yet, and a wrong one can be put right.
        disabled={isContactEmailDisabled && isEmail(userEmail) && contact.contactEmail === userEmail}
        input={{
          value: contact.contactEmail,
          onChangeText: contact.onContactEmailChange,
          keyboardType: 'email-address',
          autoCapitalize: 'none',
        }}
      />
      <PhoneRow
        required
        country={contact.country}
        number={contact.contactNo}
        onCountry={contact.onCountrySelect}
        onNumber={contact.onContactNoChange}
      />
    </>
  )
})
