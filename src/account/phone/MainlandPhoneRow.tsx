/*
 * Draws a phone field with a fixed +86 in front and cleans, limits and judges what is typed into
 * it. The text itself belongs to the caller, who gets it back through the input props and passes
 * it in again as `value`.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { TextBoxProps } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { readNumber } from '@/components/select/writtenNumber'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { isMainlandNumber } from './mainland'

/**
 * Everything but `value` and `required` goes to the input after the defaults below, so a caller's
 * prop of the same name replaces the default.
 */
interface Props extends TextBoxProps {
  value: string
  required?: boolean
}

/** A mobile number of mainland China. */
export const MainlandPhoneRow = observer(function MainlandPhoneRow({ value, required, ...input }: Props) {
  return (
    <FieldRow
      label={translate('Basic_PhoneNo')}
      required={required}
      frame="box"
      before={
        <View style={styles.code}>
          <Text style={textNormalBlack}>+86</Text>
          <View style={styles.line} />
        </View>
      }
      input={{
        value,
        keyboardType: 'number-pad',
        // Only the number is kept from what `readNumber` finds with 86 as the dialing code, as the
        // +86 already stands in front of the field.
        filter: (typed) => readNumber(typed, { phonecode: '86' }, false).number,
        maxLength: 11,
        clear: true,
        returnKeyType: 'next',
        autoComplete: 'tel-national',
        textContentType: 'telephoneNumber',
        // A caller that passes its own `onBlur` replaces this one, and the message with it.
        onBlur() {
          // An empty field may be left without a message. "1391234567" has ten digits where the
          // pattern wants eleven, so it gets one.
          if (value && !isMainlandNumber(value)) Toast.fail(translate('login_enter_correct_number'))
        },
        ...input,
      }}
    />
  )
})

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_least },
  line: { width: 1, height: 20, backgroundColor: AppColors.border },
})
