import { type Page, readAs, send, silent, unseen, withIds } from '@/core/api/calls'
import type { Call } from '@/core/request/serverApi'
import { BusinessType } from '@/core/roles/roles'
import { serverTime } from '@/core/session/serverTime'
import type { Operation } from '@/core/settings/operations'
import { currentUser } from '@/core/user/currentUser'
import { paths } from '../endpoints'
import {
  type CargoEnquiry,
  CargoStatus,
  type CharterDeal,
  type CharteringType,
  type CharterOffer,
  type CharterStatus,
  type DeliveryForm,
  type LiftForm,
  MAY_OFFER,
  type OfferForm,
  type PlaceOfCall,
  type RecapForm,
} from '../records'
import { allDeals, CargoApi, type DealQuery, type TabCounts } from './CargoApi'
import {
  type Ask,
  asOne,
  findRow,
  getOwn,
  orNothing,
  type PageQuery,
  unlessRefused,
  withDevice,
} from './calls'
import {
  besideEnquiry,
  besideOffer,
  readOfferRecord,
  readQuotation,
  united,
  type WrittenOffer,
  type WrittenQuotation,
} from './readRecords'

/** The tabs of the offers that an owner has made, in the order of their counts. */
export const QUOTATION_TABS = ['offered', 'onsub', 'fixed', 'delivered', 'all'] as const
export type QuotationTab = (typeof QUOTATION_TABS)[number]

interface Offers<Offer> {
  offerList?: Offer[]
}

const readOffers = <More extends Offers<WrittenOffer>>({ offerList, ...more }: More) => ({
  ...more,
  offerList: offerList?.map(readOfferRecord),
})

const offerAt = (operation: Operation<'GET'>) => (offerId: string, call?: Call) =>
  readAs(getOwn<WrittenOffer>(withIds(operation, offerId), call), readOfferRecord)

const getMyCargoOffers = (enquiryId: string) =>
  readAs(getOwn<Offers<WrittenOffer>>(withIds(paths.getMyCargoOffers, enquiryId)), readOffers)

const getMyOrderList = (query: DealQuery) =>
  readAs(
    send<TabCounts & Offers<WrittenOffer>>(paths.charteringGetMyOrderList, withDevice(query), unseen),
    readOffers,
  )

/** One of the own offers, or of the invitations to make one: it says how far its deal has come. */
const findMyOrder = (offerId: string, enquiryNo?: string) =>
  findRow(
    (...asked) =>
      readAs(getMyOrderList(allDeals(...asked)), ({ offerList, all }) => ({ rows: offerList, all })),
    (offer) => offer.offerId === offerId,
    enquiryNo,
  )

const queryOfferedList = (query: { tab: QuotationTab; keyword?: string; page: PageQuery }) =>
  readAs(
    send<Partial<Page<WrittenOffer>>>(paths.queryOfferedList, query, unseen),
    ({ content = [], ...page }): Page<CharterOffer> => ({ ...page, content: content.map(readOfferRecord) }),
  )

const soCountOffered = () => send<Partial<Record<QuotationTab, number>>>(paths.soCountOffered, {}, silent)

/** Their pages do not say how many there are. */
const findOffered = (isWanted: (offer: CharterOffer) => boolean, enquiryNo?: string) =>
  findRow(
    (page, keyword) =>
      asOne(async (ask) => {
        const [offers, counts] = await Promise.all([
          ask(() => queryOfferedList({ tab: 'all', keyword, page })),
          ask(() => orNothing(soCountOffered())),
        ])
        return { rows: offers?.content, all: counts?.all }
      }),
    isWanted,
    enquiryNo,
  )

/** An own offer among those that were made: it says whether it can be taken back. */
const findQuotation = (id: string, enquiryNo?: string) =>
  findOffered(({ offerId }) => offerId === id, enquiryNo)

const readQuotationOf = (enquiryId: string, offerId: string, call: Call) =>
  readAs(
    send<WrittenQuotation>(withIds(paths.charteringQuotationDetail, enquiryId, offerId), call),
    readQuotation,
  )

const getOfferById = offerAt(paths.getOfferById)
const getMyCargoOfferDetails = offerAt(paths.getMyCargoOfferDetails)
const getOfferInfo = offerAt(paths.getOfferInfo)

const { STATUS_OPEN, STATUS_NEW_OFFER, STATUS_ON_SUB, STATUS_FIXED, STATUS_DELIVERED, ...closed } =
  CargoStatus
const { STATUS_CANCELLED, STATUS_EXPIRED, STATUS_INVALID } = closed

/** What leads to a deal: a list has its row, everything else the ids alone. */
export interface KnownDeal {
  offerId: string
  enquiryId?: string
  enquiryNo?: string
  /** Read by its owner, and not by the charterer. The messages of a negotiation do not say it. */
  isOrder?: boolean
  row?: Partial<CharterOffer>
}

/** Ship owners post cargoes, too: whether an offer is their own, only their orders tell. */
const mayBeOwn = () => currentUser.userInformation.bizType === BusinessType.ShipOwner.code

/**
 * How an offer stands for the charterer, whom only the cargo tells: while that is open, the offer is among those for it, unless
 * it was withdrawn.
 */
function statusIn(cargo: CargoEnquiry, offerId: string, offer?: CharterOffer): CharterStatus {
  const { cargoStatus = STATUS_OPEN, offerId: accepted } = cargo
  if (cargoStatus !== STATUS_OPEN) return !accepted || accepted === offerId ? cargoStatus : STATUS_INVALID
  if (!offer) return STATUS_CANCELLED
  const { offerStatus = STATUS_NEW_OFFER, expiredTime } = offer
  const hasRunOut = offerStatus === STATUS_NEW_OFFER && expiredTime && expiredTime < serverTime()
  return hasRunOut ? STATUS_EXPIRED : offerStatus
}

/** The row of a cargo also says who carries it: that is another owner, unless it names this offer. */
function askedIn(cargo: CargoEnquiry, offerId: string): Partial<CargoEnquiry> {
  if (cargo.offerId === offerId) return cargo
  const { preStatus, offerUserId, shipownerName, vesselName, ...more } = cargo
  const { offerLaycanFrom, offerLaycanTo, expireTime, chatUnread, ...asked } = more
  return asked
}

async function rowOfCargo(ask: Ask, enquiryId: string, offerId: string, enquiryNo?: string) {
  const cargo = await ask(() => CargoApi.findMyCargo(enquiryId, enquiryNo))
  if (!cargo) return undefined
  const { cargoStatus = STATUS_OPEN } = cargo
  const offers = cargoStatus === STATUS_OPEN ? await ask(() => getMyCargoOffers(enquiryId)) : undefined
  const offer = offers?.offerList?.find((one) => one.offerId === offerId)
  return {
    ...askedIn(cargo, offerId),
    cargoStatus,
    offerStatus: statusIn(cargo, offerId, offer),
    readNew: (offer ?? cargo).readNew,
  }
}

/** Where no list has the deal, what was sent for it shows how far it has come. */
async function rowOfIds(
  ask: Ask,
  enquiryId: string,
  offerId: string,
  isOrder: boolean,
): Promise<Partial<CharterOffer>> {
  const { liftSubTime, recapTime } = (await ask(() => getOfferInfo(offerId))) ?? {}
  if (liftSubTime) return { offerStatus: STATUS_FIXED }
  if (recapTime) return { offerStatus: STATUS_ON_SUB }
  // Whether the charterer has accepted it, nothing tells: then there is nothing to accept.
  if (!isOrder) return {}
  const standing = await ask(() => CargoApi.checkOfferStatusOfEnquiry(enquiryId))
  return { offerStatus: standing === 'UNKNOWN' ? STATUS_CANCELLED : standing }
}

const hasBeenFixed = ({ offerStatus, preStatus }: Partial<CharterOffer>) =>
  [STATUS_FIXED, STATUS_DELIVERED].some((fixed) => fixed === offerStatus) || preStatus === STATUS_ON_SUB

/** What both sides knew before, and for the owner whether the final information has gone out: a fixed deal says neither. */
const moreOfFixed = (enquiryId: string, offerId: string, isOrder: boolean) =>
  asOne(async (ask): Promise<Partial<CharterOffer>> => {
    const [enquiry, quotation] = await Promise.all([
      ask(() => orNothing(CargoApi.getMyCargoDetails(enquiryId, silent))),
      isOrder ? ask(() => unlessRefused(readQuotationOf(enquiryId, offerId, silent))) : undefined,
    ])
    const { finalAmountInfo, deliveryInfos } = quotation ?? {}
    return { ...enquiry, finalAmountInfo, deliveryInfos }
  })

/** What was sent since it was accepted, with the terms that a fixed deal leaves out: the laycan of a voyage, and the remarks. */
const offerOfFixed = (offerId: string) =>
  asOne(async (ask) => {
    const [offered, fixed] = await Promise.all([
      // Without it, the laycan that was asked for would pass for the agreed one.
      ask(() => unlessRefused(getMyCargoOfferDetails(offerId, silent))),
      ask(() => getOfferInfo(offerId)),
    ])
    return united<CharterOffer>(offered, fixed)
  })

const hasEnded = ({ offerStatus }: CharterOffer) =>
  offerStatus === STATUS_EXPIRED || offerStatus === STATUS_CANCELLED

/** Where nothing says what it is, a vessel is hired. */
const typeOf = ({ charteringType = 'TC' }: { charteringType?: CharteringType }) => charteringType

export interface CargoOffers {
  enquiry: CargoEnquiry
  offers: CharterOffer[]
}

/** Offers for a cargo, and the deal that one of them becomes. */
export const OfferApi = {
  /** The terms, for whoever revises them. */
  getOfferById,
  makeOrUpdateOffer: (offer: OfferForm) => send(paths.makeOrUpdateOffer, offer, unseen),
  acceptOffer: (offerId: string) => send(paths.charteringAcceptOffer, withDevice({ offerId }), unseen),
  soWithdrawOffer: (offerId: string) => send(paths.soWithdrawOffer, { offerId }, unseen),
  readNewOffer: (offerIds: string[]) => send(paths.readNewOffer, withDevice({ offerIds }), silent),

  /** For offers that a guest has read. */
  updateToVisitorOrders: () => send(paths.updateToVisitorOrders, undefined, silent),

  uploadRecap: (recap: RecapForm) => send(paths.offerRecapSendAction, { type: 'ON_SUB', ...recap }, unseen),
  liftSubAction: (lift: LiftForm) => send(paths.liftSubAction, withDevice({ type: 'FIX', ...lift }), unseen),
  soDelivery: (delivery: DeliveryForm) => send(paths.soDelivery, { type: 'DELIVE', ...delivery }, unseen),

  /** The owner's side of all deals, invitations too. */
  getMyOrderList,
  findMyOrder,
  getCandidatePortForMyOrder: () => send<PlaceOfCall[]>(paths.getCandidatePortForMyOrder, {}, silent),
  /** The offers that the owner has made. */
  queryOfferedList,
  findQuotation,
  /** The one that holds for a cargo. */
  findQuotationFor: (id: string) =>
    findOffered(({ enquiryId, offerStatus }) => enquiryId === id && offerStatus === STATUS_NEW_OFFER),
  soCountOffered,

  /** A charterer's cargo with all that owners have offered for it. */
  getCargoOffers: (enquiryId: string, enquiryNo?: string) =>
    asOne(async (ask): Promise<CargoOffers> => {
      const [row, details, found] = await Promise.all([
        ask(() => CargoApi.findMyCargo(enquiryId, enquiryNo)),
        ask(() => CargoApi.getMyCargoDetails(enquiryId)),
        ask(() => getMyCargoOffers(enquiryId)),
      ])
      const cargo = united<CargoEnquiry>(row, details)
      const enquiry = { ...cargo, enquiryId, charteringType: typeOf(cargo) }
      const offers = (found?.offerList ?? []).map((offer) => ({
        ...offer,
        // In chats, it hides the charterer.
        anonymous: enquiry.anonymous,
        charteringType: offer.charteringType ?? enquiry.charteringType,
        offerStatus: statusIn(enquiry, offer.offerId, offer),
      }))
      // The server adds some that no owner has made.
      return { enquiry, offers: offers.filter(({ source }) => source !== 'RECOMMEND') }
    }),

  /** What one side reads of a deal, from the offer to the fixed charter. */
  getDeal: ({ offerId, enquiryNo, ...known }: KnownDeal) =>
    asOne(async (ask): Promise<CharterDeal> => {
      const no = enquiryNo ?? known.row?.enquiryNo
      const enquiryId = known.enquiryId || (await ask(() => getOfferById(offerId)))?.enquiryId || ''
      const order = (known.isOrder ?? mayBeOwn()) ? await ask(() => findMyOrder(offerId, no)) : undefined
      const isOrder = known.isOrder ?? Boolean(order)
      const row =
        (isOrder ? order : await rowOfCargo(ask, enquiryId, offerId, no)) ??
        known.row ??
        (await rowOfIds(ask, enquiryId, offerId, isOrder))
      const [enquiry, offer, more] = await Promise.all(
        hasBeenFixed(row)
          ? [
              ask(() => CargoApi.getEnquiryInfo(enquiryId)),
              ask(() => offerOfFixed(offerId)),
              ask(() => moreOfFixed(enquiryId, offerId, isOrder)),
            ]
          : [ask(() => CargoApi.getMyCargoDetails(enquiryId)), ask(() => getMyCargoOfferDetails(offerId))],
      )
      const asked = besideOffer(united<CharterOffer>(row, more, enquiry))
      const deal = united<CharterOffer>(asked, besideEnquiry(offer, isOrder))
      const isOver = isOrder && hasEnded(deal)
      return {
        ...deal,
        enquiryId,
        offerId,
        isOrder,
        charteringType: typeOf(deal),
        companyName: deal.companyName ?? deal.chartererName,
        mayOffer:
          isOver && MAY_OFFER.includes(await ask(() => CargoApi.checkOfferStatusOfEnquiry(enquiryId))),
      }
    }),

  /** An own offer as it was made, with all that has come of it. */
  getQuotation: ({ offerId, ...known }: KnownDeal) =>
    asOne(async (ask): Promise<CharterDeal> => {
      // Its owner may have taken the end back since.
      const { expiredTime, ...listed } = known.row ?? {}
      // Some of these lists say no more than how the offer stands.
      const row = united<CharterOffer>(listed, await ask(() => findQuotation(offerId, listed.enquiryNo)))
      const enquiryId = known.enquiryId || row.enquiryId || ''
      const quotation = await ask(() => readQuotationOf(enquiryId, offerId, unseen))
      const deal = united<CharterOffer>(besideOffer(row), quotation)
      return {
        ...deal,
        enquiryId,
        offerId,
        isOrder: true,
        charteringType: typeOf(deal),
        companyName: deal.companyName ?? deal.chartererName,
        mayOffer: hasEnded(deal) && MAY_OFFER.includes(deal.cargoOfferStatus),
      }
    }),
}
