/*
 * Supplies the texts of the success page after a cargo enquiry was sent, translated at each call,
 * and a button that leads to My_Cargo with 'OPEN'.
 */
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { translate } from '@/i18n/translate'
import { CharteringMePageType, CharteringMeStore } from '../common/CharteringMeStore'

export const sentPage = (): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('CH_Your_cargo_enquiry_has_been_sent_successfully'),
  buttonText: translate('CH_back_to_my_cargo'),
  onButtonPress: () => CharteringMeStore.goToCharteringMePage(CharteringMePageType.My_Cargo, 'OPEN'),
})
