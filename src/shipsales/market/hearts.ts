import { makeAutoObservable, runInAction } from 'mobx'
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

  constructor() {
    makeAutoObservable<this, 'pressed' | 'presses'>(
      this,
      { heed: false, pressed: false, presses: false },
      { autoBind: true },
    )
  }

  has({ id, isFavourite }: Marked) {
    return this.marks.get(id) ?? isFavourite
  }

  press(id: string, isMarked: boolean) {
    this.marks.set(id, isMarked)
    // A guest follows her on this phone alone, and the server may learn whose that is after the next list.
    const mayComeLate = isMarked && !currentUser.isLogin
    this.pressed.set(id, mayComeLate ? Number.POSITIVE_INFINITY : ++this.presses)
  }

  /** Takes what listings say, but not of a heart that was pressed after they were asked for. */
  async heed<Data>(call: Promise<Result<Data>>, listingsIn: (data: Data) => readonly Marked[] | undefined) {
    const { marks, presses } = this
    const answer = await call
    const listings = (answer.data && listingsIn(answer.data)) ?? []
    runInAction(() => {
      for (const { id, isFavourite } of listings)
        if (isFavourite !== undefined && (this.pressed.get(id) ?? 0) <= presses) marks.set(id, isFavourite)
    })
    return answer
  }

  forget() {
    this.marks = new Map()
    this.pressed.clear()
  }
}

export const hearts = new Hearts()
forgetAtSignOut(hearts.forget)
