import { action, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { NoteBar } from '@/components/display/NoteBar'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

interface OrderStatusNoteProps {
  /** What can be done under each tab of a list of orders; keys. The same records each time: a note is known by its own. */
  notes: Record<string, readonly string[] | undefined>
  tab: string
}

/** Until the application starts again. */
const closed = observable.set<readonly string[]>([], { deep: false })
const close = action((keys: readonly string[]) => void closed.add(keys))

/** A hint above the orders of a tab, until the user closes it. */
export const OrderStatusNote = observer(function OrderStatusNote({ notes, tab }: OrderStatusNoteProps) {
  const keys = notes[tab]
  if (!keys?.length || closed.has(keys)) return null
  return <NoteBar text={keys.map(translate).join(isChinese() ? '；' : '; ')} onPress={() => close(keys)} />
})
