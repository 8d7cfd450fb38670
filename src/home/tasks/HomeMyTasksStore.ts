import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { isDone } from '@/core/request/ErrorCode'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { HomeApi, type TaskGroup } from '../HomeApi'

const KEPT = 'HomeMyTasks'

interface Kept {
  userId: string
  tabs: TaskGroup[]
}

/** What is kept shows at every start: a group that no card can be drawn from must not get there. */
const drawable = (tabs: TaskGroup[]) => tabs.filter((group) => group?.type && Array.isArray(group.arr))

const userId = () => currentUser.userInformation.userId

/** What waits for the signed-in user, by line of business. */
class MyTasks {
  tabBarIndex = 0
  tabs: TaskGroup[] = []
  isLoading = false
  hasFailed = false
  /** Neither an answer yet, nor anything from the last visit. */
  isAwaited = true

  constructor() {
    makeAutoObservable<this, 'call'>(this, { tabs: observable.ref, call: false }, { autoBind: true })
    forgetAtSignOut(this.clearData)
    keepForOwner(() => void StorageManager.save(KEPT, null))
  }

  /** The last task of a line may be done since the user was there. */
  get selected() {
    return this.tabs[this.tabBarIndex] ? this.tabBarIndex : 0
  }

  setTabBarIndex(index: number) {
    this.tabBarIndex = index
  }

  clearData() {
    this.call.cancel()
    this.isLoading = false
    this.hasFailed = false
    this.isAwaited = true
    this.tabBarIndex = 0
    this.tabs = []
  }

  /** What the last visit has shown, so that the first screen opens with it. */
  async restore() {
    const kept = await StorageManager.awaitLoad<Kept | null>(KEPT)
    runInAction(() => {
      if (!currentUser.isLogin || kept?.userId !== userId() || !Array.isArray(kept.tabs)) return
      this.tabs = kept.tabs
      this.isAwaited = false
    })
  }

  private call = latest(HomeApi.getHomeMyTasksInfo)

  /** Without an answer, what shows stays. */
  async getMyTasksInfo() {
    if (!currentUser.isLogin) return
    this.isLoading = true
    const answer = await this.call()
    if (!answer) return
    const hasCome = isDone(answer) && Array.isArray(answer.data)
    const tabs = hasCome ? drawable(answer.data ?? []) : this.tabs
    runInAction(() => {
      this.isLoading = false
      this.isAwaited = false
      this.hasFailed = !isDone(answer)
      this.tabs = tabs
    })
    if (hasCome) void StorageManager.save(KEPT, { userId: userId(), tabs } satisfies Kept)
  }
}

export const HomeMyTasksStore = new MyTasks()
