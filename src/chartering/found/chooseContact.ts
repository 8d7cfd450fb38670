import { ConversationStore } from '@/chat'
import { logCustomEvent } from '@/core/analytics/analytics'
import { CHARTERING_MESSENGER, CHARTERING_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { chooseContact as choose } from '@/kit/record/chooseContact'

/** How to reach the chartering team. */
export const chooseContact = () =>
  choose({
    title: translate('CH_please_select_your_contact_method'),
    service: translate('CH_chartering_customer_service'),
    openChat: ConversationStore.getCharteringCustomerService,
    phone: CHARTERING_PHONE,
    messenger: CHARTERING_MESSENGER,
    onChoice: (method) =>
      void logCustomEvent({ name: 'CharteringMatchDefaultPage_ClickContact', params: { method } }),
  })
