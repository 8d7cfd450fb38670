import type { ReactElement } from 'react'
import { View } from 'react-native'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import WebDetailScreen from './WebDetailScreen'

const navigation = { goBack() {} } as unknown as ScreenNavigation

export const samples: Record<string, () => ReactElement> = {
  WebDetailScreen: () => (
    <View style={{ height: 600 }}>
      <WebDetailScreen navigation={navigation} route={{ params: { url: SOURCE_URL, title: 'Terms' } }} />
    </View>
  ),
}
