import { View } from 'react-native'
import { hairline } from '@/platform/screen'

const line = { height: hairline, backgroundColor: '#DDD' }

export const renderSeparator = () => <View style={line} />
