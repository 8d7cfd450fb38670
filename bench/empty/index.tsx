import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

/** What the tools cost by themselves: the measure for the application's own start. */
registerRootComponent(() => <Text>Ready</Text>)
