import type { Context } from 'hono'
import { userNamed } from '../../market/parties'
import { newId, onReset } from '../../records/lists'
import { signedIn } from '../../session'
import type { Posting } from './records'

/** What users, and guests by their phones, have marked or looked at: the newest first. */
interface Mark {
  id: string
  owner: string
  postingId: string
}

const favourites: Mark[] = []
const views: Mark[] = []
/** The offers to look for a vessel: each user gets one. */
const offers = new Map<string, string>()
onReset(() => {
  favourites.splice(0)
  views.splice(0)
  offers.clear()
})

/** A user, or the phone of a guest. */
export const ownerOf = (c: Context, deviceId = '') => signedIn(c)?.id ?? deviceId

const find = (marks: Mark[], owner: string, postingId: string) =>
  marks.find((mark) => mark.owner === owner && mark.postingId === postingId)

function remove(marks: Mark[], mark?: Mark) {
  if (mark) marks.splice(marks.indexOf(mark), 1)
}

export const favouriteOf = (owner: string, postingId: string) => find(favourites, owner, postingId)

/** Answers the mark, also when it has gone by that. */
export function markFavourite(owner: string, postingId: string, isWanted: boolean) {
  const known = favouriteOf(owner, postingId)
  if (!isWanted) remove(favourites, known)
  if (known || !isWanted) return known ?? { id: newId(), owner, postingId }
  const mark = { id: newId(), owner, postingId }
  favourites.unshift(mark)
  return mark
}

/** Somebody has opened the page of a vessel. Answers how many have. */
export function noteView(owner: string, posting: Posting) {
  const known = find(views, owner, posting.id)
  remove(views, known)
  views.unshift(known ?? { id: newId(), owner, postingId: posting.id })
  return ++posting.details.views
}

const markedBy = (marks: Mark[], owner: string) => marks.filter((mark) => owner && mark.owner === owner)

export const favouritesOf = (owner: string) => markedBy(favourites, owner)
export const viewedBy = (owner: string) => markedBy(views, owner)

/** Once, and only to whom it has not been offered. */
export function offerTo(owner: string) {
  if (!owner || offers.has(owner)) return undefined
  const id = newId()
  offers.set(owner, id)
  return id
}

export const hasOffer = (owner: string, id: string) => offers.get(owner) === id

/** What a guest has marked is the user's from the first sign-in on. */
export function claimMarks(userId: string, deviceId: string) {
  for (const marks of [favourites, views])
    for (const mark of marks.filter(({ owner }) => owner === deviceId))
      if (find(marks, userId, mark.postingId)) remove(marks, mark)
      else mark.owner = userId
}

const ACCOUNTS = ['buyer', 'supplier', 'both', 'cargoOwner'] as const

/** These accounts follow vessels of others: taken back, sold and on sale. */
export function markSamples(postings: readonly Posting[]) {
  for (const { id } of ACCOUNTS.map(userNamed)) {
    const others = postings.filter(({ seller }) => seller?.userId !== id)
    const inState = (status: string) => others.filter((posting) => posting.status === status)
    for (const status of ['C', 'Z', 'O'])
      for (const posting of inState(status).slice(0, 2)) markFavourite(id, posting.id, true)
    for (const { id: postingId } of inState('O').slice(1, 5))
      views.unshift({ id: newId(), owner: id, postingId })
  }
}
