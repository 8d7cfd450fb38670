/*
 * Answers the phone's requests about push messages: the list, its pages, the unread count and
 * marking as read. What is shown goes through shownTo, which copies the caller's messages with
 * their content in the caller's language, while readPush works on the stored ones.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { notifications } from './records/notifications'
import { route } from './reply'
import { languageOf, userOf } from './session'

/** This service has an envelope of its own. */
const answer = (c: Context, data: object = {}) => c.json({ retCode: 200, retMsg: '', ...data })

/** Whatever user id the body names, the messages are the caller's own. */
const messagesOf = (c: Context) => {
  const user = userOf(c)
  return notifications.filter(({ userId }) => userId === user.id)
}

/** As they are read. */
const shownTo = (c: Context) =>
  messagesOf(c).map(({ content, ...message }) => ({
    ...message,
    content: typeof content === 'string' ? content : content(languageOf(c)),
  }))

const unread = (c: Context) => {
  const mine = shownTo(c)
  // The first message goes along with the count, read or not. With no messages it is undefined,
  // and JSON leaves it out.
  return answer(c, { total: mine.filter(({ isRead }) => !isRead).length, pushMessage: mine[0] })
}

export const push = new Hono()

push.on(...route(paths.pushList), (c) => answer(c, { list: shownTo(c) }))

push.on(...route(paths.pushListPage), async (c) => {
  const { pageNo = 1, pageSize = 10 } = await c.req.json<{ pageNo?: number; pageSize?: number }>()
  const mine = shownTo(c)
  // Page 2 of size 10 is slice(10, 20), while the total counts the messages of all pages.
  return answer(c, { total: mine.length, list: mine.slice((pageNo - 1) * pageSize, pageNo * pageSize) })
})

push.on(...route(paths.readPush), async (c) => {
  const { ids } = await c.req.json<{ ids: string[] }>()
  // This must use messagesOf: isRead set on the copies from shownTo would be lost.
  for (const message of messagesOf(c)) if (ids.includes(message.id)) message.isRead = true
  return answer(c)
})

push.on(...route(paths.unread), unread)
push.on(...route(paths.unreadV2), unread)
push.on(...route(paths.unreadAll), unread)
