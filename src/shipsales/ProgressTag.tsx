import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { STATUSES } from './status'

/** How far an enquiry, or a record of the user's own, has come. */
export const ProgressTag = observer(function ProgressTag({ status = -1 }: { status?: number }) {
  const state = STATUSES[status]
  return state && <StatusTag text={translate(state.name)} state={state.look} />
})
