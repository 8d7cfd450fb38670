import { Hono } from 'hono'
import type { ReceivedReview } from '@/core/api/reviews'
import * as paths from '@/core/settings/ApiEndpoints'
import { companies } from '../records/companies'
import { onReset } from '../records/lists'
import { companyOf, type User } from '../records/users'
import { at, done, doneUnless, pageOf } from '../reply'
import { userOf } from '../session'
import { type Deal, findDeal } from './deals'
import { isFinished, orderOf } from './orders'
import { isSide } from './parties'
import { touch } from './steps'

const LEAST_TEXT = 5

interface Review extends ReceivedReview {
  orderId: string
  companyId: string
}

/** Newest first. */
const reviews: Review[] = []
onReset(() => reviews.splice(0))

/** Whether its buyer may still review an order, which is done once and at its end. */
export const isReviewable = (order: Deal) =>
  isFinished(order) && !reviews.some(({ orderId }) => orderId === order.id)

interface Form {
  orderId: string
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

function review(user: User, form: Form) {
  // Some businesses name the request, others the quotation.
  const deal = findDeal(form.orderId)
  // What was ordered without a request has no bids.
  const order = deal && (orderOf(deal) ?? deal)
  if (!order || !isSide(order, 'buyer', user)) return 'There is no such order'
  if (!isReviewable(order))
    return isFinished(order) ? 'You have reviewed this order already' : 'The order is not finished yet'
  const { review: text = '', priceRating = 0, qualityRating = 0, serviceRating = 0, anonymous = true } = form
  if (text.trim().length < LEAST_TEXT) return 'Please write a few words'
  if (![priceRating, qualityRating, serviceRating].every(isRating))
    return 'Please rate price, quality and service'
  const company = companyOf(user)
  const companyId = order.seller?.companyId ?? ''
  touch(order)
  reviews.unshift({
    ...{ orderId: order.id, companyId, priceRating, qualityRating, serviceRating, anonymous, review: text },
    rating: Math.round(((priceRating + qualityRating + serviceRating) / 3) * 10) / 10,
    userName: anonymous ? '' : user.name,
    userAvatar: anonymous ? '' : user.avatar,
    userCompanyName: anonymous ? '' : (company?.name ?? ''),
    userCompanyLogoUrl: anonymous ? '' : (company?.logoUrl ?? ''),
    pictures: form.pictures ?? [],
    category: form.category,
    createTime: Date.now(),
  })
  rate(companyId)
}

/** How many reviews a sample company had before: a new one moves its rating, but does not make it. */
const EARLIER = 9
const ratings = new Map<string, number>()
onReset(() => ratings.clear())

function rate(companyId: string) {
  const company = companies.find(({ id }) => id === companyId)
  if (!company) return
  const before = ratings.get(companyId) ?? company.rating
  ratings.set(companyId, before)
  const own = reviews.filter((entry) => entry.companyId === companyId)
  const sum = own.reduce((total, { rating }) => total + rating, before * EARLIER)
  company.rating = Math.round((sum / (own.length + EARLIER)) * 10) / 10
}

const mall = (name: string, rest?: string) => at(paths.MALL_URL, name, rest)

export const reviewing = new Hono()

reviewing.post(mall(paths.addOrderReview), async (c) =>
  doneUnless(c, review(userOf(c), await c.req.json<Form>())),
)

/** What its buyer has said of an order. */
export const reviewOf = (order: Deal): ReceivedReview | undefined =>
  reviews.find(({ orderId }) => orderId === order.id)

/** What a company has received, of one line of business or of all. */
export const received = (company?: string, line?: string): ReceivedReview[] =>
  reviews
    .filter(({ companyId, category }) => companyId === company && (!line || category === line))
    .map(({ orderId: _order, companyId: _company, ...review }) => review)

reviewing.post(mall(paths.getCompanyReviewHistory, '/:line?'), async (c) => {
  const own = received(userOf(c).companyId, c.req.param('line'))
  return done(c, pageOf(own, await c.req.json<{ pageNo?: number; pageSize?: number }>()))
})
