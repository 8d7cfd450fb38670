import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import type { PostingState } from '../records'

/** Keys of texts. */
export const STATE_NAMES: Record<PostingState, string> = {
  pending: 'SP_in_review',
  onsale: 'SP_sell_status_sale',
  sold: 'SP_sell_status_sold',
  withdrawn: 'SP_sell_status_Withdraw',
}

const LOOKS = { pending: 'underWay', onsale: 'done', sold: 'done', withdrawn: 'over' } as const

export const PostingStatus = observer(({ state }: { state: PostingState }) => (
  <StatusTag text={translate(STATE_NAMES[state])} state={LOOKS[state]} />
))
