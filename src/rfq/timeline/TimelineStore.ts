import { makeAutoObservable, observable, runInAction } from 'mobx'
import { newDate } from '@/common/dates'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { once } from '@/common/once'
import { Pages } from '@/components/lists/Pages'
import { pickInto } from '@/components/media/DocumentUploadSection'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { AttachedFile, TimelineEntry } from '@/core/api/rfq'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_TIMELINE_REFRESH } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { RoleType } from '@/core/roles/roles'
import { ownKey } from '@/core/user/ownKey'
import { forgetSend, type LastSent } from '@/core/user/sends'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { sumOfSaid } from '@/kit/sending/asRead'
import { formInFront, sendOwn } from '@/kit/sending/sent'
import type { OrderDelivery, OrderIds, Trade } from '../trade/Trade'
import { drafts } from './drafts'
import { TimelineUploads } from './TimelineUploads'

export type TimelineFilter = 'ALL' | 'LOGISTICS'

const ANY_FILES = {
  documentTypes: '*/*',
  multipleDocuments: true,
  maxImages: 9,
  maxAllImages: 9,
  maxPhotoSide: 2000,
  changeClearDocuments: true,
  sendsLater: true,
}

/** Milliseconds by which the phone may be wrong about the server's time. */
const COARSE = 5000

const sumOfEntry = ({ content, attachments }: Pick<TimelineEntry, 'content' | 'attachments'>) =>
  sumOfSaid([content, whichFiles(attachments)])

/** What has happened to one order, oldest first. What fails has been told by the request layer. */
export class TimelineStore implements Lasting {
  showType: TimelineFilter = 'ALL'
  /** The server answers with all of them at once. */
  readonly entries = new Pages<TimelineEntry>(() => this.load(), { idOf: ({ id }) => id, more: false })
  /** In lines that deliver; with what is written about it. */
  readonly delivery?: OrderDelivery
  /** The files that were picked last. */
  uploads?: TimelineUploads = undefined
  /** Sellers know an order by their quotation. */
  private readonly id: string
  private readonly side: string

  constructor({ delivery }: Trade, order: OrderIds) {
    const { side, rfqId, quotationId } = order
    this.id = side === RoleType.Seller ? quotationId : rfqId
    this.side = side
    // Without a quotation, nothing is delivered.
    this.delivery = quotationId ? delivery?.(order) : undefined
    makeAutoObservable(this, { delivery: observable.ref, uploads: observable.ref }, { autoBind: true })
  }

  /** Of the delivery alone: comments are kept apart. */
  get read() {
    return this.delivery?.report?.read
  }

  get written() {
    return this.delivery?.report?.written
  }

  takeBack(written: unknown) {
    this.delivery?.report?.takeBack(written)
  }

  /** What is being written. */
  get text() {
    return drafts.get(this.draft) ?? ''
  }

  /** The pictures among them can be leafed through. */
  get attachmentImages() {
    return this.entries.list.flatMap(({ attachments = [] }) => attachments)
  }

  show(showType: TimelineFilter) {
    const isNew = showType !== this.showType
    this.showType = showType
    return isNew ? this.entries.restart() : this.entries.refresh()
  }

  onChangeText(text: string) {
    drafts.set(this.draft, text)
    // What is written next is a comment of its own, also when it says the same as one whose answer was lost.
    if (!text) void forgetSend(this.comments)
  }

  /** Posts what is written. It stays in the bar unless it was taken, and so does what was typed meanwhile. */
  sendTimeline = once(async () => {
    const { text } = this
    if (!text.trim()) return Toast.fail(translate('ME_mybusiness_TimelinePage_Toast_fail'))
    if (!(await this.post({ content: text }))) return
    // What was changed meanwhile is no part of what went out.
    if (this.text.startsWith(text)) runInAction(() => drafts.set(this.draft, this.text.slice(text.length)))
  })

  /** Lets the user choose files, and answers them unless there are none. */
  pick = once(async () => {
    const files = new DocumentsStore(ANY_FILES)
    await pickInto(files)
    if (!files.hasDocuments) return undefined
    const uploads = new TimelineUploads(files, (attachments) => this.post({ attachments }))
    runInAction(() => (this.uploads = uploads))
    return uploads
  })

  deleteTimeline = once(async (id: string) => {
    const answer = await REVIZERodirad.deleteTimeline(id)
    if (!isDone(answer)) return
    const index = this.entries.list.findIndex((entry) => entry.id === id)
    if (index >= 0) runInAction(() => this.entries.remove(index))
  })

  /** They are sent apart from the reports on the same screen. The two sides know an order by ids of different kinds. */
  private get comments() {
    return `timeline ${this.side} ${this.id}`
  }

  /** Over an expired session it waits, and guests see none of it. */
  private get draft() {
    return ownKey(this.comments)
  }

  /** Apart from the comments: the next one would end the question about files whose answer was lost. */
  private get files() {
    return `timeline files ${this.side} ${this.id}`
  }

  /** What happens to an order changes its delivery, too. What is typed there has stores of its own. */
  private async load() {
    void this.delivery?.state.load()
    const answer = await REVIZERodirad.getTimelineList(this.side, this.id, undefined, this.showType)
    return isDone(answer) ? { rows: answer.data ?? [] } : undefined
  }

  private async post(entry: { content?: string; attachments?: AttachedFile[] }) {
    const send = () => REVIZERodirad.sendTimeline(this.side, this.id, entry)
    const find = async ({ record, time }: LastSent) => {
      const { data } = await REVIZERodirad.getTimelineList(this.side, this.id, undefined, 'ALL')
      return data?.some(
        (one) =>
          one.isPoster && sumOfEntry(one) === record && newDate(one.postTime, true).getTime() > time - COARSE,
      )
    }
    const answer = await sendOwn(send, {
      thing: entry.attachments ? this.files : this.comments,
      // A comment is no form. What is typed in the one above it has not gone out.
      form: { ...formInFront(), key: '' },
      adds: true,
      record: sumOfEntry(entry),
      find,
    })
    const isPosted = isDone(answer)
    if (!isPosted) return false
    // What was said of an earlier try no longer holds.
    Toast.clear()
    // Under another filter, the new entry would not be seen.
    runInAction(() => (this.showType = 'ALL'))
    EventBus.publish(EVENT_TIMELINE_REFRESH)
    return true
  }
}
