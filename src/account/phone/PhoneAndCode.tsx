/*
 * Joins the number row, the code field and the send button around one `CodeRequest`, which holds
 * both texts and the countdown. Focus moves to the code field from two sides: when the number is
 * submitted on the keyboard and when a code has been sent.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'
import { digitsIn } from '@/common/texts'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import type { CodeRequest } from './CodeRequest'
import { MainlandPhoneRow } from './MainlandPhoneRow'
import { SendCode } from './SendCode'

interface Props {
  /**
   * Made and kept by the caller, who reads the number and the code from it when submitting.
   */
  request: CodeRequest
  /**
   * Marks both rows, the number and the code.
   */
  required?: boolean
  /** The keyboard's last key. */
  onDone?: () => void
}

/** A mainland mobile number, and the one-time code that is sent to it after the human check. */
export const PhoneAndCode = observer(function PhoneAndCode({ request, required, onDone }: Props) {
  const code = useRef<TextInput>(null)
  // The effect does nothing on mount; it returns `stop` as its cleanup, so the countdown's
  // interval ends when the form goes away or gets another request. `stop` can be handed over bare
  // because the class binds its methods.
  useEffect(() => request.stop, [request])
  return (
    <>
      <MainlandPhoneRow
        required={required}
        value={request.phone}
        onChangeText={request.setPhone}
        submitBehavior="submit"
        onSubmitEditing={() => code.current?.focus()}
      />
      <FieldRow
        label={translate('login_enter_otp_code')}
        required={required}
        frame="box"
        input={{
          ref: code,
          value: request.code,
          onChangeText: request.setCode,
          filter: digitsIn,
          keyboardType: 'number-pad',
          maxLength: 6,
          returnKeyType: 'done',
          autoComplete: 'one-time-code',
          textContentType: 'oneTimeCode',
          onSubmitEditing: onDone,
        }}
        end={<SendCode request={request} onSent={() => code.current?.focus()} />}
      />
    </>
  )
})
