import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormFields } from '@/components/forms/FormWidgets'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { handBack } from '../../pickers/handBack'
import type { LineStore } from './LineStore'

/** How the screen of a line is opened. */
export interface LineParams<Line> {
  /** The line to change; without it a new one is written. */
  PackageItem?: Line
  submitCallback?: (line: Line) => void
  /** Offers to delete the line. */
  deleteCallback?: (line?: Line) => void
}

interface LineFormProps<Line> {
  title: string
  store: LineStore<Line>
  fields: readonly FieldConfig[]
  params?: LineParams<Line>
  navigation: ScreenNavigation
}

/** One line of a quotation. It goes back with it to whoever opened the screen. */
export const LineForm = observer(function LineForm<Line>({
  title,
  store,
  fields,
  params = {},
  navigation,
}: LineFormProps<Line>) {
  useAskToLeave()
  const submit = () => {
    const line = store.submit()
    if (line && params.submitCallback) handBack(navigation, () => params.submitCallback?.(line))
  }
  const remove = () => handBack(navigation, () => params.deleteCallback?.(params.PackageItem))
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      rightText={params.deleteCallback && translate('lang_delete')}
      onRightPress={remove}
      foot={<BottomButtonBar title={translate('lang_submit')} buttonName="submit_line" onPress={submit} />}
    >
      <Section>
        <FormFields fields={fields} store={store} navi={navigation} />
      </Section>
    </RecordPage>
  )
}) as <Line>(props: LineFormProps<Line>) => ReactNode
