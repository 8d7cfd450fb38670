import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { MessageStatus } from '../client/IMConstant'
import { useLasting } from './useLasting'

interface SendStatusProps {
  status: number
  onSendAgain: () => void
}

/** Beside a message that is not there yet, or never arrived. */
export const SendStatus = observer(function SendStatus({ status, onSendAgain }: SendStatusProps) {
  const hasFailed = status === MessageStatus.failed
  // On a good connection it is there before this has passed.
  const isSlow = useLasting(status !== MessageStatus.succeed && !hasFailed, 400)
  if (isSlow) return <ActivityIndicator testID="sending" size="small" color={AppColors.lightGrey} />
  if (!hasFailed) return null
  return (
    <Touchable accessibilityLabel={translate('CD_send_again')} style={styles.failed} onPress={onSendAgain}>
      <Picture source={images.icon.waring_mark} size={22} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  failed: { width: 44, minHeight: 44, margin: -10, alignItems: 'center', justifyContent: 'center' },
})
