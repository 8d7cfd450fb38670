import { readAs, send, unseen, withIds } from '@/core/api/calls'
import { paths } from '../endpoints'
import type {
  ManningCardData,
  ManningEnquiry,
  ManningPackages,
  ManningRequest,
  ManningTerms,
  Nationality,
  RankNationality,
  RankPay,
  StatusCount,
} from './records'

/** It may come without its crew. */
type WrittenEnquiry = Omit<ManningEnquiry, 'enquiryDetailList'> & Partial<ManningEnquiry>

/** A whole crew for a ship: asked for by its owner, quoted by an agency, confirmed by the owner. */
export const CrewManningApi = {
  queryManningPacket: (query: { countryId: string; vesselType: string }) =>
    send<ManningPackages>(paths.query_Manning_Packet, query, unseen),
  manningPacketCountryList: () => send<Nationality[]>(paths.manningPacketCountryList, unseen),
  /** What each nationality earns in each rank on a type of ship. */
  queryManningPacketCountrySalary: (query: { vesselType: string }) =>
    send<(Nationality & { rankSalaryList: RankPay[] })[]>(
      paths.queryManningPacketCountrySalary,
      query,
      unseen,
    ),
  queryManningPacketCountryRankSalary: (query: { vesselType: string; packetId?: string; rank: string }) =>
    send<RankNationality[]>(paths.queryManningPacketCountryRankSalary, query, unseen),

  /** Answers the id of the enquiry. */
  saveManningEnquiry: (request: ManningRequest) => send<string>(paths.saveManningEnquiry, request, unseen),
  queryManningEnquiryById: (enquiryId: string) =>
    readAs(
      send<WrittenEnquiry>(paths.queryManningEnquiryById, { parameters: { enquiryId }, ...unseen }),
      ({ enquiryDetailList = [], ...enquiry }): ManningEnquiry => ({ ...enquiry, enquiryDetailList }),
    ),
  saveManningQuotation: (terms: ManningTerms & { enquiryId: string }) =>
    send(paths.saveManningQuotation, terms, unseen),
  comfirmManningQuotation: (enquiryId: string) =>
    send(paths.comfirmManningQuotation, undefined, { parameters: { enquiryId }, ...unseen }),

  getOrderStatusNumData: () => send<StatusCount[]>(paths.queryMyOrderStatusNum, unseen),
  getCrewManningOrderListData: (query: {
    page: { pageNo: number; pageSize: number }
    status: StatusCount['status']
  }) =>
    send<{ countList: StatusCount[]; page: { records: ManningEnquiry[]; total: number } }>(
      paths.queryMyOrderStatusList,
      query,
      unseen,
    ),

  /** What it is the card of has been saved by then: a failure would deny that. */
  getCrewingIMCard: (enquiryId: string) =>
    send<ManningCardData>(withIds(paths.crewingIMCard, enquiryId), { errors: false }),
}
