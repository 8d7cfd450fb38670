import { isDone } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { forgetAtSignOut } from '@/core/user/userData'
import { formInFront } from '@/kit/sending/sent'
import { SNPApi } from '../SNPApi'
import { hearts, type Marked } from './hearts'
import { offerService } from './offerService'

/** Milliseconds that a list of favourites waits for what was just pressed. */
const PATIENCE = 3000

interface Press {
  isMarked: boolean
  page: ReturnType<typeof formInFront>
}

/** The last press on each heart, until the server has answered. */
const presses = new Map<string, Press>()
forgetAtSignOut(() => presses.clear())

/** When the server knows all presses, or is late. */
let settled: Promise<unknown> = Promise.resolve()

/** The heart does not wait for the server, and goes back where that refuses. */
export async function toggleFavourite(listing: Marked) {
  const { id } = listing
  const before = hearts.has(listing)
  const isUnderWay = presses.has(id)
  presses.set(id, { isMarked: !before, page: formInFront() })
  hearts.press(id, !before)
  // The call before this one has to arrive first.
  if (isUnderWay) return
  const telling = tell(id, before)
  const late = new Promise((resolve) => setTimeout(resolve, PATIENCE))
  settled = Promise.race([Promise.all([settled, telling]), late])
  await telling
}

async function tell(id: string, before: boolean) {
  const { marks } = hearts
  let held = before
  let isGivenUp = false
  while (presses.get(id)?.isMarked === !held) {
    const answer = await SNPApi.addOrCancelFavouriteEnquiryForm(id, held ? 0 : 1)
    // Another user has signed in meanwhile.
    if (marks !== hearts.marks) return
    if (!isDone(answer) || !answer.data?.id) break
    isGivenUp = held
    held = !held
  }
  const page = presses.get(id)?.page
  presses.delete(id)
  // Lists that were asked for on the way may not know of it yet.
  hearts.press(id, held)
  if (isGivenUp && page) void offerService(page.isInFront)
}

/** For the list of favourites, which is not to overtake a heart that was pressed before. */
export const afterHearts = <Answer>(call: () => Promise<Answer>) => after(() => settled, call)
