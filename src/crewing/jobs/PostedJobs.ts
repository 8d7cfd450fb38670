import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { alerts } from '@/core/feedback/alerts'
import { isDone, isLost } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { StatusLists } from '@/kit/lists/StatusLists'
import { sendOwn, tellFailure } from '@/kit/sending/sent'
import { CrewingApi, type JobAction, type JobState } from '../CrewingApi'
import { Ticks } from '../ticks/Ticks'
import type { PostedJob } from './records'

/** What the job service calls the tabs, in their order. */
const STATES: JobState[] = ['opened', 'expired', 'closed']
export const CLOSED = STATES.indexOf('closed')

const PAGE = 10

/** Emitted when a job was posted or changed. */
export const JOB_POSTED = 'refreshPostedJobList'

const tell = (message: string) =>
  alerts.show({ title: translate('alert'), message, buttons: [{ text: translate('lang_OK') }] })

/** The jobs that the user has posted, and what is done with several of them at once. */
export class PostedJobs {
  readonly ticks = new Ticks()
  readonly lists = new StatusLists<PostedJob, JobState>(
    STATES,
    (state, { loaded }) => this.load(state, loaded),
    {
      idOf: ({ id }) => id,
    },
  )

  constructor(
    public keyword = '',
    tab = 0,
  ) {
    this.lists.show(tab)
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Those in sight. */
  get rows() {
    return this.lists.pages[this.lists.selected]?.list ?? []
  }

  get chosen() {
    return this.rows.filter(this.ticks.has)
  }

  select(tab: number) {
    this.ticks.startAnew()
    this.lists.show(tab)
    // The keyword may be another one than when it was last shown.
    this.lists.restart(tab)
  }

  search(keyword: string) {
    this.keyword = keyword
    this.ticks.startAnew()
    this.lists.restart(this.lists.selected)
  }

  reload() {
    this.lists.reload(this.lists.selected)
  }

  /** Answers whether there is something to choose an action for. */
  hasChosen() {
    if (this.chosen.length === 0) tell(translate('lang_select_rank'))
    return this.chosen.length > 0
  }

  update = once(async (action: JobAction, jobs: readonly PostedJob[] = this.chosen) => {
    if (action === 'jobExtend' && jobs.some(({ extend }) => extend === 0))
      return tell(translate('lang_Extend_Once'))
    const ids = jobs.map(({ id }) => id)
    const answer = await sendOwn(() => CrewingApi.getMyJobs(action, ids), { thing: `jobs ${action}` })
    if (isDone(answer)) this.ticks.clear()
    else tellFailure(answer)
    // What has got lost may have been done all the same.
    if (isDone(answer) || isLost(answer)) this.reload()
  })

  private async load(state: JobState, loaded: number) {
    const answer = await CrewingApi.getPostedJobs(state, this.keyword, PAGE, loaded)
    if (!isDone(answer)) return undefined
    const { data = [] } = answer
    this.ticks.meet(data)
    return { rows: data, total: data.length < PAGE ? loaded + data.length : undefined }
  }
}
