import { base, pathOf, unseen } from '@/core/api/calls'
import * as paths from '../endpoints'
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

/** A whole crew for a ship: asked for by its owner, quoted by an agency, confirmed by the owner. */
export const CrewManningApi = {
  queryManningPacket: (query: { countryId: string; vesselType: string }) =>
    base.post<ManningPackages>(paths.query_Manning_Packet, query, unseen),
  manningPacketCountryList: () => base.get<Nationality[]>(paths.manningPacketCountryList, unseen),
  /** What each nationality earns in each rank on a type of ship. */
  queryManningPacketCountrySalary: (query: { vesselType: string }) =>
    base.post<(Nationality & { rankSalaryList: RankPay[] })[]>(
      paths.queryManningPacketCountrySalary,
      query,
      unseen,
    ),
  queryManningPacketCountryRankSalary: (query: { vesselType: string; packetId?: string; rank: string }) =>
    base.post<RankNationality[]>(paths.queryManningPacketCountryRankSalary, query, unseen),

  /** Answers the id of the enquiry. */
  saveManningEnquiry: (request: ManningRequest) =>
    base.post<string>(paths.saveManningEnquiry, request, unseen),
  queryManningEnquiryById: (enquiryId: string) =>
    base.get<ManningEnquiry>(paths.queryManningEnquiryById, { parameters: { enquiryId }, ...unseen }),
  saveManningQuotation: (terms: ManningTerms & { enquiryId: string }) =>
    base.post(paths.saveManningQuotation, terms, unseen),
  comfirmManningQuotation: (enquiryId: string) =>
    base.post(paths.comfirmManningQuotation, undefined, { parameters: { enquiryId }, ...unseen }),

  getOrderStatusNumData: () => base.get<StatusCount[]>(paths.queryMyOrderStatusNum, unseen),
  getCrewManningOrderListData: (query: {
    page: { pageNo: number; pageSize: number }
    status: StatusCount['status']
  }) =>
    base.post<{ countList: StatusCount[]; page: { records: ManningEnquiry[]; total: number } }>(
      paths.queryMyOrderStatusList,
      query,
      unseen,
    ),

  /** What it is the card of has been saved by then: a failure would deny that. */
  getCrewingIMCard: (enquiryId: string) =>
    base.get<ManningCardData>(pathOf(paths.crewingIMCard, enquiryId), { errors: false }),
}
