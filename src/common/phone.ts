import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { canOpenLink, openLink } from '@/platform/links'

export const WEB_VIEW_WE_CHAT = 'WeChat'
export const WEB_VIEW_WHATS_APP = 'WhatsApp'

export const hasInstalledWeChat = () => canOpenLink('weixin://')
export const hasInstalledWhatsApp = () => canOpenLink('whatsapp://')

export async function getInstalledApps() {
  const apps: string[] = []
  if (await hasInstalledWeChat()) apps.push(WEB_VIEW_WE_CHAT)
  if (await hasInstalledWhatsApp()) apps.push(WEB_VIEW_WHATS_APP)
  return apps
}

export async function openPhone(number: string) {
  const address = `tel:${number.replace(/\s/g, '')}`
  if (await openLink(address)) return
  // Not every device makes calls.
  await copyText(number)
  Toast.info(translate('credit_copied_to_clipboard'))
}

/** Asks before it dials. */
export const callPhone = (number: string) =>
  alerts.show({
    title: `${number}？`,
    message: '',
    buttons: [
      { text: translate('lang_Cancelled'), kind: 'cancel' },
      { text: translate('lang_call'), onPress: () => void openPhone(number) },
    ],
  })

const MESSENGERS = {
  WhatsApp: {
    address: (number: string) => `whatsapp://send?phone=${number.replace(/\D/g, '')}`,
    copied: 'credit_copied_to_clipboard',
    wait: 0,
  },
  // It opens at no chat: what to do there has to be read before.
  WeChat: { address: () => 'weixin://', copied: 'SP_WeChat_ID_has', wait: 3000 },
}

/** The number is copied first: the other application may not open, or at another chat. */
export async function openMessenger(name: keyof typeof MESSENGERS, number: string) {
  const { address, copied, wait } = MESSENGERS[name]
  await copyText(number)
  Toast.info(translate(copied))
  if (wait) await new Promise((resolve) => setTimeout(resolve, wait))
  if (!(await openLink(address(number)))) Toast.info(`${translate('CH_please_install')}${name}`)
}
