import { callPhone } from '@/common/phone'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { openLink } from '@/platform/links'

export interface Contacts {
  title: string
  /** The team in the application's own chat. */
  service: string
  openChat(): unknown
  phone: string
  /** Its number in messengers. */
  messenger: string
  onChoice?(method: string): void
}

/** The number is copied first: the other application may not open, or at another chat. */
async function openMessenger(name: string, number: string, address: string, copied: string) {
  await copyText(number)
  const isOpen = await openLink(address)
  Toast.info(isOpen ? translate(copied) : `${translate('CH_please_install')}${name}`)
}

const waysOf = ({ service, openChat, phone, messenger }: Contacts) => [
  { method: 'IM', text: service, icon: images.snp.icon_customer_service, run: openChat },
  { method: 'Phone', text: phone, icon: images.icon.icon_phone, run: () => callPhone(phone) },
  {
    method: 'WhatsApp',
    text: `WhatsApp ${messenger}`,
    icon: images.icon.icon_whatsapp,
    run: () =>
      openMessenger(
        'WhatsApp',
        messenger,
        `whatsapp://send?phone=${messenger.replace(/\D/g, '')}`,
        'credit_copied_to_clipboard',
      ),
  },
  {
    method: 'Wechat',
    text: `WeChat ${messenger}`,
    icon: images.icon.icon_wechat,
    run: () => openMessenger('WeChat', messenger, 'weixin://', 'SP_WeChat_ID_has'),
  },
]

/** Offers the ways to reach a team of the platform, and takes the one that is chosen. */
export async function chooseContact(contacts: Contacts) {
  const ways = waysOf(contacts)
  const picked = await openChoice({
    title: contacts.title,
    options: ways.map(({ text }) => text),
    icons: ways.map(({ icon }) => icon),
  })
  const way = ways[picked ?? -1]
  if (!way) return
  contacts.onChoice?.(way.method)
  await way.run()
}
