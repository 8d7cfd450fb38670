import { base, business, pathOf, silent } from '@/core/api/calls'
import type { HomeRows } from '@/core/api/lists'
import type { Result } from '@/core/request/ErrorCode'
import * as paths from './endpoints'

export interface JobPreference {
  firstPrefRank: string
  firstPrefVesselType: string
  secondPrefRank?: string
  secondPrefVesselType?: string
  dateOfAvailability?: string
  /** US dollars a month. */
  expectedSalary?: number
}

export interface CrewCV {
  id: string
  userId: string
  saved: 0 | 1
  showDownloadBtn: 0 | 1 | boolean
  /** Posted by an agency on the seafarer's behalf. */
  isAgency: boolean
  avatarUrl?: string
  companyLogoUrl?: string
  companyContactEmail?: string
  companyContactDialingCode?: string
  companyContactPhoneNo?: string
  firstName: string
  middleName?: string
  lastName: string
  gender: string
  occupation?: string
  /** Holds "*" where the server masks it. */
  dateOfBirth: string
  /** The dialling code follows an underscore. */
  countryCode: string
  mobileNumber: string
  email: string
  countryValue: string
  nationality: string
  maritalStatus: string
  validUsVisa: 0 | 1
  height: number
  weight: number
  nearestAirport: string
  residentialAddress: string
  crewUserJobPreference?: JobPreference
  cvDocuments: { documentName: string; documentType: string; documentUrl: string }[]
  crewCvExperience: {
    id: string
    rank: string
    startDate: string
    endDate?: string
    subExperience: { vesselName: string; dwt: number; engineType: string; rank: string }[]
  }[]
  crewCvCertificates: {
    id: string
    documentType: string
    documentName: string
    documentNumber: string
    issuingCountryName: string
    issueDate: string
    expiryDate: string
  }[]
  crewCvEducation: {
    id: string
    institutionName: string
    qualification: string
    major: string
    graduationYear: string
  }[]
}

export interface Job {
  id: string
  /** 0 when it may not be extended again. */
  extend: number
  rankValueId: string
  vesselTyId: string
  /** Joined by commas. */
  preferredNationalityIds?: string
  joiningDate: string
  proposedSalary: string
  proposedMaxSalary?: string
  negotiable: boolean
  validUsVisa: boolean
  jobDesc: string
  [field: string]: unknown
}

export interface RankChoice {
  job_rank_value: string
  job_rank_value_id: string
}

/** The job service wraps its own reply in the envelope. */
type JobReply<Data = unknown> = Result<Data> & { message?: string }

interface CompanyQuery {
  bizType: string
  categoryCode: string
  pagination: { pageSize: number; pageIndex: number }
}

const jobPaths: Record<string, string | undefined> = {
  expired: paths.getExpiredJobs,
  closed: paths.getClosedJobs,
}

const unseen = { loading: false }
const isGiven = (value: unknown) => value === 0 || Boolean(value)

/** Read raw, since these refuse guests: that must not end a session. */
async function opened<Data>(answer: Promise<Result<Result<Data>>>): Promise<Result<Data>> {
  const { data, ...failure } = await answer
  return data ?? failure
}

export const CrewingApi = {
  /** Fields that are empty are left out; 0 is not empty. */
  getCrewCV: (query: Record<string, unknown>) => {
    const parameters = Object.fromEntries(Object.entries(query).filter(([, value]) => isGiven(value)))
    return business.get<HomeRows>(paths.getAllCrewCV, { parameters, ...silent })
  },
  /** The first entry is the CV. */
  getCVDetail: (cvId: string) => business.get<CrewCV[]>(pathOf(paths.getCVDetail, cvId)),
  getSavedCvs: (keyword: string, limit: number, offset: number) =>
    business.post<CrewCV[]>(paths.getSavedCvs, { savedStatus: 1, q: keyword, limit, offset }),
  /** `ids` is the JSON text of a record with the list. */
  savedCVs: (ids: string) => business.post<JobReply>(paths.savedCVs, { batch: ids }, silent),
  unsavedCVs: (ids: string) => business.post<JobReply>(paths.unsavedCVs, { batch: ids }, silent),
  getRecommendedCvs: (offset: number, limit: number, rank?: string) => {
    const parameters = { offset, limit, rank: rank || undefined }
    return opened(business.get<Result<CrewCV[]>>(paths.getRecommendedCvs, { parameters, raw: true }))
  },
  getRanksOfPostJobs: () =>
    opened(business.get<Result<RankChoice[]>>(paths.getRanksOfPostJobs, { raw: true, ...unseen })),
  /** `bannerName` is JSON text. */
  getCrewingBanner: () =>
    base.get<{ bannerUrl: string; bannerName: string }[]>(paths.getCrewingBanner, silent),

  getPostedJobs: (status: string, showNationality: number, keyword: string, limit: number, offset: number) =>
    business.post<Job[]>(jobPaths[status] ?? paths.getOpenJobs, {
      status,
      showNationality,
      q: keyword,
      limit,
      offset,
    }),
  getMyJobs: (action: '/jobExtend' | '/jobClosed' | '/jobDeleted', batch: string) =>
    business.post<JobReply>(paths.getMyJobs + action, { batch }),
  getJobDetail: (jobId: string) => business.get<JobReply<Job>>(pathOf(paths.getJobDetail, jobId)),
  /** "Vessel Type", "Crew Rank" or "Nationality". */
  getTypeData: (type: string) =>
    business.get<JobReply<{ id: string; value: string }[]>>(paths.getTypeData, {
      parameters: { type },
      ...unseen,
    }),

  getCrewCourse: (query: { categoryId: string; pageSize: number; startPage: number; isProduct: number }) =>
    business.post<HomeRows>(paths.getCrewCourse, query, silent),
  getCrewManning: (query: CompanyQuery) => business.post<HomeRows>(paths.getCrewManning, query, silent),
  getCrewCenter: (query: CompanyQuery) => business.post<HomeRows>(paths.getCrewCenter, query, silent),
}
