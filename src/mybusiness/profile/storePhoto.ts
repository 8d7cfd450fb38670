import { ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import type { Picture } from '@/common/files/picking'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

const A_MINUTE = 60

/** Answers where the photo is stored. Where it is not, the user has been told. */
export const storePhoto = once(async (photo: Picture) => {
  Toast.loading(translate('lang_loading_s'), A_MINUTE)
  const address = await new Promise<string | null>((resolve) => {
    ImageUploadUtils.asyncUpload({ images: [photo], onCallback: ({ url }) => resolve(url) })
  })
  Toast.hide()
  if (!address) Toast.fail(translate('lang_IMAGE_SERVER_ERROR'))
  return address ?? undefined
})
