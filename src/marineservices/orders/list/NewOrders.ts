import { makeAutoObservable } from 'mobx'
import { latest } from '@/common/latest'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { type ListedOrders, MarineServiceApi } from '../../MarineServiceApi'

/** How many orders have moved since the user last saw them: the number at the tab that leads to them. */
class NewOrderCount {
  count = 0
  private read = latest(MarineServiceApi.getOrderList)

  constructor() {
    makeAutoObservable<this, 'read'>(this, { read: false }, { autoBind: true })
    forgetAtSignOut(() => {
      this.read.cancel()
      this.take()
    })
  }

  async load() {
    const pagination = { pageIndex: 1, pageSize: 1 }
    const answer = await this.read({ status: 'All', pagination })
    if (answer && isDone(answer)) this.take(answer.data?.counts)
  }

  take(counts?: ListedOrders['counts']) {
    this.count = counts?.All?.remind ?? 0
  }
}

export const NewOrders = new NewOrderCount()
