import { useEffect, useRef, useState } from 'react'
import { clock } from '@/common/clock'
import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import { RefreshControl } from '@/platform/refreshControl'
import { isAndroid, isIOS } from '@/platform/system'

/** How long a spinner stays at least: a shorter one looks like a fault. */
export const SPINNER_TIME = isIOS ? 600 : 300

/** Stays true for that time when `refreshing` does not. */
export function useSpinner(refreshing = false) {
  const [isShown, setShown] = useState(refreshing)
  const start = useRef(0)

  useEffect(() => {
    if (refreshing) {
      start.current = clock()
      setShown(true)
      return
    }
    const timer = setTimeout(() => setShown(false), start.current + SPINNER_TIME - clock())
    return () => clearTimeout(timer)
  }, [refreshing])
  return refreshing || isShown
}

/** For the `refreshControl` of a scroll view. */
export const pullToRefresh = (refreshing: boolean, onRefresh?: () => void, offset?: number) =>
  onRefresh && (
    <RefreshControl
      refreshing={refreshing}
      // On Android it stands around the list, and would give it this name.
      accessibilityLabel={isAndroid ? undefined : translate('lang_loading_s')}
      onRefresh={onRefresh}
      progressViewOffset={offset}
      tintColor={AppColors.baseColor}
      colors={[AppColors.baseColor]}
    />
  )
