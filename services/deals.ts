/*
 * Records which message a side of a conversation has read last, in a map that other modules can
 * look into.
 */
import { Hono } from 'hono'
import { chatMessageRead } from '@/chat/endpoints'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { accountOfUser } from './chat/accounts'
import { findConversation } from './chat/conversations'
import { onReset } from './records/lists'
import { at, done, refused } from './reply'
import { userOf } from './session'

interface ReadMark {
  conversationId: string
  messageId: string
  sendRole: string
}

/** How far each side of a deal has read, by conversation and role. */
export const readMarks = new Map<string, string>()
onReset(() => readMarks.clear())

export const deals = new Hono()

deals.post(at(BASE_URL, chatMessageRead), async (c) => {
  const { conversationId, messageId, sendRole } = await c.req.json<ReadMark>()
  const { imUserName } = accountOfUser(userOf(c))
  if (!findConversation(conversationId, imUserName)) return refused(c, 'There is no such conversation')
  // The role is part of the key, so the two sides do not overwrite each other. A later mark of the
  // same role replaces the earlier one, whichever message it names.
  readMarks.set(`${conversationId} ${sendRole}`, messageId)
  return done(c, null)
})
