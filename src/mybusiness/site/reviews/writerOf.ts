import type { ReceivedReview } from '@/core/api/reviews'
import { translate } from '@/i18n/translate'

/** Servers may name whoever wanted no name, too. */
export const writerOf = ({ anonymous, userName, userCompanyName }: Partial<ReceivedReview>) =>
  (!anonymous && (userName || userCompanyName)) || translate('lang_anonymous_buyer')
