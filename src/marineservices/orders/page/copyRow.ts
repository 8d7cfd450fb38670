import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { copyText } from '@/platform/clipboard'

async function copy(text: string) {
  await copyText(text)
  Toast.success(translate('MS_copy_succeeded'))
}

/** What is needed elsewhere: a press copies it. */
export const copyRow = (leftText: string, text?: string): DetailRow => ({
  leftText,
  rightText: text,
  ...(text && { icon: images.shipSupply.contact_us_copy, onPress: () => void copy(text) }),
})
