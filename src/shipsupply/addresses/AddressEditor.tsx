import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openDialog } from '@/components/overlay/Dialog'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { noteSent, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { formInFront } from '@/kit/sending/sent'
import { AddressForm } from './AddressForm'
import type { AddressListParams } from './AddressListScreen'
import { addressStore } from './addressStore'

export interface AddressParams {
  /** The address to change; without it a new one is written. */
  addressId?: string
  /** Of the list below, in which a new one can be chosen. */
  onAddressSelect?: AddressListParams['onAddressSelect']
}

/** A delivery address of the user. */
export default observer(function AddressEditor({
  navigation,
  route,
}: ScreenProps<AddressParams | undefined>) {
  const { addressId } = route.params ?? {}
  const form = useWritten(() => new AddressForm(addressId))
  useRefresh(form.load, onOpen)

  const leave = () => navigation.goBack()
  const save = async () => {
    if (await form.save()) leave()
  }
  const remove = async (id: string) => {
    const page = formInFront()
    if (!(await addressStore.remove(id))) return
    noteSent(page.key)
    leave()
  }
  const askToRemove = (id: string) =>
    openDialog({
      title: translate('SS_address_delete'),
      message: form.address,
      buttons: [
        { text: translate('lang_Cancel'), kind: 'cancel' },
        { text: translate('lang_delete'), kind: 'destructive', onPress: () => void remove(id) },
      ],
    })
  return (
    <RecordPage
      title={translate(addressId ? 'SS_editAddress' : 'SS_addAddress')}
      navigation={navigation}
      store={addressId ? form.kept : undefined}
      check={form.check}
      rightText={addressId && translate('lang_delete')}
      onRightPress={() => addressId && askToRemove(addressId)}
      foot={<ActionBar actions={[{ title: translate('lang_Save'), onPress: save }]} />}
    >
      <Section>
        <Spot at="address">
          <FieldRow
            layout="above"
            frame="line"
            required
            label={translate('SS_Delivery_Address')}
            placeholder={translate('HM_tool_valuator_form_enter')}
            input={{ value: form.address, onChangeText: form.setAddress, multiline: true }}
          />
        </Spot>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('lang_PostalCode')}
          placeholder={translate('HM_tool_valuator_form_enter')}
          input={{ value: form.postalCode, onChangeText: form.setPostalCode }}
        />
      </Section>
      <ContactBlock
        contact={form.contact}
        rows={['contactName', 'companyName', 'contactNo', 'contactEmail']}
        required={['contactName']}
      />
      <Section padded>
        <CheckBox
          label={translate('SS_address_use_first')}
          checked={form.isDefault}
          onPress={form.toggleDefault}
        />
      </Section>
    </RecordPage>
  )
})
