/*
 * Edits the user's profile, whole or one part of it, depending on the type in the route. A
 * `ProfileEdit` holds the typed values: the fields show them and write back through its setters,
 * and the header's button saves them. The button is faded and has no handler while `UserStore` has
 * a request running.
 */
import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { AccountForm } from '../AccountForm'
import { EditType } from '../constants'
import { PhoneField } from '../phone/PhoneField'
import { UserStore } from '../UserStore'
import { ProfileEdit } from './ProfileEdit'

export interface EditingProfileParams {
  /**
   * Shown as it is, so the opener passes it translated; an empty or missing title gives the
   * general one.
   */
  editTitle?: string
  /** An `EditType`; without it everything can be changed. */
  editType?: string
}

export default observer(function EditingProfileScreen({
  navigation,
  route,
}: ScreenProps<EditingProfileParams | undefined>) {
  // The screen may be opened without params, which leaves both undefined.
  const { editTitle, editType } = route.params ?? {}
  const edit = useWritten(() => new ProfileEdit(editType))
  const save = async () => {
    // Only a truthy result closes the screen; otherwise it stays open with what was typed.
    if (await edit.save()) navigation.goBack()
  }
  // Without a type, the email (read-only), name and phone all show. The phone type leaves the
  // phone alone, and any other type leaves just the name. An empty string counts as no type.
  return (
    <AccountForm
      title={editTitle || translate('lang_editProfile')}
      navigation={navigation}
      rightText={translate('lang_Done')}
      rightTextStyle={UserStore.isRequest && { opacity: 0.4 }}
      onRightPress={UserStore.isRequest ? undefined : () => void save()}
    >
      {!editType && (
        <FieldRow label={translate('lang_Email')} value={edit.profile.userEmail} disabled frame="box" />
      )}
      {editType !== EditType.EDIT_TYPE_PHONE && (
        <FieldRow
          label={translate('lang_profileName')}
          required
          frame="box"
          input={{
            value: edit.profile.userName,
            onChangeText: edit.setName,
            autoComplete: 'name',
            textContentType: 'name',
            clear: true,
          }}
        />
      )}
      {(!editType || editType === EditType.EDIT_TYPE_PHONE) && (
        <PhoneField
          label={translate('lang_Phone')}
          required
          country={edit.country}
          number={edit.profile.phoneNumber}
          onCountry={edit.setCountry}
          onNumber={edit.setPhoneNumber}
        />
      )}
    </AccountForm>
  )
})
