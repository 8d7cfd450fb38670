import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/rfq'
import { readAsUser } from '../profile/ownCompany'
import { FeedbackApi } from './FeedbackApi'

/** One feedback with its answers, and what the user adds to it. */
export class FurtherFeedback {
  readonly feedback = new Loaded((id: string) => readAsUser(() => FeedbackApi.getFeedbackDetail(id)))
  isWriting = false
  content = ''

  constructor(private id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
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
    const { id, content } = this
    const send = () => FeedbackApi.addToFeedback({ id, content: content.trim() })
    if (!(await sendWritten(send, { answers: 'nothing' }))) return
    this.setContent('')
    this.setWriting(false)
    Toast.success(translate('ME_Thanks_for_your_support'))
    await this.load()
  })
}
