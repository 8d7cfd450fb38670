import { ConversationStore } from '@/chat'
import { callPhone } from '@/common/phone'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import { logCustomEvent } from '@/core/analytics/analytics'
import { Toast } from '@/core/feedback/Toast'
import { CHARTERING_MESSENGER, CHARTERING_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { openLink } from '@/platform/links'

/** The number is copied first: the other application may not open, or at another chat. */
async function openMessenger(name: string, address: string, copied: string) {
  await copyText(CHARTERING_MESSENGER)
  const isOpen = await openLink(address)
  Toast.info(isOpen ? translate(copied) : `${translate('CH_please_install')}${name}`)
}

const ways = () => [
  {
    method: 'IM',
    text: translate('CH_chartering_customer_service'),
    icon: images.snp.icon_customer_service,
    run: () => ConversationStore.getCharteringCustomerService(),
  },
  {
    method: 'Phone',
    text: CHARTERING_PHONE,
    icon: images.icon.icon_phone,
    run: () => callPhone(CHARTERING_PHONE),
  },
  {
    method: 'WhatsApp',
    text: `WhatsApp ${CHARTERING_MESSENGER}`,
    icon: images.icon.icon_whatsapp,
    run: () =>
      openMessenger(
        'WhatsApp',
        `whatsapp://send?phone=${CHARTERING_MESSENGER.replace(/\D/g, '')}`,
        'credit_copied_to_clipboard',
      ),
  },
  {
    method: 'Wechat',
    text: `WeChat ${CHARTERING_MESSENGER}`,
    icon: images.icon.icon_wechat,
    run: () => openMessenger('WeChat', 'weixin://', 'SP_WeChat_ID_has'),
  },
]

/** How to reach the chartering team. */
export async function chooseContact() {
  const options = ways()
  const picked = await openChoice({
    title: translate('CH_please_select_your_contact_method'),
    options: options.map(({ text }) => text),
    icons: options.map(({ icon }) => icon),
  })
  const way = picked === undefined ? undefined : options[picked]
  if (!way) return
  void logCustomEvent({
    name: 'CharteringMatchDefaultPage_ClickContact',
    params: { method: way.method },
  })
  await way.run()
}
