import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { NoteBar } from '@/components/display/NoteBar'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

interface OrderStatusNoteProps {
  /** What can be done under each tab of a list of orders; keys. */
  notes: Record<string, readonly string[] | undefined>
  tab: string
}

/** A hint above the orders of a tab, until the user closes it. */
export const OrderStatusNote = observer(function OrderStatusNote({ notes, tab }: OrderStatusNoteProps) {
  const [closed, setClosed] = useState<string[]>([])
  const keys = notes[tab] ?? []
  if (keys.length === 0 || closed.includes(tab)) return null
  return (
    <NoteBar
      text={keys.map(translate).join(isChinese() ? '；' : '; ')}
      onPress={() => setClosed([...closed, tab])}
    />
  )
})
