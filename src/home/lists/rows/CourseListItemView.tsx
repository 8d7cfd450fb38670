import { observer } from 'mobx-react-lite'
import { isPlainRecord } from '@/common/emptiness'
import { PictureRow } from '@/components/display/PictureRow'
import { parseReply } from '@/core/request/parseReply'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import type { ListRow } from '../ListRow'
import { ProductPrice } from './ProductPrice'
import { Rating } from './Rating'

/** "5 days", or of a record within the record "Place: Manila, Days: 5". */
function inWords(value: unknown): string {
  if (Array.isArray(value)) return inARow(value.map(inWords))
  return isPlainRecord(value) ? inARow(membersOf(value)) : String(value)
}

const membersOf = (record: Record<string, unknown>) =>
  Object.entries(record).map(([name, value]) => `${name}: ${inWords(value)}`)

/** "Duration: 5 days", a line for each. What is no record shows as it was written. */
export function specificationLines(text = '') {
  const record = parseReply(text)
  if (isPlainRecord(record)) return membersOf(record)
  return text ? [text] : []
}

/** A training course for seafarers. */
export const CourseListItemView = observer(function CourseListItemView({
  row,
  onPress,
}: {
  row: ListRow
  onPress(): void
}) {
  return (
    <RecordCard onPress={onPress}>
      <PictureRow
        picture={row.url}
        title={row.name}
        lines={[...specificationLines(row.specification), row.companyName]}
      >
        <Rating value={row.rating} />
        <ProductPrice row={row} label={translate('Crew_Refer_Price')} />
      </PictureRow>
    </RecordCard>
  )
})
