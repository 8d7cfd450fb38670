import { isChinaChannel } from '@/common/device'
import { type ImageToSend, ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { thisSession } from '../session/session'
import { UserStore } from '../UserStore'

const store = (photo: ImageToSend) =>
  new Promise<string | null>((resolve) => {
    ImageUploadUtils.asyncUpload({ images: [photo], onCallback: ({ url }) => resolve(url) })
  })

/** Makes the picture the user's photo. */
export const uploadPhoto = once(async (photo: ImageToSend) => {
  Toast.loading(translate('lang_attchment_processing'), 0)
  const lasts = thisSession()
  const address = await store(photo)
  Toast.hide()
  // It is the face of nobody who has signed in since.
  if (!lasts()) return
  if (!address) return Toast.fail(translate('lang_IMAGE_SERVER_ERROR'))
  await (isChinaChannel() ? UserStore.updateAvatarInChina(address) : UserStore.updateAvatar(address))
})
