import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow } from '@/components/select/PhoneRow'
import { translate } from '@/i18n/translate'
import { Section } from '../page/Section'
import type { Contact } from './Contact'
import { Spot } from './Spot'

const texts = {
  companyName: { label: 'lang_CompanyName', change: 'onCompanyNameChange' },
  contactName: { label: 'lang_contact_person', change: 'onContactNameChange' },
  contactEmail: { label: 'lang_Email_box', change: 'onContactEmailChange' },
} as const

export type ContactField = keyof typeof texts | 'contactNo'

export interface ContactBlockProps {
  contact: Contact
  /** Which, in their order. Each is a `Spot` of its name. */
  rows: readonly ContactField[]
  /** Without it one of them is enough, and the title has the mark. */
  required?: readonly ContactField[]
  title?: string
}

export const ContactBlock = observer(function ContactBlock({
  contact,
  rows,
  required,
  title = translate('SP_account_contact_info'),
}: ContactBlockProps) {
  const draw = (row: ContactField) => {
    const isRequired = required?.includes(row)
    if (row === 'contactNo')
      return (
        <PhoneRow
          required={isRequired}
          country={contact.country}
          number={contact.contactNo}
          onCountry={contact.onCountrySelect}
          onNumber={contact.onContactNoChange}
        />
      )
    const { label, change } = texts[row]
    return (
      <FieldRow
        layout="above"
        frame="line"
        label={translate(label)}
        placeholder={translate('HM_tool_valuator_form_enter')}
        required={isRequired}
        input={{
          value: contact[row],
          onChangeText: contact[change],
          ...(row === 'contactEmail' && { keyboardType: 'email-address' }),
        }}
      />
    )
  }
  return (
    <Section title={title} required={!required}>
      {rows.map((row) => (
        <Spot key={row} at={row}>
          {draw(row)}
        </Spot>
      ))}
    </Section>
  )
})
