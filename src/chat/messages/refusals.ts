import { format } from '@/common/dates'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import { chatAccount } from '../chatAccount'
import { ReplyCode } from '../client/IMConstant'
import type { GroupInfo, SendReply } from '../records'

const tellTips = (text: string) =>
  alerts.show({
    title: translate('ship_supply_notice'),
    message: text,
    buttons: [{ text: translate('lang_OK') }],
  })

const until = (key: string, time?: number | string) =>
  translate(key).replace('{0}', format(time, isChinese() ? 'YYYY-MM-DD HH:mm:ss' : 'DD MMM YYYY,HH:mm:ss'))

/** Why the server has refused a message: somebody is muted, or what it says is not allowed. */
export function tellOfRefusal({ code }: SendReply, isText: boolean, group: Partial<GroupInfo> = {}) {
  const refusal = Number(code ?? 0)
  if (refusal !== ReplyCode.forbidden && refusal !== ReplyCode.groupMuted) return
  if (group.mute) return tellTips(until('IM_forbidden_group', group.endMuteTime))
  if (refusal === ReplyCode.groupMuted) return
  const own = chatAccount.get()
  if (own.mute) return tellTips(until('IM_forbidden', own.endMuteTime))
  tellTips(translate(isText ? 'IM_we_have_detected' : 'IM_we_have_detected_image'))
}

/** Why a message could not be recalled. */
export const tellOfRecall = ({ code }: SendReply = {}) =>
  Number(code) === ReplyCode.overTimeLimit
    ? Toast.show(translate('IM_Send_recall_for_message_over_the_time_limit'))
    : Toast.fail(translate('lang_Request_error_please_retry'))
