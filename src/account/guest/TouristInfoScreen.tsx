import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { EmailField } from '../email/EmailField'
import { PhoneField } from '../phone/PhoneField'
import { SubmitButton } from '../SubmitButton'
import { isPartOfRequest, TouristInfoStore } from './TouristInfoStore'

/** Lets a guest leave contact details in place of a sign-in. */
export default observer(function TouristInfoScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new TouristInfoStore())
  const isPart = isPartOfRequest()
  return (
    <AccountForm title={translate('mobile_contact_details')} navigation={navigation}>
      <Heading text={translate(isPart ? 'mobile_tourist_hint' : 'mobile_tourist_not_sent')} />
      <FieldRow
        label={translate('cash_account_field1_contactnam')}
        required
        frame="box"
        input={{
          value: store.contactName,
          onChangeText: store.onContactNameChange,
          autoComplete: 'name',
          textContentType: 'name',
          clear: true,
        }}
      />
      <PhoneField
        label={translate('mobile_label_telephone_no')}
        required
        country={store.country}
        number={store.contactNo}
        onCountry={store.onCountrySelect}
        onNumber={store.onContactNoChange}
      />
      <EmailField required value={store.contactEmail} onChangeText={store.onContactEmailChange} />
      <SubmitButton
        title={translate(isPart ? 'SS_submit_RFQ' : 'lang_Send')}
        disabled={!store.isValid}
        whyNot={store.check.passes}
        onPress={() => void store.onSubmit({ navi: navigation })}
      />
    </AccountForm>
  )
})
