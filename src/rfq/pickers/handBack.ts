import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isUnsent, noteEntered } from '@/core/user/useWritten'

const screenInFront = () => NavigationService.getCurrentRoute()?.key ?? ''

/** Gives an answer to the form below. Until the screen has moved away it can be pressed again, which counts no more. */
export function handBack(navigation: Pick<ScreenNavigation, 'isFocused' | 'goBack'>, give?: () => void) {
  if (!navigation.isFocused()) return
  const isEntered = give && isUnsent(screenInFront())
  give?.()
  navigation.goBack()
  // It is a part of that form now.
  if (isEntered) noteEntered(screenInFront())
}
