import { makeAutoObservable, observable, runInAction } from 'mobx'
import { unasked } from '@/core/api/calls'
import type { NotificationReply, PushMessage as PushNotification } from '@/core/api/notifications'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { myChatId } from '../chatAccount'
import { IMBrokerApi, type PushMessage } from '../IMBrokerApi'

export const JPushTypeEnum = { NEWCHAT: 'newChat', NEWNOTIFICATION: 'newNotification' } as const

/** The marks for something new in the message centre. */
export const jPushInfo = observable<Record<string, boolean>>({})

export const setJPushInfo = (kind: string, isNew: boolean) =>
  runInAction(() => {
    jPushInfo[kind] = isNew
  })

const KINDS = [
  'RFQ_New_Public',
  'RFQ_New_Private',
  'RFQ_Interested',
  'RFQ_Expired',
  'Quotation_Sent',
  'Quotation_Updated',
  'Quotation_Replied',
  'Quotation_Countered',
  'Quotation_Appointed',
  'Quotation_Closed',
  'Quotation_Savefee',
  'Order_Checkout',
  'Order_Confirmed',
  'Order_Updated',
  'Timeline_New_Comment',
  'Timeline_New_Attachment',
  // One of the services spells it so.
  'Timeline_New_Attachmen',
  'Timeline_Attachment_Updated',
  'Ship_Supply_Enquiry_Verified',
  'Ship_Supply_Quotation_Verified',
  'Ship_Supply_Accept_Quotation_Verified',
  'Ship_Supply_start_order',
  'Buyer_Registration_Verified',
  'Supplier_Registration_Verified',
  'Company_Registration_Failed',
  'MS_Site_ms_enquiry_quoted',
  'MS_Site_ms_enquiry_paid',
  'MS_Site_ms_enquiry_completed',
  'MS_Site_ms_enquiry_closed',
  'Chartering_Updated',
] as const

/** What notifications tell of, as their `bizType` names it. */
export const NotificationTypeEnum = Object.fromEntries(KINDS.map((kind) => [kind, kind])) as {
  [Kind in (typeof KINDS)[number]]: Kind
}

const emptied = () => ({
  notificationList: [] as PushNotification[],
  notificationUnreadInfo: {} as Partial<NotificationReply>,
  notificationUnreadAllInfo: {} as Partial<NotificationReply>,
  /** Unread messages by source: "System" and "Promotion". */
  unreadCountInfo: {} as Partial<Record<string, number>>,
  system: undefined as PushMessage | undefined,
  promotion: undefined as PushMessage | undefined,
  searchKey: '',
  newsLatestTime: undefined as number | string | undefined,
})

/** What the platform tells the user: notifications of the businesses, system and promotion messages. */
class Notifications {
  notificationList = emptied().notificationList
  notificationUnreadInfo = emptied().notificationUnreadInfo
  notificationUnreadAllInfo = emptied().notificationUnreadAllInfo
  unreadCountInfo = emptied().unreadCountInfo
  system = emptied().system
  promotion = emptied().promotion
  searchKey = ''
  newsLatestTime = emptied().newsLatestTime

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(() => runInAction(() => Object.assign(this, emptied())))
  }

  /** What the rows above the conversations say. */
  get unreadTotal() {
    const { notificationUnreadInfo, unreadCountInfo, system, promotion } = this
    const { total = 0, pushMessage } = notificationUnreadInfo
    const { System = 0, Promotion = 0 } = unreadCountInfo
    const counts = [pushMessage ? total : 0, system ? System : 0, promotion ? Promotion : 0]
    return counts.reduce((sum, count) => sum + Number(count), 0)
  }

  /** Fills these rows. */
  async loadRows() {
    const me = myChatId()
    await Promise.all([
      this.getUnreadCountNew(),
      ...(me ? [this.getSystemAndPromotionContents(), this.getSystemAndPromotionUnreadCount(me)] : []),
    ])
  }

  setSearchKey(searchKey = '') {
    this.searchKey = searchKey
  }

  getNewsLatestTime(time?: number | string) {
    this.newsLatestTime = time
  }

  /** A failure has been shown. */
  async pushNotificationListPage(page: { pageNo: number; pageSize: number }) {
    const isMine = sameUser()
    const answer = await REVIZERodirad.pushNotificationListPage(page)
    const list = answer.data?.list ?? []
    if (!isMine()) return answer
    if (!isDone(answer)) Toast.fail(answer.errorMessage, Toast.LONG)
    else
      runInAction(() => {
        this.notificationList = page.pageNo > 1 ? [...this.notificationList, ...list] : list
      })
    return answer
  }

  readNotification(ids: string[]) {
    return REVIZERodirad.readNotification(ids)
  }

  async getUnreadCount() {
    const isMine = sameUser()
    const answer = await REVIZERodirad.getUnreadCount()
    if (isDone(answer) && isMine()) setJPushInfo(JPushTypeEnum.NEWNOTIFICATION, (answer.data?.total ?? 0) > 0)
  }

  getUnreadCountNew() {
    return this.refresh('notificationUnreadInfo', REVIZERodirad.getUnreadCountNew)
  }

  getUnreadCountAll() {
    return this.refresh('notificationUnreadAllInfo', REVIZERodirad.getUnreadCountAll)
  }

  async getSystemAndPromotionUnreadCount(imUserName = '') {
    const isMine = sameUser()
    const answer = await IMBrokerApi.getSystemAndPromotionUnreadCount({ imUserName })
    const { data } = answer
    if (isDone(answer) && isMine())
      runInAction(() => {
        this.unreadCountInfo = data ?? {}
      })
  }

  /** The latest message of each source. Both change together or not at all. */
  async getSystemAndPromotionContents() {
    const isMine = sameUser()
    const currentImUserName = myChatId()
    const newest = (messageSource: string) =>
      IMBrokerApi.getPushMessage(
        { page: { pageNo: 1, pageSize: 1 }, status: 'Published', currentImUserName, messageSource },
        unasked,
      )
    const [promotion, system] = await Promise.all([newest('Promotion'), newest('System')])
    if (!isDone(promotion) || !isDone(system) || !isMine()) return
    runInAction(() => {
      this.promotion = promotion.data?.content?.[0]
      this.system = system.data?.content?.[0]
    })
  }

  async setSystemAndPromotionRead(imUserName: string, messageSource: string) {
    const answer = await IMBrokerApi.setSystemAndPromotionRead({
      imUserName,
      messageSource,
    })
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    runInAction(() => {
      this.unreadCountInfo = { ...this.unreadCountInfo, [messageSource]: 0 }
    })
  }

  private async refresh(
    field: 'notificationUnreadInfo' | 'notificationUnreadAllInfo',
    call: () => Promise<Result<NotificationReply>>,
  ) {
    if (!currentUser.isLogin) {
      this[field] = {}
      return
    }
    const isMine = sameUser()
    const answer = await call()
    const { data } = answer
    if (isDone(answer) && data && isMine())
      runInAction(() => {
        this[field] = data
      })
  }
}

/** Tells later whether the user who asked is still there. */
function sameUser() {
  const { userId } = currentUser.userInformation
  return () => currentUser.userInformation.userId === userId
}

export const NotificationStore = new Notifications()
