import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { PhoneRow } from '@/components/select/PhoneRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { ContactEdit } from './ContactEdit'
import { TextRow } from './TextRow'

export interface ContactParams {
  /** Its place among the company's contacts. */
  index: number
}

export default observer(function EditSingleContactScreen({ navigation, route }: ScreenProps<ContactParams>) {
  const edit = useWritten(() => new ContactEdit(Number(route.params.index)))
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if (await edit.save()) navigation.goBack()
  }
  const texts = { record: edit.contact, change: edit.change }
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
          {...texts}
          field="name"
          label="Supplier_EditSingleContactScreen_ContactPerson_label"
          required
        />
        <TextRow {...texts} field="department" label="Supplier_EditSingleContactScreen_Department_label" />
        <TextRow {...texts} field="designation" label="Supplier_EditSingleContactScreen_JobTile_label" />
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
        <TextRow {...texts} field="email" label="Supplier_EditSingleContactScreen_Email_label" required />
      </Section>
    </RecordPage>
  )
})
