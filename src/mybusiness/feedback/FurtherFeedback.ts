/*
 * Loads one feedback and holds the draft of a further message with its pictures. Sending checks
 * the pictures first, then adds the message, and on success empties the draft, closes the sheet
 * and loads the record again.
 */
import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { sendWritten } from '@/kit/sending/sent'
import { readAsUser } from '../ownCompany'
import { FeedbackApi, type SentFeedback } from './FeedbackApi'

/** One feedback with its answers, and what the user adds to it. */
export class FurtherFeedback implements Lasting {
  readonly feedback = new Loaded((id: string) => readAsUser(() => FeedbackApi.getFeedbackDetail(id)))
  isWriting = false
  content = ''
  readonly pictures = new DocumentsStore({ maxAllImages: 4, maxImages: 4 }, 'upload_pictures', false)

  constructor(private id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  get written() {
    const { isWriting, content, pictures } = this
    return { own: { isWriting, content }, pictures: pictures.written }
  }

  takeBack({ own, pictures }: FurtherFeedback['written']) {
    Object.assign(this, own)
    this.pictures.takeBack(pictures)
  }

  load() {
    return this.feedback.load(this.id)
  }

  setWriting(isWriting: boolean) {
    this.isWriting = isWriting
  }

  setContent(content: string) {
    this.content = content
  }

  send = once(async () => {
    const { id, feedback, pictures } = this
    const content = this.content.trim()
    const fault = fileFault('pictures', pictures)
    if (fault) return Toast.info(fault.message)
    // Documents without a remote address are left out.
    const stored = pictures.documents.flatMap(({ remoteUri }) => remoteUri ?? [])
    const send = () => FeedbackApi.addToFeedback({ id, content, pictures: stored })
    // Counts equal replies, since the user may say the same thing twice. If "Any news?" was there
    // once before, only a second one proves that this message has arrived.
    const timesSaid = (known?: SentFeedback) =>
      known?.replies?.filter((reply) => reply.content === content).length ?? 0
    const before = timesSaid(feedback.data)
    // A failed look counts as 0, which is never more than before, so it does not pass for an
    // arrival.
    const find = async () => timesSaid((await feedback.peek())?.data) > before
    // Leaves text and pictures as they are, so that the user can try again.
    if (!(await sendWritten(send, { adds: true, find }))) return
    this.setContent('')
    pictures.removeAllDocuments()
    this.setWriting(false)
    Toast.success(translate('ME_Thanks_for_your_support'))
    await this.load()
  })
}
