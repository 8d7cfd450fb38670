/*
 * Takes in what users say of the application and lets them read and continue what they sent. The
 * requests share the `feedback` list in memory: new entries go to its front, and additions are
 * pushed into the entry itself. `ownOf` stands before the detail and the additions, so an entry of
 * somebody else is answered like one that does not exist.
 */
import { type Context, Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { paths } from '@/mybusiness/endpoints'
import type { FeedbackReply, SentFeedback } from '@/mybusiness/feedback/FeedbackApi'
import { sceneOf } from './pictures'
import { newId, sampleId, sampleList } from './records/lists'
import { accounts, findUser, type User } from './records/users'
import { done, pageOf, refused, route } from './reply'
import { signedIn, userOf } from './session'

type FeedbackForm = Pick<SentFeedback, 'feedbackComment' | 'feedbackContent'>
type Added = Required<Pick<FeedbackReply, 'content' | 'pictures'>> & { id: string }

interface KeptReply extends FeedbackReply {
  /** By the operator; the others are the user's own. */
  isAnswer?: boolean
}

interface KeptFeedback extends FeedbackForm {
  id: string
  /** Guests are heard too, but have no list of their own. */
  userId?: string
  createTime: number
  hasNewReply: boolean
  replies: KeptReply[]
}

const DAY = 86_400_000

/** What users said of the application, and of the way a request was sent. Newest first. */
export const feedback = sampleList(() => [...saidBy(accounts.buyer, 0), ...saidBy(accounts.both, 2)])

/**
 * Each call uses two numbers, and `first` keeps them apart: 0 and 1 for the first account, 2 and 3
 * for the second.
 */
function saidBy(account: string, first: number): KeptFeedback[] {
  const userId = findUser(account)?.id
  const reply = {
    author: 'Harborly',
    isAnswer: true,
    content: 'Thank you. The next version sorts quotations by their total, delivery included.',
    pictures: [sceneOf('Sorted by total', 300, 300)],
    createTime: Date.now() - 2 * DAY,
  }
  return [
    {
      id: sampleId('2203850000000009001', first),
      userId,
      feedbackComment: 'Dissatisfied',
      feedbackContent: 'I would like to sort quotations by what they cost in all.',
      createTime: Date.now() - 4 * DAY,
      hasNewReply: true,
      replies: [reply],
    },
    {
      id: sampleId('2203850000000009001', first + 1),
      userId,
      feedbackComment: 'Satisfaction',
      createTime: Date.now() - 20 * DAY,
      hasNewReply: false,
      replies: [],
    },
  ]
}

/**
 * Leaves out the owner's id and the replies, which the detail adds again. `isAnswered` looks for a
 * reply marked `isAnswer`, so a user's own additions do not make it true.
 */
const rowOf = (user: User, { userId: _, replies, ...kept }: KeptFeedback): SentFeedback => ({
  ...kept,
  author: user.name,
  isAnswered: replies.some(({ isAnswer }) => isAnswer),
})

const ownOf = (c: Context, id?: string) =>
  feedback.find((kept) => kept.id === id && kept.userId === userOf(c).id)

export const feedbacks = new Hono()
  .on(...route(shared.targetedFeedback), async (c) => {
    const form = await c.req.json<FeedbackForm>()
    const kept = { id: newId(), userId: signedIn(c)?.id, createTime: Date.now() }
    // `kept` comes after the form, so an `id` or `createTime` in the request cannot replace the
    // one set here.
    feedback.unshift({ ...form, ...kept, hasNewReply: false, replies: [] })
    return done(c)
  })
  .on(...route(paths.sentFeedback), async (c) => {
    const user = userOf(c)
    const rows = feedback.filter(({ userId }) => userId === user.id).map((kept) => rowOf(user, kept))
    return done(c, pageOf(rows, await c.req.json<{ pageNo?: number; pageSize?: number }>()))
  })
  .on(...route(paths.sentFeedbackDetail), (c) => {
    const user = userOf(c)
    const kept = ownOf(c, c.req.param('id'))
    if (!kept) return refused(c, 'There is no such record')
    // Opening the detail counts as reading. This has to come before `rowOf`, which copies the flag
    // into the answer.
    kept.hasNewReply = false
    return done(c, { ...rowOf(user, kept), replies: kept.replies })
  })
  .on(...route(paths.addToFeedback), async (c) => {
    const { id, content, pictures } = await c.req.json<Added>()
    // Stored ids are text and `ownOf` compares strictly, so an id that was sent as a number would
    // not be found without `String`.
    const kept = ownOf(c, String(id))
    if (!kept) return refused(c, 'There is no such record')
    // Pictures alone are not enough, and neither are blanks.
    if (!content.trim()) return refused(c, 'Please write something')
    kept.replies.push({ author: userOf(c).name, content, pictures, createTime: Date.now() })
    return done(c)
  })
