import type { ReceivedReview } from '@/core/api/reviews'
import { translate } from '@/i18n/translate'

export const writerOf = ({ userName, userCompanyName }: Partial<ReceivedReview>) =>
  userName || userCompanyName || translate('lang_anonymous_buyer')
