import { reaction } from 'mobx'
import { StorageManager } from '@/core/storage/StorageManager'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { myChatId } from '../chatAccount'

interface Stored<Value> {
  owner: string
  value: Value
}

/** Something that the phone keeps of a chat account from one run to the next, and for nobody else. */
export class AccountRecord<Value> {
  /** Whose record has been read. Only from then on is anything written. */
  private owner = ''

  constructor(
    private readonly key: string,
    private readonly onLoaded: (value?: Value) => void,
  ) {
    reaction(myChatId, (me) => void this.load(me), { fireImmediately: true })
    forgetAtSignOut(() => {
      this.owner = ''
    })
    keepForOwner(() => void StorageManager.save(key, null))
  }

  save(value: Value) {
    if (this.owner) void StorageManager.save(this.key, { owner: this.owner, value })
  }

  private async load(me: string) {
    this.owner = ''
    if (!me) return
    const stored = await StorageManager.awaitLoad<Stored<Value> | null>(this.key)
    if (myChatId() !== me) return
    this.owner = me
    this.onLoaded(stored?.owner === me ? stored.value : undefined)
  }
}
