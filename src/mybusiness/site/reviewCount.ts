import { translate } from '@/i18n/translate'

export const reviewCount = (total: number | string = 0) =>
  `${total} ${translate('ME_mybusiness_StarReview_Reviews_label')}`
