import { AlertConfirmStatus } from '@/common/access'
import { CLIENT } from '@/common/device'
import { once } from '@/common/once'
import { logScreenView } from '@/core/analytics/analytics'
import { getLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { applicationVersion, phoneModel } from '@/platform/model'
import { operatingSystem, phoneBrand } from '@/platform/operatingSystem'
import { bunkerEnquirySteps, homeClickCode } from './funnels'
import { ReportApi } from './ReportApi'

/** What happened, named by `element`. Never what the user typed: the queue lies on the phone in the clear. */
export interface UsageEvent {
  element: string
  [field: string]: string | number | boolean | undefined
}

type NavigationListener = (routeName: string, previous: string) => void
type BunkerHomeStep = 'F1' | 'B1' | 'B01' | 'B2' | 'B02' | 'B3' | 'B4' | 'B6' | 'B06' | 'T'
/** F1: the large card on the home screen. */
type MarineServiceStep = 'F1' | `M${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12}`

const HOME = 'Home'
const BATCH = 10
const RESEND_AFTER_MS = 1500
/** A phone that stays offline forgets the oldest events. */
const MOST_KEPT = 1000

function eventsOf(cached?: string): UsageEvent[] {
  try {
    const events = JSON.parse(cached || '[]')
    return Array.isArray(events) ? events : []
  } catch {
    return []
  }
}

/** Counts which ways through the application are taken. */
export class Reporter {
  dataQueue: UsageEvent[] = []
  homeData = {
    startTime: Date.now(),
    home_pv_bx: '',
    scrollCount: 0,
    isClickMore: false,
    isClickBanner: false,
    /** Set while a sign-in screen is open: that detour is no step of a funnel. */
    disableNavigationStateChange: false,
  }
  bunkeringHomeData = {
    startTime: Date.now(),
    orderStartTime: Date.now(),
    isPageScroll: false,
    isAddGrade: false,
    isDeleteGrade: false,
  }
  private routeName = ''
  private ip = ''
  private place = { country: '', city: '' }
  private listener?: NavigationListener
  private earlier?: Promise<void>

  get isReportData() {
    return AlertConfirmStatus.policy
  }

  add = (event: UsageEvent) => {
    this.dataQueue.push({ page: this.routeName, time: Date.now(), ...event })
    void this.save()
    void this.send(BATCH)
  }

  async loadDataFromCache() {
    await this.loadEarlier()
    setTimeout(() => void this.send(1), RESEND_AFTER_MS)
  }

  /** Sends one batch. Its events stay in the queue until the server has them. */
  async doTask(events: UsageEvent[]) {
    if (!this.isReportData || events.length === 0) return false
    if (!this.ip) await this.locate()
    const answer = await ReportApi.reportData({ ...this.getPublicData(), events })
    if (!isDone(answer)) return false
    this.dataQueue = this.dataQueue.filter((event) => !events.includes(event))
    await this.save()
    return true
  }

  getPublicData() {
    const { userInformation } = currentUser
    return {
      page: this.routeName,
      page_title: '',
      ...this.place,
      platform: operatingSystem.name,
      operating_system: operatingSystem.name,
      client_version: applicationVersion,
      device_brand: phoneBrand,
      device_model: phoneModel,
      sdk_version: operatingSystem.version,
      ip: this.ip,
      imei: getUniqueID(),
      language: getLanguage(),
      time: Date.now(),
      user: JSON.stringify(userInformation),
      user_id: userInformation.userId,
      user_name: userInformation.userName,
      user_company: userInformation.companyName,
      user_email: userInformation.userEmail,
      chan: CLIENT,
      chan_scene: CLIENT,
      chan_id: CLIENT,
      version: 'v_0',
      component: '',
      component_name: '',
      component_index: '',
      extra: '',
    }
  }

  /** The root navigator calls it whenever its state changes. */
  onNavigationStateChange = () => {
    const previous = this.routeName
    const routeName = NavigationService.getCurrentRouteName() ?? ''
    if (routeName === previous) return
    this.routeName = routeName
    void logScreenView(routeName, routeName)
    if (routeName === HOME) this.homeData.startTime = Date.now()
    if (this.homeData.disableNavigationStateChange) return
    this.listener?.(routeName, previous)
    if (previous === HOME && HomeTabbar.selectedTab === HomeTabArray.homeTab) this.leaveHome(routeName)
  }

  setNavigationStateChange(listener: NavigationListener) {
    this.listener = listener
  }

  setRouteNameOnly(routeName: string) {
    this.routeName = routeName
  }

  onAppHomeClick(routeName: string) {
    this.add({
      element: 'Home_PV_Click',
      Home_PV_BX: this.homeData.home_pv_bx,
      duration: Date.now() - this.homeData.startTime,
      Home_S_BX: homeClickCode(routeName, this.homeData),
    })
    this.homeData.isClickBanner = false
  }

  onAppHomeMoreClick(routeName: string) {
    this.homeData.isClickMore = true
    this.onAppHomeClick(routeName)
  }

  onBunkeringOrderScreen(step: string) {
    this.add({
      element: 'bunker_order_pv',
      home_pv_fx: step,
      bunker_order_pv_bx: (bunkerEnquirySteps as Record<string, string>)[step],
      duration: Date.now() - this.bunkeringHomeData.orderStartTime,
    })
  }

  onBunkeringHomeScreen(step: BunkerHomeStep) {
    const duration = Date.now() - this.bunkeringHomeData.startTime
    this.add({ element: 'bunker_home_pv', bunker_home_pv_bx: step, duration })
  }

  msOrderClick(startTime: number, step: MarineServiceStep) {
    this.add({ element: 'marine_service_home_pv', step, duration: Date.now() - startTime })
  }

  appHomeClickMS(step: 'F1') {
    this.msOrderClick(this.homeData.startTime, step)
  }

  onClickLoginBtInLoginScreen = () => this.add({ element: 'login_click_login' })
  onAppLoginInLoginScreen = () => this.add({ element: 'login_done' })
  onClickRegistBtInLoginScreen = () => this.add({ element: 'login_click_register' })
  onClickBtPasswordLogInLoginScreen = () => this.add({ element: 'login_click_password_login' })
  onClickForgetpasswordBtInLoginScreen = () => this.add({ element: 'login_click_forgot_password' })
  onAppRegisterInRegisterScreen = () => this.add({ element: 'register_done' })
  onClickRegisterBtInRegisterScreen = () => this.add({ element: 'register_click_register' })
  onClickLoginBtInRegisterScreen = () => this.add({ element: 'register_click_login' })

  /** Only where it happened: an error's message may quote what the user or a server wrote. */
  onScriptError(error: unknown, isFatal = false) {
    const { name = '', stack = '' } = error instanceof Error ? error : {}
    const places = stack.split('\n').filter((line) => /^\s*at /.test(line))
    this.add({ element: 'script_error', name, isFatal, stack: places.slice(0, 5).join('\n') })
  }

  private leaveHome(routeName: string) {
    // A "more" link was reported when it was pressed.
    if (this.homeData.isClickMore) this.homeData.isClickMore = false
    else this.onAppHomeClick(routeName)
  }

  private async locate() {
    await Promise.all([
      ReportApi.getIp((ip) => {
        this.ip = ip
      }),
      ReportApi.getCity(({ country = '', city = '' }) => {
        this.place = { country, city }
      }),
    ])
  }

  private send = once(async (atLeast: number) => {
    while (this.dataQueue.length >= atLeast) {
      if (!(await this.doTask(this.dataQueue.slice(0, BATCH)))) return
    }
  })

  /** What an earlier run left is read before the first save replaces it. */
  private loadEarlier() {
    this.earlier ??= StorageManager.loadReportData().then((cached) => {
      this.dataQueue.unshift(...eventsOf(cached))
    })
    return this.earlier
  }

  private async save() {
    await this.loadEarlier()
    this.dataQueue = this.dataQueue.slice(-MOST_KEPT)
    await StorageManager.saveReportData(JSON.stringify(this.dataQueue))
  }
}

export const UsageReporter = new Reporter()
