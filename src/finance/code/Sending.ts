import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { alerts } from '@/core/feedback/alerts'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { isUnanswered } from '@/core/user/sends'
import { translate } from '@/i18n/translate'

/** `isRepeated`: the same call once more, whose answer was lost. */
type Call = (isRepeated: boolean) => Promise<Result>

/** What a screen with a money action shows while its answer is missing. The question itself outlives the screen. */
export class Sending {
  isDone = false
  private isChecking = false
  /** The last call, where a code confirms it. */
  private last?: Call = undefined
  private running?: Promise<Result> = undefined
  /** Its user has heard that nobody knows, and may be on the way to look. */
  private isTold = false

  /** `findOut` asks for the last one, its user at last, and goes on with what that brings. */
  constructor(
    private thing: string,
    private findOut: () => Promise<unknown>,
  ) {
    makeAutoObservable<this, 'last' | 'running' | 'isTold'>(
      this,
      { last: false, running: false, isTold: false },
      { autoBind: true },
    )
  }

  get isUnclear() {
    return this.isChecking || isUnanswered(this.thing)
  }

  /** A second press while it runs sends nothing. `countsOnce`: by its code, the server takes it only once. */
  async send(call: Call, countsOnce = true, isRepeated = false) {
    this.last = countsOnce ? call : undefined
    this.isTold = false
    this.running ??= call(isRepeated).finally(() => {
      this.running = undefined
    })
    const answer = await this.running
    runInAction(() => {
      this.isDone = isDone(answer)
    })
  }

  /** What counts once goes out once more by itself. Where that brings no certainty either, its user decides. */
  check = once(async () => {
    this.isChecking = true
    try {
      if (this.last) await this.send(this.last, true, true)
      this.isTold = true
      if (isUnanswered(this.thing)) await this.findOut()
    } finally {
      runInAction(() => {
        this.isChecking = false
      })
    }
  })

  /** Nobody goes away from a lost answer without being told. */
  leave() {
    void this.tellUnclear()
  }

  private async tellUnclear() {
    // What was sent may itself have led away from its screen.
    await this.running
    if (this.isTold || !isUnanswered(this.thing)) return
    alerts.show({
      title: translate('lang_tips'),
      message: translate('finance_unclear'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('finance_check'), onPress: () => void this.findOut() },
      ],
    })
  }
}
