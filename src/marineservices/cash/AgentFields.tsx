import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow } from '@/components/select/PhoneRow'
import { translate } from '@/i18n/translate'
import type { Contact } from '@/kit/form/Contact'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'

/** Who acts for the vessel in the port. Nobody has to. */
export const AgentFields = observer(function AgentFields({ agent }: { agent: Contact }) {
  return (
    <Spot at="agent">
      <Section title={translate('MS_Local_Agent_Details')}>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('MS_Agency_Name')}
          placeholder={translate('MS_Key_in_Agency_name')}
          input={{ value: agent.companyName, onChangeText: agent.onCompanyNameChange }}
        />
        <FieldRow
          layout="above"
          frame="line"
          label={translate('MS_Agency_Email')}
          placeholder={translate('MS_Key_in_Agency_email')}
          input={{
            value: agent.contactEmail,
            onChangeText: agent.onContactEmailChange,
            keyboardType: 'email-address',
            autoCapitalize: 'none',
          }}
        />
        <PhoneRow
          placeholder={translate('MS_Key_in_contact_num')}
          country={agent.country}
          number={agent.contactNo}
          onCountry={agent.onCountrySelect}
          onNumber={agent.onContactNoChange}
        />
        <FieldRow
          layout="above"
          frame="line"
          label={translate('lang_contact_person')}
          placeholder={translate('MS_Key_in_contact_person')}
          input={{ value: agent.contactName, onChangeText: agent.onContactNameChange }}
        />
      </Section>
    </Spot>
  )
})
