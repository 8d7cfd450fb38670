import { makeAutoObservable, runInAction } from 'mobx'
import { claimGuestRecords } from '@/core/api/guestRecords'
import type { Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import type { Listing } from '../records'

export type Marked = Pick<Listing, 'id' | 'isFavourite'>

/** Which vessels the user follows, by the newest word: a press here, or what the server says since. All hearts agree at once. */
class Hearts {
  /** Another user has others. */
  marks = new Map<string, boolean>()
  /** Which press was the last on each. */
  private pressed = new Map<string, number>()
  private presses = 0
  /** Of a guest: only after the sign-in, and some time later, the server learns whose they are. */
  private unclaimed = new Set<string>()

  constructor() {
    makeAutoObservable<this, 'pressed' | 'presses' | 'unclaimed' | 'claim'>(
      this,
      { heed: false, pressed: false, presses: false, unclaimed: false, claim: false },
      { autoBind: true },
    )
  }

  /** Some servers write 0 and 1. */
  has({ id, isFavourite }: Marked) {
    return Boolean(this.marks.get(id) ?? isFavourite)
  }

  press(id: string, isMarked: boolean) {
    this.marks.set(id, isMarked)
    this.pressed.set(id, ++this.presses)
    if (isMarked && !currentUser.isLogin) this.unclaimed.add(id)
    else this.unclaimed.delete(id)
  }

  /** From then on, they are presses like all others: what is asked for later knows of them. */
  private async claim() {
    const { marks } = this
    await claimGuestRecords()
    if (marks !== this.marks) return
    for (const id of this.unclaimed) this.pressed.set(id, ++this.presses)
    this.unclaimed.clear()
  }

  /** Takes what listings say, but not of a heart that was pressed after they were asked for. */
  async heed<Data>(call: Promise<Result<Data>>, listingsIn: (data: Data) => readonly Marked[] | undefined) {
    const { marks, presses, pressed, unclaimed } = this
    if (currentUser.isLogin && unclaimed.size > 0) void this.claim()
    const isNewer = (id: string) => unclaimed.has(id) || (pressed.get(id) ?? 0) > presses
    const answer = await call
    const listings = (answer.data && listingsIn(answer.data)) ?? []
    runInAction(() => {
      for (const { id, isFavourite } of listings)
        if (isFavourite !== undefined && !isNewer(id)) marks.set(id, isFavourite)
    })
    return answer
  }

  forget() {
    this.marks = new Map()
    this.pressed.clear()
    this.unclaimed.clear()
  }
}

export const hearts = new Hearts()
forgetAtSignOut(hearts.forget)
