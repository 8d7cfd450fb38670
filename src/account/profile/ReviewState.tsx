import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { USER_STATUS } from '../constants'

const texts: Record<number, [key: string, color: string] | undefined> = {
  [USER_STATUS.VERIFICATION_IN_PROGRESS]: ['change_info_Verification_in_progress', AppColors.textLabel],
  [USER_STATUS.VERIFICATION_UNSUCCESSFUL]: ['change_info_verification_unsuccessful', AppColors.errorColor],
}

/** How far the operator's review of a photo or a name has got, while there is something to say. */
export const ReviewState = observer(function ReviewState({ status = 0 }: { status?: number }) {
  const [key, color] = texts[status] ?? []
  return key ? <Text style={[textSmallGrey, { color }]}>{translate(key)}</Text> : null
})
