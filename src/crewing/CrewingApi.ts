import { send, silent, unseen, withIds } from '@/core/api/calls'
import type { HomeRows } from '@/core/api/lists'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import type { Operation } from '@/core/settings/operations'
import type { CrewCV, CvRow, SavedCv } from './cvs/records'
import { paths } from './endpoints'
import type { JobChoice, JobForm, PostedJob, RankChoice } from './jobs/records'

export type JobState = 'opened' | 'expired' | 'closed'
export type JobAction = 'jobExtend' | 'jobClosed' | 'jobDeleted'

interface CompanyPage {
  pageIndex: number
  pageSize: number
}

/** What the lists of the home screen show of a course or a company. */
export interface OfferedRow {
  id: string
  name?: string
  /** Of a course. */
  url?: string
  companyName?: string
  price?: number
  uom?: string
  /** Of a company. */
  logoUrl?: string
  city?: string
  countryName?: string
}

const jobPaths: Record<JobState, Operation<'POST'>> = {
  opened: paths.getOpenJobs,
  expired: paths.getExpiredJobs,
  closed: paths.getClosedJobs,
}

/** The category of all training courses. */
const COURSES = '220392733796204556'

const isGiven = (value: unknown) => value === 0 || Boolean(value)

type Wrapped<Data = unknown> = Partial<Result<Data>> & { message?: string }

/**
 * The crewing service wraps its own answer in the envelope, and a refusal can be in either. Lists have no code of their own;
 * of what changes something, `unsaid` is what it means when there is none.
 */
async function opened<Data>(
  call: Promise<Result<Wrapped<Data>>>,
  unsaid: number = ErrorCode.SUCCESS,
): Promise<Result<Data>> {
  const { data, ...outer } = await call
  const { message, errorCode = isDone(outer) ? unsaid : outer.errorCode, ...inner } = data ?? {}
  return { ...outer, ...inner, errorCode, errorMessage: inner.errorMessage || message || outer.errorMessage }
}

/** It is done only where that service itself says so. */
const performed = (call: Promise<Result<Wrapped>>) => opened(call, ErrorCode.NETWORK_UNKNOWN_ERROR)

/** CVs, jobs and what the first screen shows. Crew manning has an API of its own. */
export const CrewingApi = {
  /** Fields that are empty are left out; 0 is not empty. */
  getCrewCV: (query: Record<string, unknown>) => {
    const parameters = Object.fromEntries(Object.entries(query).filter(([, value]) => isGiven(value)))
    return send<HomeRows<CvRow>>(paths.getAllCrewCV, { parameters, ...silent })
  },
  /** The first entry is the CV. */
  getCVDetail: (cvId: string) => send<CrewCV[]>(withIds(paths.getCVDetail, cvId), unseen),
  getSavedCvs: (keyword: string, limit: number, offset: number) =>
    send<SavedCv[]>(
      paths.getSavedCvs,
      { savedStatus: 1, q: keyword, limit, offset },
      { ...unseen, errors: false },
    ),
  savedCVs: (ids: readonly string[]) => performed(send<Wrapped>(paths.savedCVs, { ids }, silent)),
  unsavedCVs: (ids: readonly string[]) => performed(send<Wrapped>(paths.unsavedCVs, { ids }, silent)),
  /** Read raw, as the next one: these refuse guests, and that must not end a session. */
  getRecommendedCvs: (offset: number, limit: number, rank?: string) => {
    const parameters = { offset, limit, rank: rank || undefined }
    return opened(send<Wrapped<CvRow[]>>(paths.getRecommendedCvs, { parameters, raw: true, ...unseen }))
  },
  getRanksOfPostJobs: () =>
    opened(send<Wrapped<RankChoice[]>>(paths.getRanksOfPostJobs, { raw: true, ...unseen })),

  getPostedJobs: (status: JobState, keyword: string, limit: number, offset: number) =>
    send<PostedJob[]>(jobPaths[status], { status, showNationality: 1, q: keyword, limit, offset }, unseen),
  /** It takes the ids as JSON text. */
  getMyJobs: (action: JobAction, ids: readonly string[]) => {
    const form = { batch: JSON.stringify({ ids }) }
    return performed(send<Wrapped>(withIds(paths.getMyJobs, action), form, { errors: false }))
  },
  getJobDetail: (jobId: string) => opened(send<Wrapped<JobForm>>(withIds(paths.getJobDetail, jobId), unseen)),
  /** With an `id`, it changes that job. */
  postJob: (job: JobForm) =>
    // A contract of two months, twice: the form does not ask.
    send(paths.postJob, { ...job, contractDurationPer: '2', per: '2' }),
  getTypeData: (type: 'Vessel Type' | 'Crew Rank' | 'Nationality') =>
    opened(send<Wrapped<JobChoice[]>>(paths.getTypeData, { parameters: { type }, ...unseen })),

  /** `bannerName` is JSON text. */
  getCrewingBanner: () => send<{ bannerUrl?: string; bannerName?: string }[]>(paths.getCrewingBanner, silent),
  getCrewCourse: (page: { startPage: number; pageSize: number }) =>
    send<HomeRows<OfferedRow>>(paths.getCrewCourse, { categoryId: COURSES, isProduct: 0, ...page }, silent),
  getCrewManning: (pagination: CompanyPage, narrowed: object = {}) => {
    const query = { bizType: 'manning_agency', categoryCode: 'CWMAN', pagination, ...narrowed }
    return send<HomeRows<OfferedRow>>(paths.getCrewManning, query, silent)
  },
  getCrewCenter: (pagination: CompanyPage, narrowed: object = {}) => {
    const query = { bizType: 'supplier', categoryCode: 'CWTRA', pagination, ...narrowed }
    return send<HomeRows<OfferedRow>>(paths.getCrewCenter, query, silent)
  },
}
