import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { TextBoxProps } from '@/components/inputs/TextBox'
import { translate } from '@/i18n/translate'

interface Props extends Omit<TextBoxProps, 'onChangeText'> {
  required?: boolean
  onChangeText(text: string): void
}

export const EmailField = observer(function EmailField({ required, onChangeText, ...input }: Props) {
  return (
    <FieldRow
      label={translate('lang_Email_box')}
      required={required}
      frame="box"
      input={{
        keyboardType: 'email-address',
        autoCorrect: false,
        autoComplete: 'email',
        textContentType: 'emailAddress',
        maxLength: 50,
        clear: true,
        ...input,
        onChangeText: (text) => onChangeText(text.trim()),
      }}
    />
  )
})
