import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow } from '@/components/select/PhoneRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { ContactEdit } from './ContactEdit'

export interface ContactParams {
  /** Its place among the company's contacts. */
  index: number
}

interface TextRowProps {
  edit: ContactEdit
  field: 'name' | 'department' | 'designation' | 'email'
  label: string
  required?: boolean
}

const TextRow = observer(function TextRow({ edit, field, label, required }: TextRowProps) {
  const isEmail = field === 'email'
  return (
    <Spot at={field}>
      <FieldRow
        required={required}
        frame="line"
        label={translate(label)}
        input={{
          ...{ value: edit.contact[field] ?? '', onChangeText: (text) => edit.change({ [field]: text }) },
          ...{ maxLength: 100, ...(isEmail && { keyboardType: 'email-address', autoCapitalize: 'none' }) },
        }}
      />
    </Spot>
  )
})

export default observer(function EditSingleContactScreen({ navigation, route }: ScreenProps<ContactParams>) {
  const edit = useWritten(() => new ContactEdit(Number(route.params.index)))
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if ((await edit.save()) && navigation.isFocused()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('Supplier_EditSingleContactScreen_commonheader_title')}
      navigation={navigation}
      store={edit.page}
      check={edit.check}
      foot={<BottomButton title={translate('lang_Update')} onPress={save} />}
    >
      <Section>
        <TextRow
          edit={edit}
          field="name"
          label="Supplier_EditSingleContactScreen_ContactPerson_label"
          required
        />
        <TextRow edit={edit} field="department" label="Supplier_EditSingleContactScreen_Department_label" />
        <TextRow edit={edit} field="designation" label="Supplier_EditSingleContactScreen_JobTile_label" />
        <Spot at="mobile">
          <PhoneRow
            required
            label={translate('Supplier_EditSingleContactScreen_ContactNumber_label')}
            country={edit.phoneCountry}
            number={edit.contact.mobile ?? ''}
            onCountry={edit.setPhoneCountry}
            onNumber={(mobile) => edit.change({ mobile })}
          />
        </Spot>
        <TextRow edit={edit} field="email" label="Supplier_EditSingleContactScreen_Email_label" required />
      </Section>
    </RecordPage>
  )
})
