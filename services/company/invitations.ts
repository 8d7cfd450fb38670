/*
 * Keeps the invitations to review a company in one list and turns them into reviews. An invitation
 * starts as a sample or comes in through `askForReview`, is shown by `openOf` to the user whose
 * email it carries, and leaves that view once `review` marks it as answered. Reviews after a deal
 * skip the invitations and go straight to `enterReview`, which both ways of reviewing share.
 */
import { type Context, Hono } from 'hono'
import type { BusinessPartner, CompanyReview, ReviewInvitation } from '@/core/api/reviews'
import { paths } from '@/core/settings/ApiEndpoints'
import { enterReview, type ReviewForm, saidOf } from '../market/reviews'
import { outbox } from '../outbox'
import { companies } from '../records/companies'
import { newId, sampleId, sampleList } from '../records/lists'
import { accounts, companyOf, hasEmail, type User, users } from '../records/users'
import { done, doneUnless, pageOf, refused, route } from '../reply'
import { userOf } from '../session'
import { companyWith } from './profiles'

interface Invitation {
  id: string
  /** Who wants to be reviewed. */
  companyId: string
  /**
   * The invited person is known by address alone, which need not belong to a user yet.
   */
  email: string
  time: number
  /**
   * An answered invitation stays in the list, so that `invite` still finds its address as known.
   */
  isAnswered: boolean
}

const DAY = 86_400_000

/** Newest first. */
const invitations = sampleList(() =>
  [
    ['Tide', accounts.buyer],
    ['Seven', accounts.buyer],
    ['Northern', accounts.supplier],
    ['Amber', accounts.cargoOwner],
  ].map(
    ([company = '', email = ''], index): Invitation => ({
      id: sampleId('2203850000000007001', index),
      companyId: companies.find(({ name }) => name.startsWith(company))?.id ?? '',
      email,
      time: Date.now() - (index + 2) * DAY,
      isAnswered: false,
    }),
  ),
)

/** Asks somebody who knows a company, as after a deal with it. */
export const askForReview = (companyId: string, email: string) =>
  void invitations.unshift({ id: newId(), companyId, email, time: Date.now(), isAnswered: false })

/** Nobody reviews the own company, also who joined it after the invitation. */
const openOf = (user: User) =>
  invitations.filter(
    ({ companyId, email, isAnswered }) =>
      !isAnswered && companyId !== user.companyId && hasEmail(user, email),
  )

export const reviewInvitations = new Hono()

const invitationsOf = (user: User) =>
  openOf(user).flatMap(({ id, companyId, time }): ReviewInvitation[] => {
    const company = companyWith(companyId)
    // An invitation whose company cannot be found is left out instead of being shown without a
    // name. A sample has an empty company id when no company name starts with its word.
    if (!company) return []
    const { name: companyName, logoUrl: companyLogoUrl } = company
    return [{ invitationId: id, companyId, companyName, companyLogoUrl, createTime: time }]
  })

reviewInvitations.on(...route(paths.queryForReview), async (c) =>
  done(c, pageOf(invitationsOf(userOf(c)), await c.req.json<{ pageNo?: number; pageSize?: number }>())),
)

/**
 * In these query strings `offset` carries the page number, not a count of rows, and `limit` the
 * page size. Query values are text, hence the conversion.
 */
const askedFor = (c: Context) => {
  const { offset, limit } = c.req.query()
  return { pageNo: Number(offset), pageSize: Number(limit) }
}

reviewInvitations.on(...route(paths.getCompaniesForReview), (c) =>
  done(c, pageOf(invitationsOf(userOf(c)), askedFor(c))),
)

// Only the rows go out here, without the rest of what `pageOf` returns.
reviewInvitations.on(...route(paths.getReviewHistory), (c) =>
  done(c, pageOf(saidOf(c, userOf(c).companyId), askedFor(c)).content),
)

/** Answers with the addresses that had been invited before: they get no second letter. */
function invite(c: Context, emailList: string[]) {
  const company = companyOf(userOf(c))
  if (!company) return refused(c, 'Only companies can be reviewed')
  // The empty list needs its own check, because `every` is true for it. One malformed address
  // refuses the whole request before any letter is printed.
  if (!emailList.length || !emailList.every((email) => /^\S+@\S+\.\S+$/.test(email.trim())))
    return refused(c, 'Please enter valid email addresses')
  // Trimming and lowercasing come before the set, so two spellings of one address that differ only
  // in case or outer spaces get one letter.
  const wanted = [...new Set(emailList.map((email) => email.trim().toLowerCase()))]
  const isColleague = (user: User) =>
    user.companyId === company.id && wanted.some((email) => hasEmail(user, email))
  // A single colleague among the addresses refuses them all, and nobody is invited.
  if (users.some(isColleague)) return refused(c, 'You cannot review your own company')
  // Answered invitations count too. The stored address is lowercased for the comparison because
  // `askForReview` keeps it as it was given, while `wanted` is in lower case already.
  const isKnown = (address: string) =>
    invitations.some(({ companyId, email }) => companyId === company.id && email.toLowerCase() === address)
  // Has to be settled before the loop, since `askForReview` adds to the very list that `isKnown`
  // searches. With three addresses of which one is known, two letters go out and the answer holds
  // the one.
  const known = wanted.filter(isKnown)
  for (const email of wanted.filter((address) => !known.includes(address))) {
    askForReview(company.id, email)
    outbox.print(`To ${email}: ${company.name} invites you to review it`)
  }
  return done(c, known)
}

reviewInvitations.on(...route(paths.inviteByEmails), async (c) =>
  invite(c, (await c.req.json<{ emailList: string[] }>()).emailList),
)

reviewInvitations.on(...route(paths.inviteForReview), async (c) => {
  const partners = await c.req.json<BusinessPartner[]>()
  return invite(
    c,
    partners.map(({ email }) => email),
  )
})

/** One review for each invitation, by whom it went to. */
function review(user: User, form: ReviewForm & { invitationId: string }) {
  // Searching only the user's open invitations covers three cases with one refusal: an id meant
  // for somebody else, one already answered, and one for the company the user has since joined.
  const invitation = openOf(user).find(({ id }) => id === form.invitationId)
  if (!invitation) return 'You have not been invited to review this company, or have done so already'
  const refusal = enterReview(user, { about: invitation.id, companyId: invitation.companyId }, form)
  // Marked only after the review has been accepted, so that somebody who was refused can correct
  // the form and send it again.
  if (!refusal) invitation.isAnswered = true
  return refusal
}

reviewInvitations.on(...route(paths.addCompanyReview), async (c) =>
  doneUnless(c, review(userOf(c), await c.req.json<ReviewForm & { invitationId: string }>())),
)

/** After a deal, of which only the ticket is known here. */
reviewInvitations.on(...route(paths.createReview), async (c) => {
  const { id, orderId, companyId, ...form } = await c.req.json<CompanyReview>()
  const user = userOf(c)
  const company = companyWith(companyId ?? undefined)
  // An id that is null or missing finds no company and gets the same refusal as an unknown one or
  // the user's own.
  if (!company || company.id === user.companyId) return refused(c, 'There is no such company to review')
  // Ties the review to `id` if there is one, else to `orderId`. With neither it gets a new id, so
  // it shares its key with no other review.
  const about = { about: id ?? orderId ?? newId(), companyId: company.id }
  return doneUnless(c, enterReview(user, about, { ...form, category: form.categoryName, anonymous: false }))
})
