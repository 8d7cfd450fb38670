import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

export interface RenameParams {
  name?: string
  /** Gets the new name. */
  naviCbfun?(name: string): void
}

/** Gives an attachment another name. */
export default observer(function AttachmentRenameScreen({
  navigation,
  route,
}: ScreenProps<RenameParams | undefined>) {
  const { name: given = '', naviCbfun } = route.params ?? {}
  const [name, setName] = useState(given)
  const confirm = () => {
    naviCbfun?.(name.trim())
    navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('ME_mybusiness_attachment_rename_commonheader_title')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_Cancel'), onPress: navigation.goBack },
            { title: translate('Confirm'), disabled: !name.trim(), onPress: confirm },
          ]}
        />
      }
    >
      <Section>
        <FieldRow
          label={translate('ME_mybusiness_attachment_Rename_label')}
          placeholder={translate(' ME_mybusiness_attachment_Upload_placeholder')}
          input={{
            value: name,
            onChangeText: setName,
            autoFocus: true,
            autoCorrect: false,
            clear: true,
            maxLength: 200,
          }}
        />
      </Section>
    </RecordPage>
  )
})
