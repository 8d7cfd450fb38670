import { makeAutoObservable, reaction, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { IM_AppKey } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { chatAccount, myChatId } from '../chatAccount'
import { IMBrokerApi } from '../IMBrokerApi'
import connectChatSocket, { chatSocket } from './ChatSocket'
import { relayed } from './EventEmitter'
import { patience } from './patience'

const ACCOUNT = 'ChatAccount'

/** Whose chats the phone remembers: without a network nobody else can tell. */
interface KnownAccount {
  userId: string
  account: ReturnType<typeof chatAccount.get>
}

const askForAccount = latest(() =>
  IMBrokerApi.getEasemobIMUserInfo({
    userId: currentUser.userInformation.userId,
    deviceId: getUniqueID(),
    appName: 'HRB',
  }),
)

const askWhetherMuted = latest((imUserName: string) => IMBrokerApi.getIMUserInfos([imUserName]))

/** Finds the chat account of whoever uses the application, and connects it. */
export class ChatSignIn {
  isDone = false
  private isWanted = false
  /** In a row, and the next try. */
  private failures = 0
  private retry?: ReturnType<typeof setTimeout>

  constructor(private onAccount: () => void) {
    makeAutoObservable<this, 'isWanted' | 'failures' | 'retry' | 'onAccount'>(
      this,
      { isWanted: false, failures: false, retry: false, onAccount: false },
      { autoBind: true },
    )
    // A guest chats too, and signs in to the chat anew as a user.
    reaction(
      () => currentUser.userInformation.userId,
      () => this.isWanted && void this.signIn(),
    )
    reaction(
      () => AppStatusStore.serverReachable && !AppStatusStore.isBackground,
      (isBack) => {
        if (!isBack || !this.retry) return
        this.failures = 0
        void this.signIn()
      },
    )
    DeviceEvents.subscribe(relayed('setUserAccountDidRemoveFromServer'), () => void this.signIn())
  }

  /** Again and again until it works. Never rejects. */
  async signIn() {
    this.isWanted = true
    this.stopTrying()
    // It may be for whoever was here before.
    askForAccount.cancel()
    if (!myChatId()) await this.recallAccount()
    const answer = await askForAccount()
    if (!answer) return
    const { errorCode, errorMessage, data } = answer
    runInAction(() => {
      if (!isDone(answer) || !data?.imPassword) {
        this.isDone = false
        console.warn('[ChatListStore] no chat account:', errorCode, errorMessage)
        // Whom the server refuses it refuses again, until somebody else signs in.
        if (errorCode !== ErrorCode.LOGIN_EXPIRED)
          this.retry = setTimeout(this.signIn, patience(++this.failures))
        return
      }
      this.failures = 0
      const { imPassword, ...account } = data
      chatAccount.set(account)
      const { userId } = currentUser.userInformation
      void StorageManager.save(ACCOUNT, { userId, account } satisfies KnownAccount)
      connectChatSocket(account.imUserName, imPassword, IM_AppKey)
      this.isDone = true
      this.onAccount()
    })
  }

  private stopTrying() {
    clearTimeout(this.retry)
    this.retry = undefined
  }

  /** The account of the last run, until the server has answered. */
  private async recallAccount() {
    const known = await StorageManager.awaitLoad<KnownAccount | null>(ACCOUNT)
    // A session can end before the chat has loaded: its chats are still on the phone.
    if (known?.userId !== currentUser.userInformation.userId) return StorageManager.saveIMMessagesList([])
    if (myChatId()) return
    runInAction(() => chatAccount.set(known.account))
    this.onAccount()
  }

  /** Whether the user may write at all. */
  async getMute() {
    const imUserName = myChatId()
    if (!imUserName) return
    const answer = await askWhetherMuted(imUserName)
    if (!answer || imUserName !== myChatId()) return
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    const { mute, endMuteTime, muteDuration } = answer.data?.[0] ?? {}
    runInAction(() => {
      chatAccount.set({ ...chatAccount.get(), mute, endMuteTime, muteDuration })
    })
  }

  forget() {
    this.stopTrying()
    this.failures = 0
    askForAccount.cancel()
    chatSocket.disconnect()
    this.isDone = false
    chatAccount.set({})
    void StorageManager.save(ACCOUNT, null)
  }
}
