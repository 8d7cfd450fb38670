import type { UserInformation } from '@/core/api/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { EditType } from '../constants'
import { operation, showRefusal } from '../operation'
import { session, thisSession } from '../session/session'

const REFUSED_BY_REVIEW = 'common.content.check.nopass'

function acceptsAvatar(answer: Result) {
  if (!isDone(answer))
    showRefusal(answer.errorMessage, { [REFUSED_BY_REVIEW]: 'Account_avator_is_not_accepted' }, Toast.LONG)
  return isDone(answer)
}

export const profileOperations = {
  async updateAvatar(userAvatar: string) {
    const lasts = thisSession()
    const isAccepted = acceptsAvatar(await operation(REVIZERodirad.updateAvatar(userAvatar)))
    if (isAccepted && lasts()) session._updateUserInfo({ userAvatar })
    return isAccepted
  },

  /** There the picture is reviewed first: the server knows which one counts. */
  async updateAvatarInChina(avatar: string, callback?: () => void) {
    const isAccepted = acceptsAvatar(await operation(REVIZERodirad.updateAvatar(avatar)))
    if (isAccepted) void session.getUserInformation(callback)
    return isAccepted
  },

  async updateUserInfo(profile: UserInformation, editType?: string) {
    const { userName = '', phoneDialingCode, phoneCountryCode, phoneNumber = '' } = profile
    const contact = {
      contactName: userName,
      phoneDialingCode,
      phoneCountryCode,
      phoneNumber: String(phoneNumber),
    }
    const keepsAvatar = editType === EditType.EDIT_TYPE_NAME || editType === EditType.EDIT_TYPE_PHONE
    const form = {
      name: userName,
      avatar: keepsAvatar ? null : accountState.userInformation.userAvatar,
      contact: JSON.stringify(contact),
    }
    const lasts = thisSession()
    const answer = await operation(REVIZERodirad.updateUserInfo(form))
    if (isDone(answer)) {
      if (lasts()) session._updateUserInfo(profile)
      Toast.success(translate('lang_User_Toast_success_label'))
    } else showRefusal(answer.errorMessage, { [REFUSED_BY_REVIEW]: 'Account_name_is_not_accepted' })
    return isDone(answer)
  },
}
