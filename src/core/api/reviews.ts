import type { Call } from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { type Page, readAs, send, unasked, unseen, withIds } from './calls'

/** An invitation to review a company. */
export interface ReviewInvitation {
  invitationId: string
  companyId: string
  companyName?: string
  companyLogoUrl?: string
  createTime?: number
}

/** Somebody at another company, who can be asked for a review. */
export interface BusinessPartner {
  /** Which company is to be reviewed. */
  companyId: string
  name: string
  email: string
  companyName: string
  contactNumber: string
}

/** Of a company, after a deal with it. */
export interface CompanyReview {
  /** Its ticket. */
  id: string | null
  categoryName: string
  companyId: string | null
  companyName: string | null
  userCompanyName: string
  /** Epoch milliseconds. */
  completeTime: number
  orderId: string | null
  priceRating: number
  qualityRating: number
  serviceRating: number
  review: string
  userId?: string
  userCompanyId?: string
}

/** What somebody says of a company. Only some servers tell who, and rate price, quality and service apart. */
export interface ReceivedReview {
  id?: string
  userName?: string
  userAvatar?: string
  anonymous?: boolean
  userCompanyName?: string
  userCompanyLogoUrl?: string
  /** Old ones have none. */
  rating?: number
  priceRating?: number
  qualityRating?: number
  serviceRating?: number
  review: string
  pictures: string[]
  category?: string
  createTime?: number | string
  /** Some servers have this time alone. */
  completeTime?: number | string
  /** How its writer can be reached, where that is known. */
  email?: string
  chatId?: string
}

/** Some servers have another name for the logo. */
export type WrittenReview = Partial<ReceivedReview> & { logo?: string }

export const readReview = ({ logo, ...review }: WrittenReview): ReceivedReview => ({
  ...review,
  review: review.review ?? '',
  pictures: review.pictures ?? [],
  userCompanyLogoUrl: review.userCompanyLogoUrl || logo,
})

interface FeedbackInvitations {
  /** Shown in turn. */
  entryDescriptions?: { entryDescriptionEN: string; entryDescriptionCN: string }[]
  /** "Inactive": none shows. */
  entryStatus?: string
  /** How many screens of a list lie between two. */
  afterSlideScreens?: number
}

export const reviewsApi = {
  /** Answers with the addresses that had been invited before. */
  inviteByEmails: (form: { emailList: string[] }) => send<string[]>(paths.inviteByEmails, form),
  /** Of one line of business, or of all. */
  getCompanyReviewHistory: (pageNo: number, pageSize: number, kind = '', call: Call = unseen) =>
    readAs(
      send<Partial<Page<WrittenReview>>>(
        withIds(paths.getCompanyReviewHistory, kind),
        { pageNo, pageSize },
        call,
      ),
      ({ content = [], total }) => ({ content: content.map(readReview), total }),
    ),
  queryForReview: (pageNo: number, pageSize: number) =>
    send<Partial<Page<ReviewInvitation>>>(paths.queryForReview, { pageNo, pageSize }, unseen),
  /** The same invitations and reviews as the general services have them. `page` counts from 1. */
  getCompaniesForReview: (companyId: string, page: number, limit: number) =>
    send<Partial<Page<ReviewInvitation>>>(paths.getCompaniesForReview, {
      ...unseen,
      parameters: { companyId, offset: page, limit },
    }),
  getReviewHistory: (companyId: string, page: number, limit: number) =>
    readAs(
      send<WrittenReview[]>(paths.getReviewHistory, {
        ...unseen,
        parameters: { companyId, offset: page, limit },
      }),
      (rows) => rows.map(readReview),
    ),
  /** Answers with the addresses that had been invited before. */
  inviteForReview: (partners: BusinessPartner[]) => send<string[]>(paths.inviteForReview, partners),
  createReview: (review: CompanyReview) => send(paths.createReview, review),
  addCompanyReview: (review: object) => send(paths.addCompanyReview, review, unseen),
  /** Of a finished order. */
  addOrderReview: (review: object) => send(paths.addOrderReview, review, unseen),
  /** Whether the user, or a guest, was content with how a request was sent. */
  targetedFeedback: (feedback: object) => send(paths.targetedFeedback, feedback),
  feedbackInvitations: () => send<FeedbackInvitations>(paths.feedbackInvitations, unasked),
}
