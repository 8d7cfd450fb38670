import {
  listIn,
  type Nested,
  type Page,
  readAs,
  send,
  silent,
  unasked,
  unseen,
  withIds,
} from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import type { FleetVesselRow } from '@/core/api/vessels'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import type { Call } from '@/core/request/serverApi'
import { charteringStatuses } from '@/core/settings/codes'
import type { Sort } from '@/kit/lists/SortOrder'
import { paths } from '../endpoints'
import type {
  CargoEnquiry,
  CargoTerms,
  CharteringType,
  CharterStatus,
  CommValue,
  DealTab,
  Invited,
  PlaceOfCall,
} from '../records'
import { findRow, getOwn, type PageQuery, withDevice } from './calls'
import {
  readCargoRecord,
  readMatches,
  readStatus,
  type WrittenCargo,
  type WrittenMatches,
  type WrittenOffer,
} from './readRecords'

/** Of the lists of one's own deals. What is not chosen stays away. */
export interface DealFilter {
  portIds?: string[]
  vesselTypes?: string[]
  laycanFrom?: number
  laycanTo?: number
}

/** How many deals each tab has, and how much of it is new. */
export interface TabCounts {
  open: number
  onSub: number
  fixed: number
  all: number
  redPoints?: number[]
}

export type DealQuery = DealFilter & { tag: DealTab; keyword?: string; page: PageQuery }

/** Where one of the own deals is looked for. */
export const allDeals = (page: PageQuery, keyword?: string): DealQuery => ({
  tag: charteringStatuses.all,
  keyword,
  page,
})

/** Of what is on the market. "ALL" sectors. */
export interface MarketQuery {
  vesselType: string
  portId?: string
  laycanFrom?: number | ''
  laycanTo?: number | ''
  sorts: Sort[]
  page: PageQuery
}

/** What guests look for. */
export type OpenQuery = Partial<Pick<MarketQuery, 'vesselType' | 'portId'>> & {
  laycanFrom?: number
  laycanTo?: number
  page: PageQuery
}

/** A cargo that is being posted: ports by their ids, and who posts it. */
export interface CargoForm
  extends Omit<
    CargoTerms,
    'charteringType' | 'vesselType' | 'loadingPort' | 'dischargingPort' | 'deliveryPort'
  > {
  loadingPortId?: string
  dischargingPortId?: string
  deliveryPortId?: string
  /** Whether the market shows it. */
  cargoStatus: 'MARKET_ORDER' | 'PRIVATE_ORDER'
  anonymous: boolean
  businessType: CommValue
  companyName?: string
  contactPerson?: string
  email?: string
  phoneNumber?: string
  contactNoCountry?: string
  countryCode?: string
}

/** What a sector's cargo travels under. */
type SectorKey = 'drybulkInfo' | 'tankerInfo' | 'chemicalInfo' | 'gasInfo' | 'containerInfo' | 'UNDEFINED'

/** How much room a dry cargo takes, and how heavy a liquid one is. */
interface MatchedCargo extends Partial<CargoForm> {
  stowageFactor?: string
  density?: string
}

export interface MatchQuery extends Partial<Record<SectorKey, MatchedCargo>> {
  vesselType: string
  charteringType: CharteringType
  page: PageQuery
}

const readPage = ({ content = [], ...page }: Partial<Page<WrittenCargo>>): Page<CargoEnquiry> => ({
  ...page,
  content: content.map(readCargoRecord),
})

interface OpenCargoes<Cargo> {
  openCargos?: Cargo[]
  total?: number
}

const readOpen = ({ openCargos, ...page }: OpenCargoes<WrittenCargo>): OpenCargoes<CargoEnquiry> => ({
  ...page,
  openCargos: openCargos?.map(readCargoRecord),
})

interface CargoName {
  id: string
  cargoName: string
}

const getMyCargoList = (query: DealQuery) =>
  afterClaim(() =>
    readAs(
      send<TabCounts & { enquiryList?: WrittenCargo[] }>(paths.getMyCargoList, withDevice(query), unseen),
      ({ enquiryList, ...counts }) => ({ ...counts, enquiryList: enquiryList?.map(readCargoRecord) }),
    ),
  )

/** The answer need not have a code. */
const myOpenCargoes = (call: () => Promise<Result<Partial<Nested<OpenCargoes<WrittenCargo>>>>>) =>
  afterClaim(async (): Promise<Result<OpenCargoes<CargoEnquiry>>> => {
    const { data: reply, ...answer } = await call()
    if (!isDone(answer)) return answer
    return reply?.data?.openCargos ? { ...answer, data: readOpen(reply.data) } : failure()
  })

/** Older operations, which no page reads. */
const olderApi = {
  cargoListCount: (id: string) => send<object>(withIds(paths.cargoListCount, id), silent),
  cargoList: (query: object) =>
    readAs(send<Partial<Page<WrittenCargo>>>(paths.cargoList, query, unseen), ({ content }) => content),
  enquiryDetails: (enquiryId: string) => send<WrittenCargo>(withIds(paths.enquiryDetails, enquiryId)),
  invitedVesselList: (enquiryId: string) => send<object>(withIds(paths.invitedVesselList, enquiryId)),
  offerList: (enquiryId: string) => send<object>(withIds(paths.charteringOfferList, enquiryId)),
  offerListByEnquiryId: (enquiryId: string) => send<object>(withIds(paths.offerListByEnquiryId, enquiryId)),
  offerDetail: (offerId: string) => send<WrittenOffer>(withIds(paths.charteringOfferDetail, offerId)),
  offerDetailByOfferId: (offerId: string) => send<WrittenOffer>(withIds(paths.offerDetailByOfferId, offerId)),
  rejectOfferAction: (offer: object) => send<object>(paths.rejectOfferAction, offer),
  /** The own vessels, all at once. */
  getFleet: () => send<FleetVesselRow[]>(paths.getFleetAppSample, { parameters: withDevice({}) }),
}

/** Cargoes, the vessels that could carry them, and who is asked for an offer. */
export const CargoApi = {
  ...olderApi,

  /** What is on the market, for everybody. */
  getCargoList: ({ laycanFrom = '', laycanTo = '', ...query }: MarketQuery) =>
    readAs(
      send<Partial<Page<WrittenCargo>>>(
        paths.getCargoList,
        withDevice({ ...query, laycanFrom, laycanTo }),
        unseen,
      ),
      readPage,
    ),
  getCargoDetails: (enquiryId: string, call?: Call) =>
    readAs(getOwn<WrittenCargo>(withIds(paths.getCargoDetails, enquiryId), call), readCargoRecord),
  getRecommendCargolList: () =>
    readAs(
      send<{ records?: WrittenCargo[] }>(
        paths.getRecommendCargolList,
        withDevice({ pageNo: 1, pageSize: 10 }),
        silent,
      ),
      ({ records = [] }) => records.map(readCargoRecord),
    ),
  updateCargoAnonymous: (enquiry: { id: string; anonymous: boolean }) =>
    send(paths.updateCargoAnonymous, withDevice(enquiry), unseen),

  /** The charterer's own. */
  getMyCargoList,
  /** One of them: it says how far its deal has come. */
  findMyCargo: (enquiryId: string, enquiryNo?: string) =>
    findRow(
      (...asked) =>
        readAs(getMyCargoList(allDeals(...asked)), ({ enquiryList, all }) => ({ rows: enquiryList, all })),
      (cargo) => cargo.enquiryId === enquiryId,
      enquiryNo,
    ),
  getCandidatePortForMycargo: () =>
    send<PlaceOfCall[]>(paths.getCandidatePortForMycargo, withDevice({}), silent),
  findMyOpenCargo: () =>
    myOpenCargoes(() => send(paths.getFindMyOpenCargo, { parameters: withDevice({}), raw: true })),
  findMyOpenCargoNew: (page: PageQuery) =>
    myOpenCargoes(() => send(paths.findMyOpenCargo, withDevice(page), { ...unseen, raw: true })),
  closeCargoAction: (enquiry: { enquiryId: string }) =>
    send(paths.closeCargoAction, withDevice(enquiry), unseen),
  /** What was asked for, for both sides of the deal: the second one once it is fixed. */
  getMyCargoDetails: (enquiryId: string, call?: Call) =>
    readAs(getOwn<WrittenCargo>(withIds(paths.getMyCargoDetails, enquiryId), call), readCargoRecord),
  getEnquiryInfo: (enquiryId: string) =>
    readAs(getOwn<WrittenCargo>(withIds(paths.getEnquiryInfo, enquiryId)), readCargoRecord),

  /** For an owner: those for which the company was asked, and those that fit its vessels. */
  getEnquiryList: (query: { enquiryType?: string; keyword?: string; flag?: 'FT'; page: PageQuery }) =>
    readAs(send<Partial<Page<WrittenCargo>>>(paths.getEnquiryList, query, unseen), readPage),
  /** For guests who look for a cargo. */
  getOpenEnquiryList: (query: OpenQuery) =>
    readAs(send<Partial<Page<WrittenCargo>>>(paths.getOpenEnquiryList, query, unseen), readPage),
  /** What an owner makes an offer for. */
  getEnquiryById: (enquiryId: string) =>
    readAs(send<WrittenCargo>(withIds(paths.getEnquiryById, enquiryId), unseen), readCargoRecord),
  /** Those that fit one position of a vessel. */
  getOpenCargoList: (query: {
    vesselType?: string
    vesselId?: string
    openDate?: number
    openPortName?: string
    charteringType: string
    page: PageQuery
  }) =>
    afterClaim(() =>
      readAs(send<OpenCargoes<WrittenCargo>>(paths.getOpenCargoList, withDevice(query), unseen), readOpen),
    ),
  /** One of `MAY_OFFER`, or how the own offer stands. */
  checkOfferStatusOfEnquiry: (enquiryId: string) =>
    readAs(
      send<CharterStatus | 'UNKNOWN'>(withIds(paths.checkOfferStatusOfEnquiry, enquiryId), silent),
      readStatus,
    ),

  /** Names of cargoes that such vessels carry. */
  searchCargoName: (cargoName: string, vesselType: string) =>
    readAs(
      send<CargoName[] | Nested<CargoName[]>>(paths.cargoName, { cargoName, vesselType }, silent),
      listIn,
    ),
  findLastCargoByWords: (cargoName: string, vesselType: string) =>
    readAs(
      send<CargoName[] | Nested<CargoName[]>>(paths.findLastCargoByWords, { cargoName, vesselType }, silent),
      listIn,
    ),

  matchVessel: (query: MatchQuery) =>
    readAs(send<WrittenMatches>(paths.matchVesselNew, query, silent), readMatches),
  /** Posts the cargo, and asks whoever was ticked: maybe nobody. */
  inviteOffer: (enquiry: MatchQuery & CargoForm & { matched: Invited[] }) =>
    send<{ succeed: boolean }>(paths.inviteOfferV3, withDevice(enquiry), unseen),
  matchByEnquiryId: (enquiryId: string) =>
    readAs(getOwn<WrittenMatches>(withIds(paths.matchByEnquiryId, enquiryId)), readMatches),
  matchByVesselId: (vesselId: string) =>
    readAs(getOwn<WrittenCargo[]>(withIds(paths.matchByVesselId, vesselId)), (cargoes) =>
      cargoes.map((cargo) => ({
        ...readCargoRecord(cargo),
        // Some of these rows name the charterer as others do an owner.
        enquiryUserId: cargo.enquiryUserId || cargo.offerUserId,
      })),
    ),
  addToEnquiry: (invitation: {
    enquiryId: string
    vesselId: string
    // The server spells them so.
    shiponwerId: string
    shiponwerName?: string
    source: string
  }) => send(paths.addToEnquiry, withDevice(invitation), unseen),

  getNumbers: () =>
    send<{ shipOwners?: number; openTonnages?: number; openCargoes?: number }>(paths.getNumbers, silent),
  /** How many own deals have something new, on either side. */
  charteringRedCount: () =>
    send<{ myOrderRedCnt: number; myCargoRedCnt: number }>(paths.charteringRedCount, withDevice({}), {
      ...unasked,
    }),
}
