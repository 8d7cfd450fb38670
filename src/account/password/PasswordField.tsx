import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { TextBoxProps } from '@/components/inputs/TextBox'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'

interface Props extends Omit<TextBoxProps, 'secureTextEntry'> {
  label?: string
  required?: boolean
  /** It will be the user's password, and not one that the server compares. */
  isNew?: boolean
}

const withoutIdeographs = (text: string) => text.replace(/[\u4e00-\u9fa5]/g, '')

/** A password, hidden until its eye is pressed. */
export const PasswordField = observer(function PasswordField({
  label = translate('lang_Password'),
  required,
  isNew = false,
  ...input
}: Props) {
  const [isShown, setShown] = useState(false)
  return (
    <FieldRow
      label={label}
      required={required}
      frame="box"
      input={{
        maxLength: 16,
        autoCapitalize: 'none',
        autoCorrect: false,
        autoComplete: isNew ? 'new-password' : 'current-password',
        textContentType: isNew ? 'newPassword' : 'password',
        filter: isNew ? withoutIdeographs : undefined,
        clear: true,
        ...input,
        secureTextEntry: !isShown,
      }}
      end={
        <ImageButton
          icon={isShown ? images.home.see : images.home.see_half}
          accessibilityLabel={`${translate(isShown ? 'Hide' : 'Show')} ${translate('lang_Password')}`}
          hitSlop={10}
          onPress={() => setShown(!isShown)}
        />
      }
    />
  )
})
