import { NavigationService } from '@/core/navigation/NavigationService'
import { SelectionListStore } from './SelectionList'

interface Selection<Row> {
  title: string
  rows?: readonly Row[]
  /** The field that says what a row is. */
  textTag: string
  searchable?: boolean
  /** For rows that a server finds. Without it the screen searches in those that are there. */
  find?(text: string): Promise<readonly Row[] | undefined>
}

/** A long list to choose from, on a screen of its own. Answers the choice, or nothing. */
export const openSelection = <Row extends object>({
  rows = [],
  find,
  searchable = true,
  ...look
}: Selection<Row>) =>
  new Promise<Row | undefined>((resolve) => {
    const show = (shown?: readonly Row[]) => shown && SelectionListStore.setDataSource([...shown])
    show(rows)
    NavigationService.navigate('SelectionList', {
      ...look,
      searchable,
      searchFunc: find && (async (text) => show(await find(text))),
      // It is one of the rows.
      onItemSelected: (row) => resolve(row as Row),
      onClose: () => resolve(undefined),
    })
  })
