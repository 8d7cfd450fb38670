import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import type { RegistrationStore } from './RegistrationStore'

export const ContactPersonField = observer(function ContactPersonField({
  store,
}: {
  store: RegistrationStore
}) {
  const [typed, setTyped] = useState<string>()
  // The input keeps a refused text unless it has been given it as its value.
  useLayoutEffect(() => setTyped(undefined))
  return (
    <FieldRow
      label={translate('lang_contact_person')}
      frame="box"
      input={{
        value: typed ?? store.contactName,
        onChangeText(text) {
          store.setContactName(text)
          setTyped(text)
        },
        maxLength: 100,
        clear: true,
        autoCorrect: false,
      }}
    />
  )
})
