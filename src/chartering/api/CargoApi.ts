import { type Page, readAs, send, silent, unasked, unseen, withIds } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import type { Sort } from '@/kit/lists/SortOrder'
import { paths } from '../endpoints'
import type { CargoEnquiry, CargoTerms, CommValue, DealTab, Invited, PlaceOfCall } from '../records'
import { getOwn, type PageQuery, withDevice } from './calls'
import { readCargoRecord, readMatches, type WrittenCargo, type WrittenMatches } from './readRecords'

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

/** Of what is on the market. "ALL" sectors. */
export interface MarketQuery {
  vesselType: string
  portId?: string
  laycanFrom?: number | ''
  laycanTo?: number | ''
  sorts: Sort[]
  page: PageQuery
}

/** A cargo that is being posted: ports by their ids, and who posts it. */
export interface CargoForm extends Omit<CargoTerms, 'loadingPort' | 'dischargingPort' | 'deliveryPort'> {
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
  contactNumber?: string
  contactNoCountry?: string
  countryCode?: string
}

/** What a sector's cargo travels under. */
type SectorKey = 'drybulkInfo' | 'tankerInfo' | 'chemicalInfo' | 'gasInfo' | 'containerInfo' | 'UNDEFINED'

export type MatchQuery = Pick<CargoTerms, 'vesselType' | 'charteringType'> & {
  page: PageQuery
} & Partial<Record<SectorKey, Partial<CargoForm>>>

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

/** Cargoes, the vessels that could carry them, and who is asked for an offer. */
export const CargoApi = {
  /** What is on the market, for everybody. */
  getCargoList: (query: MarketQuery) =>
    afterClaim(() =>
      readAs(send<Partial<Page<WrittenCargo>>>(paths.cargoList, withDevice(query), unseen), readPage),
    ),
  /** Also of an own enquiry, and of one in which the reader's company trades. */
  getEnquiryById: (enquiryId: string) =>
    readAs(getOwn<WrittenCargo>(withIds(paths.enquiryDetails, enquiryId)), readCargoRecord),
  updateCargoAnonymous: (enquiry: { id: string; anonymous: boolean }) =>
    send(paths.updateCargoAnonymous, withDevice(enquiry), unseen),

  /** The charterer's own. */
  getMyCargoList: (query: DealFilter & { tag: DealTab; keyword?: string; page: PageQuery }) =>
    afterClaim(() =>
      readAs(
        send<TabCounts & { enquiryList?: WrittenCargo[] }>(paths.getMyCargoList, withDevice(query), unseen),
        ({ enquiryList, ...counts }) => ({ ...counts, enquiryList: enquiryList?.map(readCargoRecord) }),
      ),
    ),
  getCandidatePortForMycargo: () =>
    send<PlaceOfCall[]>(paths.getCandidatePortForMycargo, withDevice({}), silent),
  findMyOpenCargo: (page: PageQuery) =>
    afterClaim(() =>
      readAs(send<OpenCargoes<WrittenCargo>>(paths.findMyOpenCargo, withDevice(page), unseen), readOpen),
    ),
  closeCargoAction: (enquiry: { enquiryId: string }) =>
    send(paths.closeCargoAction, withDevice(enquiry), unseen),

  /** For an owner: those for which the company was asked, and those that fit its vessels. */
  getEnquiryList: (query: { enquiryType?: string; keyword?: string; flag?: 'FT'; page: PageQuery }) =>
    readAs(send<Partial<Page<WrittenCargo>>>(paths.getEnquiryList, query, unseen), readPage),
  /** For guests who look for a cargo. */
  getOpenEnquiryList: (query: Partial<MarketQuery> & { page: PageQuery }) =>
    readAs(send<Partial<Page<WrittenCargo>>>(paths.getOpenEnquiryList, withDevice(query), unseen), readPage),
  /** Those that fit one position of a vessel. */
  getOpenCargoList: (query: {
    vesselType?: string
    vesselId?: string
    openDate?: number
    openPortId?: string
    openPortName?: string
    charteringType: string
    page: PageQuery
  }) =>
    afterClaim(() =>
      readAs(send<OpenCargoes<WrittenCargo>>(paths.getOpenCargoList, withDevice(query), unseen), readOpen),
    ),
  /** "UNKNOWN" when no offer was made yet, "INVITE" when one was asked for. */
  checkOfferStatusOfEnquiry: (enquiryId: string) =>
    send<string>(withIds(paths.checkOfferStatusOfEnquiry, enquiryId), silent),

  /** Names of cargoes that such vessels carry. */
  searchCargoName: (name: string, vesselType: string) =>
    send<{ id: string; cargoName: string }[]>(paths.cargoName, { cargoName: name, vesselType }, unseen),

  matchVessel: (query: MatchQuery) =>
    readAs(send<WrittenMatches>(paths.matchVesselNew, withDevice(query), silent), readMatches),
  /** Posts the cargo, and asks whoever was ticked: maybe nobody. */
  inviteOffer: (enquiry: MatchQuery & CargoForm & { matched: Invited[] }) =>
    send<{ succeed: boolean; enquiryId?: string }>(paths.inviteOfferV3, withDevice(enquiry), unseen),
  matchByEnquiryId: (enquiryId: string) =>
    readAs(getOwn<WrittenMatches>(withIds(paths.matchByEnquiryId, enquiryId)), readMatches),
  matchByVesselId: (vesselId: string) =>
    readAs(getOwn<WrittenCargo[]>(withIds(paths.matchByVesselId, vesselId)), (cargoes) =>
      cargoes.map(readCargoRecord),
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
