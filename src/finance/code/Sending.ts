import { makeAutoObservable, runInAction } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { askForLast, isUnanswered, type Thing, tellLast } from '@/core/user/sends'
import { translate } from '@/i18n/translate'

/** `isRepeated`: the same call once more, whose answer was lost. */
type Call = (isRepeated: boolean) => Promise<Result>

/** Asks what became of the last one, and says so. Nothing can be sent again from here, so that the user is not asked. */
export async function tellWhatBecame(sent: Thing, onDone: (text?: string) => void) {
  const last = await askForLast(sent, false)
  if (last?.became === 'arrived') onDone(last.text)
  if (last?.became === 'unknown') Toast.info(translate('finance_unclear'), Toast.LONG)
  if (last) tellLast(last)
}

/** What a screen with a money action shows while its answer is missing. The question itself outlives the screen. */
export class Sending {
  isDone = false
  private last?: Call = undefined
  private running?: Promise<Result> = undefined

  constructor(
    private thing: string,
    private find: () => Promise<void>,
  ) {
    makeAutoObservable<this, 'last' | 'running'>(this, { last: false, running: false }, { autoBind: true })
  }

  get isUnclear() {
    return isUnanswered(this.thing)
  }

  /** A second press while it runs sends nothing. */
  async send(call: Call) {
    this.last = call
    this.running ??= call(this.isUnclear).finally(() => {
      this.running = undefined
    })
    const answer = await this.running
    runInAction(() => {
      this.isDone = isDone(answer)
    })
  }

  /** The same once more: the server answers it as it did the first time, and books nothing again. */
  check() {
    return this.last ? this.send(this.last) : this.find()
  }

  /** Nobody goes away from a lost answer without being told. */
  leave() {
    void this.tellUnclear()
  }

  private async tellUnclear() {
    // What was sent may itself have led away from its screen.
    await this.running
    if (!this.isUnclear) return
    alerts.show({
      title: translate('lang_tips'),
      message: translate('finance_unclear'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('finance_check'), onPress: () => void this.find().then(this.leave) },
      ],
    })
  }
}
