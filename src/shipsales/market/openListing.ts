import { observable, runInAction } from 'mobx'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import type { Listing } from '../records'

type Viewed = Pick<Listing, 'id' | 'view'>

/** The vessels that the user has opened, each with how often it has been looked at since. */
const opened = observable.map<string, number>()
forgetAtSignOut(() => opened.clear())

export const wasOpened = ({ id }: Viewed) => opened.has(id)

/** Until the server's own count comes with the next list. */
export const viewsOf = ({ id, view = 0 }: Viewed) => Math.max(view, opened.get(id) ?? 0)

/** The page of a vessel for sale. */
export function openListing(listing: Viewed) {
  runInAction(() => opened.set(listing.id, viewsOf(listing) + 1))
  NavigationService.navigate('SNPVessselDetailScreenNew', { id: listing.id })
}
