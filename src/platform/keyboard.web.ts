import { useEffect } from 'react'
import { type SharedValue, useSharedValue } from 'react-native-reanimated'

/** A phone's browser keeps the page as high as it was, and shows only the part above the keyboard. */
export function useKeyboardHeight(): SharedValue<number> {
  const height = useSharedValue(0)
  useEffect(() => {
    const view = window.visualViewport
    const follow = () => {
      const covered = view ? window.innerHeight - view.height - view.offsetTop : 0
      // Less than this is a bar of the browser.
      height.value = covered > 80 ? covered : 0
    }
    view?.addEventListener('resize', follow)
    view?.addEventListener('scroll', follow)
    return () => {
      view?.removeEventListener('resize', follow)
      view?.removeEventListener('scroll', follow)
    }
  }, [height])
  return height
}
