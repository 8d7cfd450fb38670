import NetInfo from '@react-native-community/netinfo'

// Whether there is a connection is all that is asked; pinging a host would only cost.
NetInfo.configure({ reachabilityShouldRun: () => false })

export const network = {
  isConnected: async () => Boolean((await NetInfo.fetch()).isConnected),
  onChange: (listener: (connected: boolean) => void) =>
    NetInfo.addEventListener((state) => listener(Boolean(state.isConnected))),
  /** Waits for a connection that costs nothing. */
  async untilFree() {
    let stop = () => {}
    await new Promise<void>((resolve) => {
      stop = NetInfo.addEventListener(({ isConnected, details }) => {
        if (isConnected && details?.isConnectionExpensive === false) resolve()
      })
    })
    stop()
  },
}
