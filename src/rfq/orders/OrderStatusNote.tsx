import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { NoteBar } from '@/components/display/NoteBar'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

interface OrderStatusNoteProps {
  /** What can be done under each tab of a list of orders; keys. */
  notes: Record<string, readonly string[] | undefined>
  tab: string
}

/** By what they say, until the next start. */
const closed = observable.set<string>()

/** A hint above the orders of a tab, until the user closes it. */
export const OrderStatusNote = observer(function OrderStatusNote({ notes, tab }: OrderStatusNoteProps) {
  const keys = notes[tab] ?? []
  const note = `${tab}: ${keys.join()}`
  if (keys.length === 0 || closed.has(note)) return null
  return (
    <NoteBar
      text={keys.map(translate).join(isChinese() ? '；' : '; ')}
      onPress={() => runInAction(() => closed.add(note))}
    />
  )
})
