/*
 * Looks up a status with getStatuData and shows its translated name as a tag, or nothing where the
 * lookup has no answer.
 */
import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { getStatuData } from './supplyStatus'

/** How far a request for supplies has come. */
export const StatusChip = observer(function StatusChip({ status }: { status?: string }) {
  const words = getStatuData(status)
  return words ? (
    <StatusTag text={translate(words.name)} state={words.state} isUrgent={words.isUrgent} />
  ) : null
})
