import NetInfo from '@react-native-community/netinfo'

export const network = {
  isConnected: async () => Boolean((await NetInfo.fetch()).isConnected),
  isWifi: async () => (await NetInfo.fetch()).type === 'wifi',
  onChange: (listener: (connected: boolean) => void) =>
    NetInfo.addEventListener((state) => listener(Boolean(state.isConnected))),
}
