import NetInfo from '@react-native-community/netinfo'

// Whether there is a connection is all that is asked; pinging a host would only cost.
NetInfo.configure({ reachabilityShouldRun: () => false })

export const network = {
  isConnected: async () => Boolean((await NetInfo.fetch()).isConnected),
  onChange: (listener: (connected: boolean) => void) =>
    NetInfo.addEventListener((state) => listener(Boolean(state.isConnected))),
}
