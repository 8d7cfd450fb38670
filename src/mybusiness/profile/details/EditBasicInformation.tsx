import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow } from '@/components/select/PhoneRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { CountryRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { BasicInfoEdit } from './BasicInfoEdit'
import { CompanyLogoUploader } from './CompanyLogoUploader'

interface TextRowProps {
  edit: BasicInfoEdit
  field: 'name' | 'state' | 'city' | 'address' | 'postcode'
  label: string
  required?: boolean
}

const TextRow = observer(function TextRow({ edit, field, label, required }: TextRowProps) {
  return (
    <Spot at={field}>
      <FieldRow
        required={required}
        frame="line"
        label={translate(label)}
        input={{
          value: edit.info[field] ?? '',
          onChangeText: (text) => edit.change({ [field]: text }),
          maxLength: 200,
        }}
      />
    </Spot>
  )
})

export default observer(function EditBasicInformation({ navigation }: ScreenProps) {
  const edit = useWritten(() => new BasicInfoEdit())
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if ((await edit.save()) && navigation.isFocused()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('Supplier_BasicInformationScreen_commonheader_title')}
      navigation={navigation}
      store={edit.page}
      check={edit.check}
      foot={<BottomButton title={translate('lang_Update')} onPress={save} />}
    >
      <Section>
        <CompanyLogoUploader
          defaultLogoUrl={edit.info.logoUrl}
          onLogoChange={(logoUrl) => edit.change({ logoUrl })}
        />
        <TextRow edit={edit} field="name" label="lang_CompanyName" required />
        <Spot at="generalContactDialingCode">
          <PhoneRow
            required
            label={translate('lang_PhoneNo')}
            country={edit.phoneCountry}
            number={edit.info.generalContactPhoneNo ?? ''}
            onCountry={edit.setPhoneCountry}
            onNumber={(generalContactPhoneNo) => edit.change({ generalContactPhoneNo })}
          />
        </Spot>
      </Section>
      <Section>
        <Spot at="countryName">
          <CountryRow
            required
            label={translate('lang_Country')}
            code={edit.countryCode}
            onCountry={edit.setCountry}
          />
        </Spot>
        <TextRow edit={edit} field="state" label="lang_State" />
        <TextRow edit={edit} field="city" label="lang_upcase_City" />
        <TextRow edit={edit} field="address" label="lang_AddressLine" required />
        <TextRow edit={edit} field="postcode" label="lang_PostalCode" />
      </Section>
    </RecordPage>
  )
})
