import type { ScreenProps } from '@/core/navigation/NavigationService'
import { PlatformMessages } from './PlatformMessages'

/** Stands where messages of a kind will be that nobody sends yet. */
export default function PlaceholderChatListScreen({ route, navigation }: ScreenProps<{ title: string }>) {
  return (
    <PlatformMessages
      title={route.params.title}
      navigation={navigation}
      onRequest={(_, done) => done(1, [], 0, false)}
    />
  )
}
