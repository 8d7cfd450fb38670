import { type Context, Hono } from 'hono'
import type { ReceivedReview } from '@/core/api/reviews'
import { paths } from '@/core/settings/ApiEndpoints'
import { accountOfUser } from '../chat/accounts'
import { companies } from '../records/companies'
import { newId, onReset } from '../records/lists'
import { companyOf, type User, users } from '../records/users'
import { done, doneUnless, pageOf, route } from '../reply'
import { userOf } from '../session'
import { type Deal, findDeal } from './deals'
import { earlierReviews } from './earlierReviews'
import { isFinished, orderOf } from './orders'
import { isSide } from './parties'
import { touch } from './steps'

const LEAST_TEXT = 5

/** Here, nothing of it is missing. */
export interface WholeReview extends Required<Omit<ReceivedReview, 'completeTime' | 'email' | 'chatId'>> {
  createTime: number
}

interface Review extends WholeReview {
  /** The order that it is about, or the invitation to write it. */
  about: string
  companyId: string
  userId: string
}

/** As others read it: whoever wrote without a name stays without one. */
const shown = ({ about: _about, companyId: _company, userId: _user, ...review }: Review): WholeReview =>
  review

/** Newest first. */
const reviews: Review[] = []
onReset(() => reviews.splice(0))

const isReviewed = (about: string) => reviews.some((review) => review.about === about)

/** Whether its buyer may still review an order, which is done once and at its end. */
export const isReviewable = (order: Deal) => isFinished(order) && !isReviewed(order.id)

export interface ReviewForm {
  category: string
  review?: string
  priceRating?: number
  qualityRating?: number
  serviceRating?: number
  anonymous?: boolean
  pictures?: string[]
}

const isRating = (value?: number) =>
  Number.isInteger(Number(value) * 2) && Number(value) > 0 && Number(value) <= 5

/** Enters what a user says of a company. Answers what is missing; then nothing has changed. */
export function enterReview(
  user: User,
  { about, companyId }: Pick<Review, 'about' | 'companyId'>,
  form: ReviewForm,
) {
  const { review: text = '', priceRating = 0, qualityRating = 0, serviceRating = 0, anonymous = true } = form
  if (text.trim().length < LEAST_TEXT) return 'Please write a few words'
  if (![priceRating, qualityRating, serviceRating].every(isRating))
    return 'Please rate price, quality and service'
  const company = companyOf(user)
  reviews.unshift({
    id: newId(),
    userId: user.id,
    about,
    companyId,
    priceRating,
    qualityRating,
    serviceRating,
    anonymous,
    review: text,
    rating: toTenths((priceRating + qualityRating + serviceRating) / 3),
    userName: anonymous ? '' : user.name,
    userAvatar: anonymous ? '' : user.avatar,
    userCompanyName: anonymous ? '' : (company?.name ?? ''),
    userCompanyLogoUrl: anonymous ? '' : (company?.logoUrl ?? ''),
    pictures: form.pictures ?? [],
    category: form.category,
    createTime: Date.now(),
  })
  rate(companyId)
  return undefined
}

/** Answers why not, where it cannot be entered. */
export function reviewOrder(user: User, form: ReviewForm & { orderId: string }) {
  // Some businesses name the request, others the quotation.
  const deal = findDeal(form.orderId)
  // What was ordered without a request has no bids.
  const order = deal && (orderOf(deal) ?? deal)
  if (!order || !isSide(order, 'buyer', user)) return 'There is no such order'
  if (!isReviewable(order))
    return isFinished(order) ? 'You have already reviewed this order' : 'The order is not finished yet'
  const refusal = enterReview(user, { about: order.id, companyId: order.seller?.companyId ?? '' }, form)
  if (!refusal) touch(order)
  return refusal
}

const toTenths = (rating: number) => Math.round(rating * 10) / 10

/** How the sample companies were rated at the start. */
const ratings = new Map<string, number>()
onReset(() => ratings.clear())

/** All that has been said of a company, of one line of business or of all: what it comes to is its rating. */
export function saidOf(c: Context | undefined, companyId?: string, line?: string) {
  if (!companyId) return []
  const company = companies.find(({ id }) => id === companyId)
  const earlier = company ? earlierReviews(c, company, ratings.get(companyId) ?? company.rating) : []
  return [...received(companyId, line), ...earlier.filter(({ category }) => !line || category === line)]
}

export function figuresOf(companyId: string) {
  const said = saidOf(undefined, companyId)
  const average = (rated: 'priceRating' | 'qualityRating' | 'serviceRating') =>
    said.reduce((sum, review) => sum + review[rated], 0) / Math.max(said.length, 1)
  const parts = [average('priceRating'), average('qualityRating'), average('serviceRating')]
  const [priceRating = 0, qualityRating = 0, serviceRating = 0] = parts.map(toTenths)
  const rating = toTenths(parts.reduce((sum, part) => sum + part, 0) / parts.length)
  return { rating, priceRating, qualityRating, serviceRating, total: said.length }
}

function rate(companyId: string) {
  const company = companies.find(({ id }) => id === companyId)
  if (!company) return
  if (!ratings.has(companyId)) ratings.set(companyId, company.rating)
  company.rating = figuresOf(companyId).rating
}

export const reviewing = new Hono()

reviewing.on(...route(paths.addOrderReview), async (c) =>
  doneUnless(c, reviewOrder(userOf(c), await c.req.json<ReviewForm & { orderId: string }>())),
)

/** What its buyer has said of an order. */
export function reviewOf(order: Deal) {
  const review = reviews.find(({ about }) => about === order.id)
  return review && shown(review)
}

/** The way to whoever wrote a review, unless without a name. */
function writerOf(reviewId: string) {
  const review = reviews.find(({ id, anonymous }) => id === reviewId && !anonymous)
  const writer = users.find(({ id, isClosed }) => id === review?.userId && !isClosed)
  return writer && { email: writer.email, chatId: accountOfUser(writer).imUserName }
}

/** What a company has received here, of one line of business or of all. */
export const received = (company?: string, line?: string): WholeReview[] =>
  reviews
    .filter(({ companyId, category }) => companyId === company && (!line || category === line))
    .map(shown)

reviewing.on(...route(paths.getCompanyReviewHistory), async (c) => {
  const own = saidOf(c, userOf(c).companyId, c.req.param('line'))
  const reviews = own.map((review) => ({ ...review, ...writerOf(review.id) }))
  return done(c, pageOf(reviews, await c.req.json<{ pageNo?: number; pageSize?: number }>()))
})
