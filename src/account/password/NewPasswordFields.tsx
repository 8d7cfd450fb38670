import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { translate } from '@/i18n/translate'
import type { NewPassword } from './NewPassword'
import { PasswordField } from './PasswordField'

interface Props {
  typed: NewPassword
  autoFocus?: boolean
  onDone: () => void
}

export const NewPasswordFields = observer(function NewPasswordFields({ typed, autoFocus, onDone }: Props) {
  const repeated = useRef<TextInput>(null)
  return (
    <>
      <PasswordField
        isNew
        label={translate('reset_password_enter_a_password')}
        value={typed.password}
        onChangeText={typed.setPassword}
        autoFocus={autoFocus}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeated.current?.focus()}
      />
      <PasswordField
        ref={repeated}
        isNew
        label={translate('reset_password_verify_your_password')}
        value={typed.repeated}
        onChangeText={typed.setRepeated}
        returnKeyType="done"
        onSubmitEditing={onDone}
      />
    </>
  )
})
