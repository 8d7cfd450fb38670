import { makeAutoObservable, runInAction } from 'mobx'
import { AppState, type AppStateStatus } from 'react-native'
import { currentUser } from '@/core/user/currentUser'
import { network } from '@/platform/network'
import { push } from '@/platform/push'
import { isAndroid, isIOS } from '@/platform/system'

/** What a tapped notification brings along. */
export interface PushPayload {
  conversationId?: string
  type?: string
  bizId?: string
  bizType?: string
  messageSource?: string
}

type OpenListener = (payload: PushPayload) => void

/** The running application's state, and who wants to hear of a tapped notification. */
class Status {
  socketConnected = false
  isBackground = false
  /** Starts true: a false start would refuse every request until the first notice of the network. */
  serverReachable = true
  networkActivityIndicatorVisible = false
  appState?: AppStateStatus
  _onOpenNotificationListeners: Record<string, OpenListener> = {}
  private stopPush: (() => void)[] = []

  constructor() {
    makeAutoObservable<this, 'stopPush'>(
      this,
      { appState: false, _onOpenNotificationListeners: false, stopPush: false },
      { autoBind: true },
    )
    network.onChange(this.setServerReachable)
    if (isIOS) AppState.addEventListener('change', this.onAppState)
  }

  async getServerReachable() {
    if (!isAndroid) return this.serverReachable
    const connected = await network.isConnected()
    runInAction(() => {
      this.serverReachable = connected
    })
    return connected
  }

  setServerReachable(reachable: boolean) {
    this.serverReachable = reachable
  }

  startNetworkAccess() {
    this.networkActivityIndicatorVisible = true
  }

  finishNetworkAccess() {
    this.networkActivityIndicatorVisible = false
  }

  setBackground(background: boolean) {
    this.isBackground = background
  }

  setSocketConnected(connected: boolean) {
    this.socketConnected = connected
  }

  onAppState(state: AppStateStatus) {
    const returned = state === 'active' && this.appState !== undefined && this.appState !== 'active'
    if (returned) void currentUser.service?.getUserInformation()
    this.isBackground = state !== 'active'
    this.appState = state
  }

  addOpenNotificationListener(key: string, listener: OpenListener) {
    this._onOpenNotificationListeners[key] = listener
  }

  removeOpenNotificationListener(key: string) {
    delete this._onOpenNotificationListeners[key]
  }

  /** Listens to the push service; answers the phone's address there, when it has one. */
  setupJpush(onReceived: () => void) {
    this.stopListening()
    this.stopPush = [push.onReceived(onReceived), push.onOpened(this.notificationOpened)]
    return push.register()
  }

  /** Hears of no more notifications. */
  removeJPush() {
    this.stopListening()
    if (isAndroid) void push.clear()
  }

  notificationOpened(payload: PushPayload) {
    for (const listener of Object.values(this._onOpenNotificationListeners)) listener(payload)
  }

  private stopListening() {
    for (const stop of this.stopPush) stop()
    this.stopPush = []
  }
}

export const AppStatusStore = new Status()
