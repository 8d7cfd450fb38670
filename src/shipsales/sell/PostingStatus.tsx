import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import type { PostingState } from '../records'
import type { PostingRecord } from './records'

/** Keys of texts. */
export const STATE_NAMES: Record<PostingState, string> = {
  pending: 'SP_in_review',
  onsale: 'SP_sell_status_sale',
  sold: 'SP_sell_status_sold',
  withdrawn: 'SP_sell_status_Withdraw',
}

/** The lists have one for each state; her page works it out. */
export function stateOf({ publish, withdrawn, sellStatus }: PostingRecord): PostingState {
  if (!publish) return 'pending'
  if (withdrawn) return 'withdrawn'
  return sellStatus === 1 ? 'sold' : 'onsale'
}

const LOOKS = { pending: 'underWay', onsale: 'done', sold: 'done', withdrawn: 'over' } as const

export const PostingStatus = observer(({ state }: { state: PostingState }) => (
  <StatusTag text={translate(STATE_NAMES[state])} state={LOOKS[state]} />
))
