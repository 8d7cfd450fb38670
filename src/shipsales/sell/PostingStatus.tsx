import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import type { PostingState } from '../records'
import { goneAs, isWithdrawn } from '../status'
import type { PostingRecord } from './records'

/** Keys of texts. */
export const STATE_NAMES: Record<PostingState, string> = {
  pending: 'SP_in_review',
  onsale: 'SP_sell_status_sale',
  sold: 'SP_sell_status_sold',
  withdrawn: 'SP_sell_status_Withdraw',
}

/** The lists have one for each state; her page works it out, where the server says enough. */
export function stateOf(posting: PostingRecord): PostingState | undefined {
  if (!posting.publish) return 'pending'
  if (posting.withdrawn || isWithdrawn(posting)) return 'withdrawn'
  if (posting.sellStatus === undefined) return undefined
  return goneAs(posting) ? 'sold' : 'onsale'
}

const LOOKS = { pending: 'underWay', onsale: 'done', sold: 'done', withdrawn: 'over' } as const

export const PostingStatus = observer(({ state }: { state: PostingState }) => (
  <StatusTag text={translate(STATE_NAMES[state])} state={LOOKS[state]} />
))
