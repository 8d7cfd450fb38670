/*
 * Accepts a user's report of the last message read in a conversation, provided that the session's
 * own account, not one named in the request, can find that conversation.
 */
import { Hono } from 'hono'
import { paths } from '@/chat/endpoints'
import { onReset } from '../records/lists'
import { done, refused, route } from '../reply'
import { userOf } from '../session'
import { accountOfUser } from './accounts'
import { findConversation } from './conversations'

interface ReadMark {
  conversationId: string
  messageId: string
  sendRole: string
}

/** How far each side of a deal has read, by conversation and role. */
export const marks = new Map<string, string>()
onReset(() => marks.clear())

export const readMarks = new Hono()

readMarks.on(...route(paths.chatMessageRead), async (c) => {
  const { conversationId, messageId, sendRole } = await c.req.json<ReadMark>()
  const { imUserName } = accountOfUser(userOf(c))
  if (!findConversation(conversationId, imUserName)) return refused(c, 'There is no such conversation')
  // The latest report replaces the one before; readers who send the same `sendRole` share one
  // mark.
  marks.set(`${conversationId} ${sendRole}`, messageId)
  return done(c, null)
})
