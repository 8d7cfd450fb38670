import { observer } from 'mobx-react-lite'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

/** In the header: leads to all that the account can do. */
export const HistoryButton = observer(function HistoryButton() {
  return (
    <ImageButton
      icon={images.payment.transaction_history}
      imageStyle={{ width: 28, height: 28, tintColor: AppColors.white }}
      accessibilityLabel={translate('lang_credit_account')}
      onPress={() => NavigationService.navigate('CreditSystemScreen')}
    />
  )
})
