import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { formInFront } from '@/kit/sending/sent'
import { SNPApi } from '../SNPApi'
import { hearts, type Marked } from './hearts'
import { offerService } from './offerService'

const underWay = new Set<string>()
forgetAtSignOut(() => underWay.clear())

/** The heart does not wait for the server, and goes back where that refuses. */
export async function toggleFavourite(listing: Marked) {
  const { id } = listing
  const { marks } = hearts
  const before = hearts.has(listing)
  if (underWay.has(id)) return
  underWay.add(id)
  hearts.press(id, !before)
  const page = formInFront()
  const answer = await SNPApi.addOrCancelFavouriteEnquiryForm(id, before ? 0 : 1)
  // Another user has signed in meanwhile.
  if (marks !== hearts.marks) return
  underWay.delete(id)
  const hasChanged = isDone(answer) && Boolean(answer.data?.id)
  // Lists that were asked for on the way may not know of it yet.
  hearts.press(id, hasChanged ? !before : before)
  if (hasChanged && before) void offerService(page.isInFront)
}
