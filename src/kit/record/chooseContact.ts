import { callPhone, openMessenger } from '@/common/phone'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'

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

const waysOf = ({ service, openChat, phone, messenger }: Contacts) => [
  { method: 'IM', text: service, icon: images.snp.icon_customer_service, run: openChat },
  { method: 'Phone', text: phone, icon: images.icon.icon_phone, run: () => callPhone(phone) },
  {
    method: 'WhatsApp',
    text: `WhatsApp ${messenger}`,
    icon: images.icon.icon_whatsapp,
    run: () => openMessenger('WhatsApp', messenger),
  },
  {
    method: 'Wechat',
    text: `WeChat ${messenger}`,
    icon: images.icon.icon_wechat,
    run: () => openMessenger('WeChat', messenger),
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
