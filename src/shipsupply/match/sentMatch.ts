import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

export interface SentMatchParams {
  /** The number that people read. Not every server answers it. */
  enquiryId?: string
}

export const sentMatch = ({ enquiryId }: SentMatchParams) => ({
  header: translate('SS_Premium_Match'),
  title: translate('lang_sent_successfully'),
  subtitle: enquiryId && labelled(translate('SS_matchID'), enquiryId),
  showHint: true,
  hintText: translate('SS_receive_quotation_within_24_hours'),
})
