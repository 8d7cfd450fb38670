import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import type { HomeRows } from '@/core/api/lists'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { CrewingApi } from '../CrewingApi'
import type { CvRow } from '../cvs/records'
import type { RankChoice } from '../jobs/records'
import { CrewTexts } from '../manning/CrewTexts'

/** Of each kind. */
export const FEW = 3
const PAGE = 10

export interface Greeting {
  title?: string
  text?: string
  /** Beside the words. */
  picture?: string
}

/** The rows of a home list. */
const rowsOf = async <Row>(answer: Promise<Result<HomeRows<Row>>>) => {
  const { data, ...rest } = await answer
  return { ...rest, data: data?.list ?? [] }
}

/** The banner's words come as JSON. */
function wordsOf(text = ''): Pick<Greeting, 'title' | 'text'> | undefined {
  try {
    return JSON.parse(text)
  } catch (error) {
    console.warn(`The crewing banner has no words: ${error}`)
  }
}

async function loadGreeting(): Promise<Result<Greeting>> {
  const { data, ...rest } = await CrewingApi.getCrewingBanner()
  const [banner] = Array.isArray(data) ? data : []
  const words = banner && wordsOf(banner.bannerName)
  return { ...rest, data: words && { ...words, picture: banner.bannerUrl } }
}

/** What the crewing business offers: a few of each kind, and seafarers who fit the user's jobs. */
export class CrewingHomeStore {
  readonly banners = new BannerStore(BannerStoreType.CW, BannerStoreType.CW)
  readonly greeting = new Loaded(loadGreeting)
  readonly courses = new Loaded(() => rowsOf(CrewingApi.getCrewCourse({ startPage: 1, pageSize: FEW })))
  readonly centres = new Loaded(() => rowsOf(CrewingApi.getCrewCenter({ pageIndex: 1, pageSize: FEW })))
  readonly cvs = new Loaded(() => rowsOf(CrewingApi.getCrewCV({ offset: 0, limit: FEW })))
  readonly agencies = new Loaded(() => rowsOf(CrewingApi.getCrewManning({ pageIndex: 1, pageSize: FEW })))
  readonly recommended = new Pages<CvRow>(({ loaded }) => this.recommend(loaded), { idOf: ({ id }) => id })

  /** Of the jobs that the user has posted. */
  ranks: RankChoice[] = []
  rank = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  load() {
    for (const { load } of [this.greeting, this.courses, this.centres, this.cvs, this.agencies]) void load()
    void this.banners.getBannersCarousel()
    void CrewTexts.loadVesselTypes()
    void this.findRanks()
  }

  setRank(rank: string) {
    this.rank = rank
    void this.recommended.restart()
  }

  private readRanks = latest(CrewingApi.getRanksOfPostJobs)

  private async findRanks() {
    const carryOn = carryingOn()
    const answer = currentUser.isLogin ? await this.readRanks() : undefined
    runInAction(() => {
      if (answer && isDone(answer)) this.ranks = answer.data ?? []
      const isOffered = this.ranks.some(({ job_rank_value_id: id }) => id === this.rank)
      if (!isOffered) this.rank = this.ranks[0]?.job_rank_value_id ?? ''
    })
    await carryOn(this.recommended.restart)
  }

  /** Guests have posted no jobs, and are refused. */
  private async recommend(offset: number) {
    if (!currentUser.isLogin) return { rows: [] }
    const answer = await CrewingApi.getRecommendedCvs(offset, PAGE, this.rank)
    if (!isDone(answer)) return undefined
    const { data: rows = [] } = answer
    return { rows, total: rows.length < PAGE ? offset + rows.length : undefined }
  }
}
