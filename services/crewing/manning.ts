/*
 * Answers the crewing calls: packages and pay for guests, then enquiries, quotations and
 * confirmations for the two sides, and the owner's list with its tabs. Handlers that are given an
 * enquiry's id go through enquiryFor first, which finds the enquiry, its quotation and the side
 * the user is on. Changes to a quotation are left to take, which gets the user and decides whether
 * the step is allowed.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/crewing/endpoints'
import type { ManningRequest, ManningTerms, PaidRank, StatusCount } from '@/crewing/manning/records'
import { dealsOf, findDeal, open } from '../market/deals'
import { isSide, sideOf } from '../market/parties'
import { take } from '../market/steps'
import { done, doneUnless, pageOf, refused, route } from '../reply'
import { userOf } from '../session'
import { ask } from './enquiries'
import { complementIn, nationalities, nationalityOf, nationalityRecord, packagesFor, payOf } from './packages'
import { cardData, enquiryRecord, statusOf } from './records'
import { type Enquiry, isAmount, quotationFor } from './terms'

export const manning = new Hono()

// Packages and pay: guests look at them too.

manning.on(...route(paths.query_Manning_Packet), async (c) => {
  const { countryId, vesselType } = await c.req.json<{ countryId: string; vesselType: string }>()
  const country = nationalityOf(countryId)
  // An unknown country is no error: the caller gets an empty list and no countryInfo.
  if (!country) return done(c, { rankPacketList: [] })
  const { id, name: countryName, nameZh: countryNameZh } = country
  return done(c, {
    rankPacketList: packagesFor(vesselType, country),
    countryInfo: { id, countryName, countryNameZh },
  })
})

manning.on(...route(paths.manningPacketCountryList), (c) => done(c, nationalities.map(nationalityRecord)))

/** Without the pay of each rank, which has to be asked for. */
manning.on(...route(paths.queryManningPacketCountrySalary), (c) =>
  done(c, nationalities.map(nationalityRecord)),
)

manning.on(...route(paths.queryManningPacketCountryRankSalary), async (c) => {
  const { vesselType, packetId, rank } = await c.req.json<PaidRank>()
  const withPay = nationalities.flatMap((country) => {
    // Just the size in packetId counts, so "VLCC-PH" compares all nationalities on a VLCC. For a
    // TANKER master that gives 12200 for PH (11400 * 1.07 = 12198, rounded to 50) and 13450 for
    // IN. An unknown packet falls back to the usual pay.
    const pay = payOf(vesselType, country, complementIn(packetId)).find((each) => each.rank === rank)
    return pay ? [{ ...nationalityRecord(country), salary: pay.salary }] : []
  })
  return done(c, withPay)
})

// Enquiries

const isCrew = ({ enquiryDetailList: crew }: ManningRequest) =>
  Array.isArray(crew) && crew.some(({ num }) => num > 0) && crew.every(({ salary }) => isAmount(salary))

manning.on(...route(paths.saveManningEnquiry), async (c) => {
  const owner = userOf(c)
  const { vesselType, packetId, vesselSpecific, enquiryDetailList } = await c.req.json<ManningRequest>()
  // Copies the four known fields, so anything else in the body stays out of the enquiry.
  const request = { vesselType, packetId, vesselSpecific, enquiryDetailList }
  if (!isCrew(request)) return refused(c, 'An enquiry needs a crew')
  return done(c, ask(owner, request).id)
})

/** For its owner and for the agency, and nobody else. */
function enquiryFor(c: Context, id: unknown) {
  const user = userOf(c)
  const enquiry = findDeal(id)
  // Ids of other kinds of deals can be found too, and must not pass for an enquiry.
  if (enquiry?.kind !== 'crewing.enquiry') return undefined
  const bid = quotationFor(enquiry)
  // The enquiry is asked first; the quotation's sides count when the user has none there, and
  // there may be no quotation yet.
  const side = sideOf(enquiry, user) ?? (bid && sideOf(bid, user))
  return side && { enquiry: enquiry as Enquiry, bid, side, user }
}

/**
 * The same words serve for an id that does not exist and for an enquiry of somebody else, so the
 * answer does not tell them apart.
 */
const UNKNOWN = 'There is no such request'

manning.on(...route(paths.queryManningEnquiryById), (c) => {
  const found = enquiryFor(c, c.req.query('enquiryId'))
  if (!found) return refused(c, UNKNOWN)
  // This GET has an effect: the owner's reading is what lets a changed offer be confirmed.
  open(found.enquiry, found.side)
  return done(c, enquiryRecord(found.enquiry))
})

manning.on(...route(paths.saveManningQuotation), async (c) => {
  const { enquiryId, ...terms } = await c.req.json<ManningTerms & { enquiryId: string }>()
  const found = enquiryFor(c, enquiryId)
  if (!found) return refused(c, UNKNOWN)
  // A quotation still in 'O' gets its first offer; in any other status the terms count as a new
  // quotation, which take may refuse, as it does after confirmation.
  const step = found.bid?.status === 'O' ? 'offer' : 'requote'
  return doneUnless(c, take(found.user, found.bid, step, terms))
})

manning.on(...route(paths.comfirmManningQuotation), (c) => {
  const found = enquiryFor(c, c.req.query('enquiryId'))
  if (!found) return refused(c, UNKNOWN)
  return doneUnless(c, take(found.user, found.bid, 'accept'))
})

manning.on(...route(paths.crewingIMCard), (c) => {
  // The id comes from the path here, not the query, and showing the card does not count as reading
  // the offer.
  const found = enquiryFor(c, c.req.param('enquiryId'))
  return found ? done(c, cardData(found.enquiry)) : refused(c, UNKNOWN)
})

// The owner's list

const TABS: StatusCount['status'][] = [
  'ALL',
  'PENDING_QUOTE',
  'PENDING_CONFIRM',
  'QUOTATION_CONFIRMED',
  'EXPIRED',
]

const ownedBy = (c: Context) =>
  dealsOf<ManningRequest>('crewing.enquiry').filter((enquiry) => isSide(enquiry, 'buyer', userOf(c)))

const isUnder = (tab: StatusCount['status']) => (enquiry: Enquiry) =>
  tab === 'ALL' || statusOf(enquiry) === tab

/**
 * Tabs without enquiries are listed with 0. As statusOf gives one status per enquiry, the other
 * four tabs add up to ALL.
 */
const countsOf = (mine: Enquiry[]): StatusCount[] =>
  TABS.map((status) => ({ status, total: mine.filter(isUnder(status)).length }))

manning.on(...route(paths.queryMyOrderStatusNum), (c) => done(c, countsOf(ownedBy(c))))

manning.on(...route(paths.queryMyOrderStatusList), async (c) => {
  const { page, status } = await c.req.json<{
    page?: { pageNo: number; pageSize: number }
    status: StatusCount['status']
  }>()
  const mine = ownedBy(c)
  // The filter comes before the paging, while the counts below use the whole list, so they stay
  // the same whichever tab is open.
  const { content, ...place } = pageOf(mine.filter(isUnder(status)).map(enquiryRecord), page)
  return done(c, { countList: countsOf(mine), page: { ...place, records: content } })
})
