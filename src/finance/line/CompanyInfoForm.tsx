import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { NoCompanyInfo, signedIn } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow } from '@/components/select/PhoneRow'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { LedraStore } from './LedraStore'

async function joinCompany() {
  if ((await signedIn()) && NoCompanyInfo()) NavigationService.navigate('linkCompany')
}

/** Who asks for credit: the user's own company, which cannot be changed here. */
export const CompanyInfoForm = observer(function CompanyInfoForm() {
  const { contact } = LedraStore.form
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
        placeholder={translate('account_join_company')}
        onPress={contact.companyName ? undefined : () => void joinCompany()}
      />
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
        disabled={Boolean(currentUser.userInformation.userEmail)}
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
