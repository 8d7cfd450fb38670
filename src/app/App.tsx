import { Text, View } from 'react-native'

export function App() {
  return (
    <View>
      <Text>Harborly</Text>
    </View>
  )
}
