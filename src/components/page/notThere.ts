import { translate } from '@/i18n/translate'
import type { LoadStateProps } from './LoadState'

/** What a press hears that needs a record which has not come. */
export function notThere({
  isLoading,
  isError,
}: Pick<LoadStateProps<unknown>['store'], 'isLoading' | 'isError'>) {
  if (isLoading) return translate('lang_still_loading')
  return isError ? translate('lang_loading_e') : undefined
}
