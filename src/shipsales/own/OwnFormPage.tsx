import { observer } from 'mobx-react-lite'
import { type ReactNode, useMemo } from 'react'
import { FormFields } from '@/components/forms/FormWidgets'
import { say } from '@/components/forms/Widget'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { cardsOf } from '@/rfq'
import type { OwnKind } from './kinds'
import { OwnForm } from './OwnForm'
import type { OwnRecord } from './records'

interface OwnFormPageProps<Written extends OwnRecord> {
  title: string
  kind: OwnKind<Written>
  /** Of what is changed. */
  id?: string
  navigation: ScreenNavigation
}

/** The form of a vessel that the user sells or looks for. */
export const OwnFormPage = observer(function OwnFormPage<Written extends OwnRecord>({
  title,
  kind,
  id,
  navigation,
}: OwnFormPageProps<Written>) {
  const store = useWritten(() => new OwnForm(kind, id))
  const { form, fields, page } = store
  useRefresh(() => page.data || page.load(), onOpen)
  const cards = useMemo(() => cardsOf(fields), [fields])
  const send = async () => {
    if (!(await store.send())) return
    Toast.success(translate('rfq_common_submit_succ2'))
    DeviceEvents.publish(kind.posted, '')
    navigation.goBack()
  }
  return (
    <RecordPage
      title={translate(title)}
      navigation={navigation}
      rightText={translate(id ? 'lang_Save' : 'lang_Post')}
      onRightPress={page.data && (() => void send())}
      store={page}
    >
      {cards.map(({ title: heading, fields: rows }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cards of a form stay as they are
        <Section key={index} title={say(heading)}>
          <FormFields fields={rows} store={form} navi={navigation} />
        </Section>
      ))}
    </RecordPage>
  )
}) as <Written extends OwnRecord>(props: OwnFormPageProps<Written>) => ReactNode
