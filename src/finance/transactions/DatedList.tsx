import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { type FilterOption, TransactionFilterHeader } from '../widgets/TransactionFilterHeader'
import { type DatedRows, FIRST_DAY } from './DatedRows'

interface Props<Row, Status> extends Omit<PagesListProps<Row>, 'pages'> {
  store: DatedRows<Row, Status>
  /** Of which the first is chosen. */
  statuses: readonly FilterOption<Status>[]
}

/** The rows of a `DatedRows`, below the days and the status that narrow them. */
export const DatedList = observer(function DatedList<Row, Status>({
  store,
  statuses,
  ...list
}: Props<Row, Status>) {
  return (
    <TransactionFilterHeader
      filterData={statuses}
      onAccountChange={store.setStatus}
      minDateFrom={FIRST_DAY}
      dateFrom={store.startDate}
      onDateFromChange={store.setStartDate}
      dateTo={store.endDate}
      onDateToChange={store.setEndDate}
    >
      <PagesList {...list} pages={store.pages} />
    </TransactionFilterHeader>
  )
}) as <Row, Status>(props: Props<Row, Status>) => ReactNode
