import { makeAutoObservable } from 'mobx'
import { readTime } from '@/common/dates'
import { unasked } from '@/core/api/calls'
import { type ReceivedReview, reviewsApi } from '@/core/api/reviews'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import type { Call } from '@/core/request/serverApi'
import { serverTime } from '@/core/session/serverTime'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'
import { shownPages } from '../shownPages'

/** A review that the user's company has received, as mail. What its reader has done with it, no server keeps: the phone does. */
export interface ReviewMessage extends ReceivedReview {
  id: string
  isRead: boolean
  isDeleted: boolean
}

type Mark = 'read' | 'deleted'

const PAGE = 10
/** Older ones count as read: on a new phone, nobody wants to go through all of them again. */
const NEWS = 30 * 86_400_000

const markKey = (id: string) => ownKey(`Review ${id}`)

/** Whoever wanted no name has none here, whatever the server says. */
const nameless = {
  userName: undefined,
  userCompanyName: undefined,
  userCompanyLogoUrl: undefined,
  email: undefined,
  chatId: undefined,
}

async function asMessage(review: ReceivedReview): Promise<ReviewMessage> {
  // They come without ids.
  const id = [review.createTime, review.userName].join(' ')
  const mark = await loadValue<Mark>(markKey(id))
  const isOld = serverTime() - (readTime(review.createTime) ?? 0) > NEWS
  return {
    ...review,
    ...(review.anonymous && nameless),
    id,
    isRead: mark === 'read' || isOld,
    isDeleted: mark === 'deleted',
  }
}

async function readMessages(page: number, call?: Call) {
  const { data, ...answer } = await reviewsApi.getCompanyReviewHistory(page, PAGE, '', call)
  return { ...answer, data: { content: await Promise.all((data?.content ?? []).map(asMessage)) } }
}

export const markReview = (id: string, mark: Mark) => saveValue(markKey(id), mark)

/** No call answers a single one. */
export async function findMessage(id: string): Promise<Result<ReviewMessage>> {
  const carryOn = carryingOn()
  const known = new Set<string>()
  for (let page = 1; ; page++) {
    const { data, ...answer } = await carryOn(() => readMessages(page))
    const message = data.content.find((one) => one.id === id)
    // Some servers answer their last page for all that follow.
    const isLast = data.content.length < PAGE || data.content.every((one) => known.has(one.id))
    if (message || !isDone(answer) || isLast) return { ...answer, data: message }
    for (const one of data.content) known.add(one.id)
  }
}

/** Whether there are new ones. */
export async function hasUnread(): Promise<Result<boolean>> {
  const { data, ...answer } = await readMessages(1, unasked)
  return { ...answer, data: data.content.some(({ isRead, isDeleted }) => !isRead && !isDeleted) }
}

/** The reviews of the user's company as mail, which each of its people reads and deletes for themselves. */
export class ReviewMessages {
  readonly pages = shownPages((page) => readMessages(page), {
    isShown: ({ isDeleted }) => !isDeleted,
    idOf: ({ id }) => id,
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  markRead({ id }: ReviewMessage) {
    const { list, replace } = this.pages
    replace(list.map((message) => (message.id === id ? { ...message, isRead: true } : message)))
    void markReview(id, 'read')
  }

  async remove({ id }: ReviewMessage) {
    const { list, replace, refresh } = this.pages
    replace(list.filter((message) => message.id !== id))
    await markReview(id, 'deleted')
    if (!this.pages.list.length) await refresh()
  }
}
