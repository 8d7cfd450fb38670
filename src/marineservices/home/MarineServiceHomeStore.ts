import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { type ListedService, listed, PAGE } from '../list/findServices'
import { MarineServiceApi } from '../MarineServiceApi'
import { SERVICE_TYPE } from '../orders/kinds'
import type { ServiceSummary } from '../records'
import { MarineServicePortStore } from '../service/servicePort'

/** Whoever has seen so many recommendations is better served by the categories and the search. */
const MOST = 50
/** Among the emergencies. */
const OWN_FORMS: readonly string[] = [SERVICE_TYPE.TANK_CLEANING, SERVICE_TYPE.HELICOPTER]

const whereUserIs = () =>
  `${MarineServicePortStore.selectPort.portId} ${NavigationService.getCurrentRoute()?.key}`

/** What the service port has to offer: its categories, what stands out, and what else is recommended. */
export class MarineServiceHomeStore {
  /** All ports have the same ones, with more or less in them: those of before stay while another port's come. */
  readonly categories = new Loaded(() =>
    MarineServiceApi.getBusiness(MarineServicePortStore.selectPort.portId),
  )
  readonly banners = new Loaded((portId: string) => this.recommend(portId, 1, 3, OWN_FORMS))
  readonly services = new Pages<ListedService>(({ page }) => this.loadPage(page), { idOf: ({ id }) => id })
  /** What others order at the port, in a few. */
  recommendedServiceArr: readonly ServiceSummary[] = []
  private sectionId?: string = undefined
  /** They have their places above the recommendations. */
  private excludeIds = new Set<string>(OWN_FORMS)
  private openedAt = Date.now()

  constructor() {
    makeAutoObservable<this, 'excludeIds' | 'openedAt'>(
      this,
      { excludeIds: false, openedAt: false },
      { autoBind: true },
    )
  }

  /** What can be ordered at the port, by category. */
  get sections() {
    return (this.categories.data ?? [])
      .map(({ id, name, children = [] }) => ({
        id,
        name,
        services: children.filter(({ hasSpu, name }) => hasSpu === 1 && name),
      }))
      .filter(({ name, services }) => name && services.length > 0)
  }

  /** The category whose services show: also among those of another port. */
  get sectionIndex() {
    return Math.max(
      0,
      this.sections.findIndex(({ id }) => id === this.sectionId),
    )
  }

  get secondServices() {
    return this.sections[this.sectionIndex]?.services ?? []
  }

  get bannerList() {
    return this.banners.data?.data ?? []
  }

  setSectionIndex(index: number) {
    this.sectionId = this.sections[index]?.id
  }

  /** Begins in Singapore, and goes on to the port of the user's last order. */
  open() {
    MarineServicePortStore.initData()
    void this.load()
    void this.getMaineServicesRecentPort()
  }

  /** Everything anew: for another port or language. */
  async load() {
    this.sectionId = undefined
    void this.loadCategories()
    // What was offered at the former port may not be at this one.
    this.services.replace([])
    await this.services.refresh()
  }

  async getRecommendedServicesData() {
    const { portId } = MarineServicePortStore.selectPort
    const { data = [] } = await MarineServiceApi.getRecommendedServicesData(portId)
    if (portId !== MarineServicePortStore.selectPort.portId) return
    runInAction(() => {
      this.recommendedServiceArr = data
    })
  }

  /** The network is back: what is there stays. */
  complete() {
    if (this.categories.status === 'failed') void this.loadCategories()
    if (this.services.status === 'failed') void this.services.more()
  }

  onReturn() {
    this.openedAt = Date.now()
  }

  report(step: Parameters<typeof UsageReporter.msOrderClick>[1]) {
    UsageReporter.msOrderClick(this.openedAt, step)
  }

  private async loadCategories() {
    await this.categories.load()
    const { status, isError, errorMessage } = this.categories
    // Where there are none at all, the page says so.
    if (status === 'failed' && !isError) Toast.fail(errorMessage)
  }

  private async getMaineServicesRecentPort() {
    const { isLogin, userInformation } = currentUser
    if (!isLogin || !userInformation.userId) return
    const before = whereUserIs()
    const answer = await MarineServiceApi.getMaineServicesRecentPort(userInformation.userId)
    const recent = isDone(answer) ? answer.data : undefined
    // Who has chosen another port meanwhile, or is choosing a service at this one, stays there.
    const isUntouched = whereUserIs() === before
    const isOther = recent?.portId !== MarineServicePortStore.selectPort.portId
    if (recent?.portId && recent.portName && isOther && isUntouched)
      MarineServicePortStore.saveSelectPort(recent)
  }

  private recommend(portId: string, pageIndex: number, pageSize: number, excludeIds: readonly string[]) {
    return MarineServiceApi.msRecommend({
      excludeIds: [...excludeIds],
      portId,
      pagination: { pageIndex, pageSize },
    })
  }

  private async loadPage(page: number) {
    const carryOn = carryingOn()
    const { portId } = MarineServicePortStore.selectPort
    if (page === 1) {
      await this.banners.load(portId)
      for (const { serviceCode } of this.bannerList) this.excludeIds.add(serviceCode)
    }
    const found = await carryOn(() => this.recommend(portId, page, PAGE, [...this.excludeIds]))
    return listed(found, page, MOST)
  }
}
