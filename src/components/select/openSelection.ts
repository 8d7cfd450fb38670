import { latest } from '@/common/latest'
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
    const search = find && latest(find)
    const close = (row?: Row) => {
      // What is found from now on would stand in the next list.
      search?.cancel()
      resolve(row)
    }
    show(rows)
    NavigationService.navigate('SelectionList', {
      ...look,
      searchable,
      searchFunc: search && (async (text) => show(await search(text))),
      // It is one of the rows.
      onItemSelected: (row) => close(row as Row),
      onClose: () => close(),
    })
  })
