import { useEffect, useState } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { passwordCheck } from './passwordCheck'

/** For screens that only follow the right password: whoever comes without it is asked for it first. */
export function usePasswordCheck(navigation: ScreenNavigation, editType: string) {
  const [isChecked] = useState(passwordCheck.isFresh)
  useEffect(() => {
    if (!isChecked) navigation.replace('AccountVerificationScreen', { editType })
  }, [isChecked, navigation, editType])
  return isChecked
}
