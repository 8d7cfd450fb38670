import { randomUUID } from 'expo-crypto'
import { makeAutoObservable, runInAction } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import type { Result } from '@/core/request/ErrorCode'
import { withSendKey } from '@/core/request/sendKey'
import { keepForOwner } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { isDone, isLost, isRefused } from '../answers'

/** Grows when the user of the phone changes. What the last one has sent is no question for the next. */
let users = 0
keepForOwner(() => {
  users++
})

/** `isRepeated`: the same call once more, whose answer was lost. */
type Call = (isRepeated: boolean) => Promise<Result>

/** Sends what books money. While an answer is missing nothing new is sent: the same call asks what became of it. */
export class Sending {
  isUnclear = false
  private last?: Call = undefined
  private running?: Promise<void> = undefined
  /** By it the server knows the same call again. */
  private key = ''
  private user = users

  constructor() {
    makeAutoObservable<this, 'last' | 'running' | 'key' | 'user'>(
      this,
      { last: false, running: false, key: false, user: false },
      { autoBind: true },
    )
  }

  /** A second press while it runs sends nothing. */
  send(call: Call) {
    this.running ??= this.run(call).finally(() => {
      this.running = undefined
    })
    return this.running
  }

  /** The server answers the same call as it did the first time, and books nothing again. */
  async check() {
    if (this.last && this.user === users) await this.send(this.last)
  }

  /** Nobody goes away from a lost answer without being told. */
  leave() {
    void this.tellUnclear()
  }

  private async run(call: Call) {
    this.last = call
    const wasUnclear = this.isUnclear
    if (!wasUnclear) this.key = randomUUID()
    const answer = await withSendKey(this.key, () => call(wasUnclear))
    runInAction(() => {
      this.isUnclear = isLost(answer) || (wasUnclear && !isDone(answer) && !isRefused(answer))
    })
  }

  private async tellUnclear() {
    // What was sent may itself have led away from its screen.
    await this.running
    if (!this.isUnclear || this.user !== users) return
    alerts.show({
      title: translate('lang_tips'),
      message: translate('finance_unclear'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('finance_check'), onPress: () => void this.check().then(this.leave) },
      ],
    })
  }
}
