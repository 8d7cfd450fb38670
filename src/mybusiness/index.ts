import { observable, reaction } from 'mobx'
import { currentUser } from '@/core/user/currentUser'

export { BizbarIcon } from './BizbarIcon'
export * from './toolEntries'

/** The item whose detail page is open. */
export const productDetailObs = observable({ detail: {} as Record<string, unknown> })

/** The signed-in user's delivery addresses. */
export const addressStore = observable({
  addressList: [] as object[],
  async getAddressList() {},
})

reaction(
  () => currentUser.isLogin,
  (isLogin) => {
    if (isLogin) void addressStore.getAddressList()
  },
)
