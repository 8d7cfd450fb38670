/*
 * Shows how to reach a company and offers a form for writing to it. `ofCompany` supplies the
 * company id, and `SitePage` hands the company's details to the render function, which puts the
 * general facts first, then the contact people if `hasContacts` is true, then the form. The form's
 * fields read from and write to one `CompanyMessage`, and the same object gives the page its
 * `check` and the foot its send action, so what is typed and what is sent come from one place.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Divider } from '@/components/display/Divider'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { emailRow, InfoRows, phoneRow } from '@/kit/record/InfoRows'
import type { CompanyDetails, ContactPerson } from '../MiniSiteApi'
import { CompanyMessage } from './CompanyMessage'
import { ofCompany, SitePage } from './SitePage'

/** Where a company is, whom to ask there, and a message to it. */
export default ofCompany(function ContactUsScreen(visit) {
  // `ofCompany` keys the screen by company id, so another id mounts the screen anew and the id
  // held here is not left over from an earlier company.
  const store = useWritten(() => new CompanyMessage(visit.companyId))
  return (
    <SitePage
      {...visit}
      page="ContactUsScreen"
      check={store.check}
      foot={<ActionBar actions={[{ title: translate('lang_Send'), onPress: store.send }]} />}
    >
      {(company) => (
        <>
          <General company={company} />
          {company.hasContacts === true && <People people={company.contact} />}
          <Message store={store} />
        </>
      )}
    </SitePage>
  )
})

const General = observer(function General({ company }: { company: CompanyDetails }) {
  const { countryName, state, city, address, postCode, telephone, email } = company
  // Without a text this gives '' or undefined instead of a row, so a missing value leaves a gap in
  // `rows` and not a label with nothing beside it.
  const row = (label: string, rightText?: string) => rightText && { leftText: translate(label), rightText }
  // Address and post code share a row: 'Quay 5' and '1234' become 'Quay 5, 1234', one alone stands
  // without a comma, and neither gives '', which `row` then leaves out.
  const rows = [
    row('Supplier_ContractUsScreen_Region_label', countryName),
    row('Supplier_ContractUsScreen_Province_label', state),
    row('Supplier_ContractUsScreen_City_label', city),
    row('Supplier_ContractUsScreen_Address_label', [address, postCode].filter(Boolean).join(', ')),
    telephone && phoneRow(translate('lang_Telephone'), telephone),
    email && emailRow(translate('lang_Email'), email),
  ]
  // With no value at all `some(Boolean)` is false and nothing is drawn, so the title does not
  // stand above an empty section.
  return (
    rows.some(Boolean) && (
      <Section title={translate('Supplier_ContractUsScreen_GeneralContent_label')} padded>
        <InfoRows rows={rows} />
      </Section>
    )
  )
})

/**
 * The default covers a company that has `hasContacts` set but brings no list. A divider goes above
 * each person but the first, so three people get two dividers.
 */
const People = observer(function People({ people = [] }: { people?: readonly ContactPerson[] }) {
  // A designation or department alone does not count: an entry needs a name, a mobile number or an
  // email to be shown.
  const known = people.filter(({ name, mobile, email }) => name || mobile || email)
  if (known.length === 0) return null
  return (
    <Section title={translate('Supplier_ContractUsScreen_MoreContacts_label')} padded>
      {known.map(({ name, designation, department, mobile, phoneDialingCode, email }, index) => (
        <View key={`${name} ${email}`}>
          {index > 0 && <Divider marginTop={AppDimens.space_min} marginBottom={AppDimens.space_min} />}
          <Text style={styles.name}>{name}</Text>
          <Text style={textSmallGrey}>{[designation, department].filter(Boolean).join(' · ')}</Text>
          <InfoRows
            rows={[
              mobile && phoneRow(translate('lang_Telephone'), mobile, phoneDialingCode),
              email && emailRow(translate('lang_Email'), email),
            ]}
          />
        </View>
      ))}
    </Section>
  )
})

/**
 * Reads the texts of the store as an observer of its own, so a changed text redraws the form from
 * here, while the screen itself reads only `check` and `send`. Name and email stop at 100
 * characters; no limit is set here for the message.
 */
const Message = observer(function Message({ store }: { store: CompanyMessage }) {
  return (
    <Section title={translate('Supplier_ContractUsScreen_SendMessage_label')}>
      <Spot at="name">
        <FieldRow
          required
          frame="line"
          label={translate('Name')}
          value={store.name}
          input={{ value: store.name, onChangeText: store.setName, maxLength: 100 }}
        />
      </Spot>
      <Spot at="email">
        <FieldRow
          required
          frame="line"
          label={translate('lang_Email')}
          value={store.email}
          input={{
            value: store.email,
            onChangeText: store.setEmail,
            maxLength: 100,
            keyboardType: 'email-address',
            autoCapitalize: 'none',
          }}
        />
      </Spot>
      <Spot at="message">
        <RemarksBox
          isRequired
          title={translate('Message')}
          accessibilityLabel={translate('Message')}
          placeholder={translate('Message')}
          value={store.message}
          onChangeText={store.setMessage}
        />
      </Spot>
    </Section>
  )
})

const styles = StyleSheet.create({
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
