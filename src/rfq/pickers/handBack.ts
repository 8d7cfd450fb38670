import type { ScreenNavigation } from '@/core/navigation/NavigationService'

/** Gives an answer to the form below. Until the screen has moved away it can be pressed again, which counts no more. */
export function handBack(navigation: Pick<ScreenNavigation, 'isFocused' | 'goBack'>, give?: () => void) {
  if (!navigation.isFocused()) return
  give?.()
  navigation.goBack()
}
