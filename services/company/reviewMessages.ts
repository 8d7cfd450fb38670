/*
 * Presents the reviews that `saidOf` gives for a user's company as a mailbox of that user. The
 * reviews themselves stay as they are: `read` and `deleted` hold only marks, and `messagesOf`
 * works out the list anew for each request. The list, the unread count and the single message all
 * come from it, so a deleted message is missing from all three.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/mybusiness/endpoints'
import type { ReviewMessage } from '@/mybusiness/ReviewMessageApi'
import { accountOfUser, contactOf } from '../chat/accounts'
import { saidOf, type WholeReview, writerOf } from '../market/reviews'
import { companies } from '../records/companies'
import { onReset } from '../records/lists'
import { type User, users } from '../records/users'
import { done, pageOf, route, status } from '../reply'
import { userOf } from '../session'

/** What is older was read before the services started. */
const NEWS = 30 * 86_400_000

/** Each of a company's people reads and deletes for themselves: user and review. */
const read = new Set<string>()
const deleted = new Set<string>()
onReset(() => {
  read.clear()
  deleted.clear()
})

/**
 * The space keeps pairs apart: without it, user 1 with review 23 and user 12 with review 3 would
 * share a mark.
 */
const markOf = (user: User, reviewId: string) => `${user.id} ${reviewId}`

/** Who answers for a review: its writer, or somebody of the company in whose name it stands. */
function senderOf({ id, anonymous, userCompanyName }: WholeReview) {
  const writer = writerOf(id)
  // Comes before the fallbacks, so neither an anonymous review nor one by a closed account is
  // given a colleague as its sender.
  if (anonymous || writer?.isClosed) return {}
  const company = companies.find(({ name }) => name === userCompanyName)
  const isThere = (user: User) => user.companyId === company?.id && !user.isClosed
  // The writer comes first, then the first open account of the company. If there is neither, the
  // company's own contact data are used. `company &&` also keeps `isThere` from matching users
  // without a company when none was found.
  const user = writer ?? (company && users.find(isThere))
  if (user) return { userName: user.name, email: user.email, chatId: accountOfUser(user).imUserName }
  if (!company) return {}
  return { userName: company.contactName, email: company.email, chatId: contactOf(company.name).imUserName }
}

/**
 * A review counts as read by its mark or by its age: at 31 days it needs no mark, at 29 days it
 * does. The sender's fields are spread last, so they win over fields of the same name in the
 * review.
 */
const messagesOf = (c: Context, user: User): ReviewMessage[] =>
  saidOf(c, user.companyId)
    .filter(({ id }) => !deleted.has(markOf(user, id)))
    .map((review) => ({
      ...{ ...review, ...senderOf(review) },
      isRead: read.has(markOf(user, review.id)) || Date.now() - review.createTime > NEWS,
    }))

/** The reviews of a company as mail to each of its people. */
export const reviewMessages = new Hono()

reviewMessages.on(...route(paths.reviewMessages), async (c) =>
  done(c, pageOf(messagesOf(c, userOf(c)), await c.req.json<{ pageNo?: number; pageSize?: number }>())),
)

reviewMessages.on(...route(paths.unreadReviewMessages), (c) =>
  done(c, messagesOf(c, userOf(c)).filter(({ isRead }) => !isRead).length),
)

// Fetching a message does not mark it as read, which takes a request of its own.
reviewMessages.on(...route(paths.reviewMessage), (c) => {
  const message = messagesOf(c, userOf(c)).find(({ id }) => id === c.req.param('id'))
  return message ? done(c, message) : status(c, 404, 'There is no such message')
})

// Both routes do the same and differ only in the set they add to. Marking twice has no further
// effect.
for (const [name, marked] of [
  [paths.readReviewMessage, read],
  [paths.deleteReviewMessage, deleted],
] as const)
  reviewMessages.on(...route(name), async (c) => {
    const { id } = await c.req.json<{ id: string }>()
    marked.add(markOf(userOf(c), id))
    return done(c)
  })
