import { reaction } from 'mobx'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { myChatId } from '../chatAccount'

interface Stored<Value> {
  owner: string
  value: Value
}

/** Who chatted here before the user signed in. */
let guest = ''
forgetAtSignOut(() => {
  guest = ''
})

/** The user's chat id, or that of the guest of before. */
export const isOwnId = (id?: string) => Boolean(id) && [myChatId(), guest].includes(id as string)

/**
 * Something that the phone keeps of a chat account from one run to the next, and for nobody else. Guests have a place of
 * their own: one chats by itself as soon as a session has expired, and its user comes back.
 */
export class AccountRecord<Value> {
  /** Whose record has been read. Only from then on is anything written. */
  private owner = ''
  private place = ''
  private readonly placeOfGuest: string

  constructor(
    private readonly key: string,
    private readonly onLoaded: (value?: Value) => void,
  ) {
    this.placeOfGuest = `${key}OfGuest`
    reaction(myChatId, (me) => void this.load(me), { fireImmediately: true })
    forgetAtSignOut(() => {
      this.owner = ''
    })
    keepForOwner(() => {
      for (const place of [key, this.placeOfGuest]) void StorageManager.save(place, null)
    })
  }

  save(value: Value) {
    if (this.owner) void StorageManager.save(this.place, { owner: this.owner, value })
  }

  private async load(me: string) {
    this.owner = ''
    if (!me) return
    const isGuest = !currentUser.isLogin
    if (isGuest) guest = me
    const place = isGuest ? this.placeOfGuest : this.key
    const stored = await StorageManager.awaitLoad<Stored<Value> | null>(place)
    if (myChatId() !== me) return
    this.owner = me
    this.place = place
    this.onLoaded(stored?.owner === me ? stored.value : undefined)
    // The user goes on in the chats of the guest, and the next guest finds nothing of them.
    if (!isGuest) void StorageManager.save(this.placeOfGuest, null)
  }
}
