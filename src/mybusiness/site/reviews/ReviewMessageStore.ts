import { makeAutoObservable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { type ReviewMessage, ReviewMessageApi } from '../../ReviewMessageApi'

const PAGE = 20

/** The reviews of the user's company as mail, which each of its people reads and deletes for themselves. */
export class ReviewMessageStore {
  readonly pages = new Pages(
    async ({ page }) => {
      const answer = await ReviewMessageApi.list(page, PAGE)
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ id }: ReviewMessage) => id },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  async markRead(message: ReviewMessage) {
    if (!isDone(await ReviewMessageApi.markRead(message.id))) return
    const index = this.indexOf(message)
    if (index >= 0) this.pages.replaceAt(index, 1, { ...message, isRead: true })
  }

  async remove(message: ReviewMessage) {
    if (!isDone(await ReviewMessageApi.remove(message.id))) return
    const index = this.indexOf(message)
    if (index >= 0) this.pages.remove(index)
  }

  /** The list may have changed while the server was asked. */
  private indexOf({ id }: ReviewMessage) {
    return this.pages.list.findIndex((message) => message.id === id)
  }
}
