import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { serverTime } from '@/core/session/serverTime'
import { forgetAtSignOut } from '@/core/user/userData'
import { asRead } from '@/kit/sending/asRead'
import { askRevise } from '../account/askRevise'
import { loadAccount, loadAccountToAct } from '../loadAccount'
import { readSaid } from '../said'

/** The account that the open chat is about: its cards lead to it. */
class Negotiation {
  /** Its reader has pressed something, which stands on more than is shown. */
  private isActedOn = false
  readonly page = new Loaded((quotationId: string) =>
    (this.isActedOn ? loadAccountToAct : loadAccount)(quotationId),
  )
  private accountId = ''
  private readAt = 0

  constructor() {
    makeAutoObservable<this, 'isActedOn'>(this, { isActedOn: false }, { autoBind: true })
    forgetAtSignOut(() => this.leave(this.accountId))
  }

  /** Of two chats one above the other, the one in sight counts. */
  follow(accountId: string) {
    this.accountId = accountId
    this.readAt = serverTime()
    this.isActedOn = false
    return this.page.load(accountId)
  }

  leave(accountId: string) {
    if (accountId !== this.accountId) return
    this.accountId = ''
    this.page.clear()
  }

  /** A message tells of an account. It may be newer than what was read. */
  hear(time: number) {
    if (this.accountId && time > this.readAt) void this.follow(this.accountId)
  }

  /** What should be changed in the final account is said in the chat below. */
  async askRevise() {
    const read = this.page.data
    this.isActedOn = true
    const answers = asRead(this.page, ({ account }) => readSaid(account))
    if (read && (await askRevise(read.account, answers))) await this.page.reload()
  }
}

export const PANegotidateStore = new Negotiation()
