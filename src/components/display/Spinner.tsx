import { observer } from 'mobx-react-lite'
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { translate } from '@/i18n/translate'
import { AppColors } from '../look/AppColors'

/** Turns while something loads, and says so to screen readers. */
export const Spinner = observer(function Spinner(props: ActivityIndicatorProps) {
  return (
    <ActivityIndicator
      color={AppColors.baseColor}
      accessibilityLabel={translate('lang_loading_s')}
      {...props}
    />
  )
})
