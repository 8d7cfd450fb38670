/*
 * The job board, where users post jobs and list, edit, extend, close or delete their own. The
 * handlers that show or change existing jobs begin with `postedBy`, so somebody else's job is
 * treated as if it did not exist. `stateOf` sorts jobs into the three lists, and `ACTIONS` holds
 * what can be done to a batch. Most answers go through `rowOf` or `answer`, in the reader's
 * language.
 */
import { type Context, Hono } from 'hono'
import type { Operation } from '@/core/settings/operations'
import { withIds } from '@/core/settings/operations'
import { paths } from '@/crewing/endpoints'
import type { JobChoice, JobForm, PostedJob, RankChoice } from '@/crewing/jobs/records'
import { countries } from '../records/countries'
import { newId } from '../records/lists'
import { refusalIn } from '../refusals'
import { done, nameIn, refused, route } from '../reply'
import { userOf } from '../session'
import { rankIn, vesselTypeIn } from './inLanguage'
import { type Job, jobs, OPEN_FOR } from './jobSamples'
import { ranks, vesselTypes } from './ranks'
import { seafarers } from './seafarers'

type State = 'opened' | 'expired' | 'closed'

/**
 * Closed is asked first, so a closed job whose time is up stays among the closed ones.
 */
const stateOf = ({ isClosed, expiresAt }: Job): State =>
  isClosed ? 'closed' : expiresAt < Date.now() ? 'expired' : 'opened'

const postedBy = (c: Context) => {
  const { id } = userOf(c)
  return jobs.filter(({ userId }) => userId === id)
}

const nationalitiesOf = (c: Context, { preferredNationalityIds = '' }: Job) => {
  // Several countries stand in one text, parted by commas. The names come out in the order of
  // `countries`, not of the ids.
  const ids = preferredNationalityIds.split(',')
  return countries
    .filter(({ id }) => ids.includes(id))
    .map((country) => nameIn(c, country))
    .join(', ')
}

const rowOf = (c: Context, job: Job): PostedJob => ({
  id: job.id,
  extend: job.extend,
  rank: rankIn(c, job.rankValueId),
  vesselType: vesselTypeIn(c, job.vesselTyId),
  nationality: nationalitiesOf(c, job),
  joiningDate: job.joiningDate,
  proposedSalary: Number(job.proposedSalary),
  proposedMaxSalary: Number(job.proposedMaxSalary) || undefined,
  negotiable: job.negotiable,
  expireDate: new Date(job.expiresAt).toISOString().slice(0, 10),
})

const holds = (row: PostedJob, keyword = '') =>
  `${row.rank} ${row.vesselType} ${row.nationality}`.toLowerCase().includes(keyword.trim().toLowerCase())

/** The job service wraps its own answer in the envelope. */
const answer = (c: Context, refusal?: string, data?: unknown) => {
  // Without a refusal this stays undefined, and the code below is 0.
  const errorMessage = refusal && refusalIn(c.req.header('language'), refusal)
  return done(c, { errorCode: refusal ? 1001 : 0, errorMessage, message: errorMessage, data })
}

export const jobBoard = new Hono()

const LISTS: [from: Operation, state: State][] = [
  [paths.getOpenJobs, 'opened'],
  [paths.getExpiredJobs, 'expired'],
  [paths.getClosedJobs, 'closed'],
]
for (const [from, state] of LISTS)
  jobBoard.on(...route(from), async (c) => {
    const { q, limit = 10, offset = 0 } = await c.req.json<{ q?: string; limit?: number; offset?: number }>()
    const rows = postedBy(c)
      .filter((job) => stateOf(job) === state)
      .map((job) => rowOf(c, job))
      .filter((row) => holds(row, q))
    // Cut last, after state and keyword, so offset and limit count matching jobs.
    return done(c, rows.slice(offset, offset + limit))
  })

jobBoard.on(...route(paths.getJobDetail), (c) => {
  const job = postedBy(c).find(({ id }) => id === c.req.param('jobId'))
  if (!job) return answer(c, 'There is no such job')
  // Takes out what the board keeps for itself; `id` and `extend` stay in the answer.
  const { userId, jobDescZh, expiresAt, isClosed, ...form } = job
  return answer(c, undefined, { ...form, jobDesc: nameIn(c, { name: form.jobDesc, nameZh: jobDescZh }) })
})

function extendJob(job: Job) {
  // Counts from the later of expiry and now. A job with 5 days left gets 35, one that ran out two
  // days ago gets 30 from today.
  job.expiresAt = Math.max(job.expiresAt, Date.now()) + OPEN_FOR
  job.extend = 0
}

interface Action {
  /**
   * A reason not to act, or false. Both functions are taken out of their object below, so they
   * must not use `this`.
   */
  refusal?(job: Job): string | false
  run(job: Job): void
}

const ACTIONS: Record<string, Action> = {
  jobExtend: {
    // Being closed is named first, even if the extension is used up as well.
    refusal: (job) =>
      job.isClosed ? 'A closed job cannot be extended' : !job.extend && 'A job can only be extended once',
    run: extendJob,
  },
  jobClosed: {
    run(job) {
      job.isClosed = true
    },
  },
  jobDeleted: { run: (job) => void jobs.splice(jobs.indexOf(job), 1) },
}

for (const [action, { refusal, run }] of Object.entries(ACTIONS))
  jobBoard.on(...route(withIds(paths.getMyJobs, action)), async (c) => {
    const { batch } = await c.req.json<{ batch: string }>()
    // `batch` is JSON text within the JSON body, so it is parsed a second time.
    const ids = (JSON.parse(batch) as { ids: string[] }).ids.map(String)
    // Ids that are not the user's drop out silently. The filter also makes a new array, so
    // deleting from `jobs` does not disturb the loop over `chosen`.
    const chosen = postedBy(c).filter(({ id }) => ids.includes(id))
    // All of them or none.
    const reason = chosen.map((job) => refusal?.(job)).find(Boolean)
    if (reason) return answer(c, reason)
    chosen.forEach(run)
    return answer(c)
  })

/**
 * Functions, so that the names are made in the language of each request.
 */
const TYPES: Record<string, ((c: Context) => JobChoice[]) | undefined> = {
  'Crew Rank': (c) => ranks.map((rank) => ({ id: rank.key, value: nameIn(c, rank) })),
  'Vessel Type': (c) => vesselTypes.map((type) => ({ id: type.key, value: nameIn(c, type) })),
  // Those of the seafarers here.
  Nationality: (c) =>
    countries
      .filter(({ iso }) => seafarers.some(({ flag }) => flag === iso))
      .map((country) => ({ id: country.id, value: nameIn(c, country) })),
}

jobBoard.on(...route(paths.getTypeData), (c) => {
  const list = TYPES[c.req.query('type') ?? '']
  return list ? done(c, { data: list(c) }) : answer(c, 'There is no such list')
})

jobBoard.on(...route(paths.getRanksOfPostJobs), (c) => {
  const wanted = postedBy(c).filter((job) => stateOf(job) === 'opened')
  // Each rank once, in the order of the jobs, where new ones stand at the front.
  const keys = [...new Set(wanted.map(({ rankValueId }) => rankValueId))]
  return done(
    c,
    keys.map((key): RankChoice => ({ job_rank_value: rankIn(c, key), job_rank_value_id: key })),
  )
})

/**
 * Rank and vessel type must be known keys. A missing salary or one that is no number fails too, as
 * NaN is not above 0.
 */
const isComplete = ({ rankValueId, vesselTyId, joiningDate, proposedSalary }: JobForm) =>
  ranks.some(({ key }) => key === rankValueId) &&
  vesselTypes.some(({ key }) => key === vesselTyId) &&
  /^\d{4}-\d\d-\d\d$/.test(joiningDate) &&
  Number(proposedSalary) > 0

jobBoard.on(...route(paths.postJob), async (c) => {
  const { id } = userOf(c)
  const form = await c.req.json<JobForm>()
  if (!isComplete(form)) return refused(c, 'A job needs a rank, a vessel type, a date and a salary')
  const { rankValueId, vesselTyId, preferredNationalityIds, joiningDate, jobDesc } = form
  const { proposedSalary, proposedMaxSalary, negotiable, validUsVisa } = form
  // Copied field by field, so a request cannot set the owner, the expiry or the extensions.
  const terms = {
    rankValueId,
    vesselTyId,
    preferredNationalityIds,
    joiningDate,
    jobDesc,
    proposedSalary,
    proposedMaxSalary,
    negotiable,
    validUsVisa,
  }
  // With an id this is an edit: the terms are replaced, while expiry, extension and closing stay.
  // Otherwise a new job goes to the front, open for 30 days with one extension.
  if (form.id) {
    const job = postedBy(c).find((each) => each.id === String(form.id))
    if (!job) return refused(c, 'There is no such job')
    Object.assign(job, terms, { jobDescZh: undefined })
  } else jobs.unshift({ ...terms, id: newId(), userId: id, expiresAt: Date.now() + OPEN_FOR, extend: 1 })
  return done(c)
})
