import type { CrewingStatus } from '@/chat'

/** Whoever sails under it has pay of their own. */
export interface Nationality {
  id: string
  /** Two-letter code. */
  iso: string
  name: string
  nameZh: string
}

/** A nationality with the monthly pay of one rank. */
export interface RankNationality extends Nationality {
  /** Empty where nobody has told it. */
  salary: number | string
  /** The same, to be read. */
  salaryDisplay: string
}

/** What the pay of a rank depends on. */
export interface PaidRank {
  vesselType: string
  /** The size of a ship. An own crew has none. */
  vesselSpecific?: string
  packetId: string
  rank: string
  rankId?: string
}

/** How packages name a nationality. */
export interface CountryInfo {
  id: string
  countryName?: string
  countryNameZh?: string
}

export interface RankPay {
  /** Its key: `CrewTexts` has the words. */
  rank: string
  rankId?: string
  /** US dollars a month for one person, as typed or as the server has it. */
  salary: number | string
}

/** How a package is named that the owner has put together. */
export const OWN_CREW = '-1'

/** Some of the crew: so many people of one rank and one nationality. */
export interface ManningCrewRow extends RankPay {
  num: number
  countryId?: string
  countryInfo?: CountryInfo
  packetId?: string
  vesselType?: string
  vesselSpecific?: string
  country_name?: string
  country_name_ch?: string
}

/** A whole crew, as it is usual on ships of a size. */
export interface ManningPackage {
  packetId: string
  vesselType: string
  vesselSpecific: string
  total: number
  totalMonthly: number
  rankSalaryList: ManningCrewRow[]
}

export interface ManningPackages {
  rankPacketList?: ManningPackage[]
  countryInfo?: CountryInfo
}

/** What an owner asks for. */
export interface ManningRequest {
  vesselType: string
  packetId: string
  vesselSpecific: string
  enquiryDetailList: ManningCrewRow[]
}

/** Paid once. */
export interface ServiceFee {
  serviceFeeName: string
  serviceFeeSalary: number | string
}

/** What an agency answers. */
export interface ManningTerms {
  enquiryDetailList: ManningCrewRow[]
  otherServiceFeeList: ServiceFee[]
  /** Of the agency, a month. */
  monthlyFee: number | string
}

export interface ManningEnquiry
  extends Omit<ManningRequest, 'vesselSpecific'>,
    Partial<Omit<ManningTerms, 'enquiryDetailList'>> {
  id: string
  /** Its number, for people. */
  enquiryNo: string
  status: CrewingStatus
  createdDate: string
  expireDate: string
  /** The owner's user id. */
  createdBy: string
  totalCrew: number
  totalMonthlySalary: number | string
}

/** As the owner's list shows it: without its crew. */
export type ListedEnquiry = Omit<ManningEnquiry, 'enquiryDetailList'>

/** What the card of an enquiry says. */
export interface ManningCardData {
  'Order ID': string
  Status: CrewingStatus
  'Ship Type': string
  'Number of Crew': number
  'Total Monthly Salary': number | string
  /** Of the owner's company or, without one, the owner's user id. */
  CompanyId: string
}

export interface StatusCount {
  status: CrewingStatus | 'ALL'
  total: number
}
