import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { readMessages } from '../messages/readMessage'
import type { MessageRecord } from '../records'
import { WsSendRequest } from './ChatSocket'
import { MessagerCMDType, MessageSearchDirection } from './IMConstant'

/** The messages before or after one, or the newest. */
export async function loadPage(
  groupId: string,
  messageId = '',
  count: number = MESSAGE_COUNT_PER_BATCH,
  searchDirection: MessageSearchDirection = MessageSearchDirection.up,
) {
  const record = { groupId, type: 1, messageId, count, searchDirection }
  const cmd = MessagerCMDType.CONVERSATIONS_MESSAGE_LIST
  return readMessages(
    await WsSendRequest<MessageRecord[] | undefined>({ cmd, ...record }, { isLoading: true }),
  )
}

/**
 * What the server has of a conversation from this moment on, with whatever else stands on those pages. Rejects when it
 * does not answer.
 */
export async function messagesSince(moment: number, conversationId: string) {
  const found = new Map<string, MessageRecord>()
  let page = await loadPage(conversationId)
  // How long a page is says nothing: some servers leave out what was deleted, or begin with the message asked from.
  while (page.some(({ messageId = '' }) => !found.has(messageId))) {
    for (const message of page) found.set(message.messageId ?? '', message)
    const [oldest] = page
    if (!oldest || oldest.timestamp < moment) break
    page = await loadPage(conversationId, oldest.messageId)
  }
  return [...found.values()]
}
