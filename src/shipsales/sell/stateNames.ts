import type { PostingState } from '../records'

/** Keys of texts. */
export const STATE_NAMES: Record<PostingState, string> = {
  pending: 'lang_Pending',
  onsale: 'SP_sell_status_sale',
  sold: 'SP_sell_status_sold',
  withdrawn: 'SP_sell_status_Withdraw',
}
