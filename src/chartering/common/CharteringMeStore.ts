import { makeAutoObservable } from 'mobx'
import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { CharteringTabArray } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { backToOrders } from '@/kit/sending/sent'
import type { DealTab } from '../records'

/** The pages under "me", in their order. */
export const CharteringMePageType = { My_Order: 0, My_Cargo: 1, My_Vessel: 2 } as const
export type CharteringMePage = (typeof CharteringMePageType)[keyof typeof CharteringMePageType]

/** Which of the own deals "me" shows. Other screens lead there once something was sent. */
class CharteringMe {
  private chosen?: number = undefined
  /** Of the deals there, until their list has shown it. */
  wantedTab?: DealTab = undefined

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(this.resetPage)
  }

  /** At first the side on which the company trades. */
  get selectedIndex(): number {
    const { My_Order, My_Cargo } = CharteringMePageType
    const isCharterer = currentUser.userInformation.bizType === BusinessType.CargoOwner.code
    return this.chosen ?? (isCharterer ? My_Cargo : My_Order)
  }

  setSelectedIndex(page: number) {
    this.chosen = page
  }

  setWantedTab(tab?: DealTab) {
    this.wantedTab = tab
  }

  resetPage() {
    this.chosen = undefined
    this.wantedTab = undefined
  }

  /** From a page that has sent something: to the lists of the hub where the user came from there. */
  goToCharteringMePage(page: CharteringMePage, tab?: DealTab) {
    this.setSelectedIndex(page)
    this.setWantedTab(tab)
    if (backToOrders()) return
    const params = { selectedTab: CharteringTabArray.meTab }
    if (NavigationService.isInRouteStack('CharteringNavigator'))
      NavigationService.navigate('CharteringNavigator', params)
    else NavigationService.pushRoutesFromTop([{ routeName: 'CharteringNavigator', params }])
  }
}

export const CharteringMeStore = new CharteringMe()
