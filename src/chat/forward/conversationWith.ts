import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { BizType } from '../ChatConstants'
import { myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import { ChatType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'

/** The single chat with a contact, made now if there is none yet. Nothing when that failed: the user knows. */
export async function conversationWith(imUserName: string) {
  const groupOwner = myChatId()
  const groupMembers = [{ imUserName: groupOwner }, { imUserName }]
  const form = { bizType: BizType.COMMON, bizId: '', groupOwner, groupMembers, groupChat: false }
  const { errorMessage, data } = await IMBrokerApi.createChatGroup(form)
  const conversation =
    data?.groupId &&
    (await ChatManager.createGroupConversation(data.groupId, groupOwner, groupMembers, ChatType.single).catch(
      () => undefined,
    ))
  if (conversation) return conversation
  Toast.fail(errorMessage || translate('IM_Conversation_Creation_failed'))
}
