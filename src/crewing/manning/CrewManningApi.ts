import { readAs, send, unseen, withIds } from '@/core/api/calls'
import { money } from '@/kit/prices/money'
import { paths } from '../endpoints'
import { readCrew, type WrittenPackage, type WrittenRow } from './readCrew'
import type {
  ListedEnquiry,
  ManningCardData,
  ManningEnquiry,
  ManningPackages,
  ManningRequest,
  ManningTerms,
  Nationality,
  PaidRank,
  RankNationality,
  RankPay,
  StatusCount,
} from './records'

/** Before anybody has quoted, it may come without its crew. */
type WrittenEnquiry = ListedEnquiry & { enquiryDetailList?: WrittenRow[] }
/** Not every nationality has pay for every rank. */
type WrittenPay = Omit<RankNationality, 'salary' | 'salaryDisplay'> & Partial<Pick<RankNationality, 'salary'>>
type WrittenPackages = Omit<ManningPackages, 'rankPacketList'> & { rankPacketList?: WrittenPackage[] }

/** A whole crew for a ship: asked for by its owner, quoted by an agency, confirmed by the owner. */
export const CrewManningApi = {
  queryManningPacket: (query: { countryId: string; vesselType: string }) =>
    readAs(
      send<WrittenPackages>(paths.query_Manning_Packet, query, unseen),
      ({ rankPacketList = [], ...packages }): ManningPackages => ({
        ...packages,
        rankPacketList: rankPacketList.map((one) => ({
          ...one,
          rankSalaryList: readCrew(one.rankSalaryList),
        })),
      }),
    ),
  manningPacketCountryList: () => send<Nationality[]>(paths.manningPacketCountryList, unseen),
  /** What each nationality earns in each rank on a type of ship, where the server tells all at once. */
  queryManningPacketCountrySalary: (query: { vesselType: string }) =>
    send<(Nationality & { rankSalaryList?: RankPay[] })[]>(
      paths.queryManningPacketCountrySalary,
      query,
      unseen,
    ),
  queryManningPacketCountryRankSalary: (rank: PaidRank) =>
    readAs(send<WrittenPay[]>(paths.queryManningPacketCountryRankSalary, rank, unseen), (nationalities) =>
      nationalities.map(
        ({ salary = '', ...one }): RankNationality => ({
          ...one,
          salary,
          salaryDisplay: salary === '' ? '' : money(salary),
        }),
      ),
    ),

  /** Answers the id of the enquiry. */
  saveManningEnquiry: (request: ManningRequest) => send<string>(paths.saveManningEnquiry, request, unseen),
  queryManningEnquiryById: (enquiryId: string) =>
    readAs(
      send<WrittenEnquiry>(paths.queryManningEnquiryById, { parameters: { enquiryId }, ...unseen }),
      (enquiry): ManningEnquiry => ({ ...enquiry, enquiryDetailList: readCrew(enquiry.enquiryDetailList) }),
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
    send<{ countList?: StatusCount[]; page?: { records?: ListedEnquiry[] } }>(
      paths.queryMyOrderStatusList,
      query,
      unseen,
    ),

  /** What it is the card of has been saved by then: a failure would deny that. */
  getCrewingIMCard: (enquiryId: string) =>
    send<ManningCardData>(withIds(paths.crewingIMCard, enquiryId), { errors: false }),
}
