import { makeAutoObservable, runInAction } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import type { Listing } from '../records'
import { SNPApi } from '../SNPApi'
import { offerService } from './offerService'

type Marked = Pick<Listing, 'id' | 'isFavourite'>

/** What the user has marked or unmarked since lists and pages were loaded: hearts agree everywhere at once. */
class Favourites {
  private marks = new Map<string, boolean>()
  private underWay = new Set<string>()

  constructor() {
    makeAutoObservable<this, 'underWay'>(this, { underWay: false }, { autoBind: true })
  }

  has({ id, isFavourite }: Marked) {
    return this.marks.get(id) ?? isFavourite
  }

  /** Answers how it stands afterwards. The heart does not wait for the server, and goes back where that refuses. */
  async toggle(listing: Marked): Promise<boolean> {
    const { id } = listing
    // Another user has others: a late answer changes nothing of them.
    const { marks } = this
    const before = this.has(listing)
    if (this.underWay.has(id)) return before
    this.underWay.add(id)
    marks.set(id, !before)
    const answer = await SNPApi.addOrCancelFavouriteEnquiryForm(id, before ? 0 : 1)
    this.underWay.delete(id)
    const hasChanged = isDone(answer) && Boolean(answer.data?.id)
    if (!hasChanged) runInAction(() => marks.set(id, before))
    if (hasChanged && before && marks === this.marks) void offerService()
    return hasChanged ? !before : before
  }

  forget() {
    this.marks = new Map()
    this.underWay.clear()
  }
}

export const favourites = new Favourites()
forgetAtSignOut(favourites.forget)
