import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useLasting } from '@/common/useLasting'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { MessageStatus } from '../client/IMConstant'
import { uploadOf } from '../messages/Outbox'
import { recalls } from '../messages/Recalls'
import type { ChatMessage } from '../records'

interface SendStatusProps {
  message: ChatMessage
  onSendAgain: () => void
}

/** Beside a message that is not there yet, never arrived, or is to come back. */
export const SendStatus = observer(function SendStatus({ message, onSendAgain }: SendStatusProps) {
  const { status, body } = message
  const hasFailed = status === MessageStatus.failed
  // On a good connection it is there before this has passed.
  const isRecalled = recalls.find(message) !== undefined
  const isSlow = useLasting(isRecalled || (status !== MessageStatus.succeed && !hasFailed), 400)
  if (isSlow) {
    const upload = uploadOf(body)
    return (
      <View style={styles.sending} testID="sending">
        <Spinner size="small" color={AppColors.lightGrey} />
        {isRecalled && <Text style={styles.progress}>{translate('IM_Recall')}</Text>}
        {upload?.isSlow && <Text style={styles.progress}>{Math.round(upload.progress * 100)}%</Text>}
      </View>
    )
  }
  if (!hasFailed) return null
  return (
    <Touchable accessibilityLabel={translate('CD_send_again')} style={styles.failed} onPress={onSendAgain}>
      <Picture source={images.icon.waring_mark} size={22} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  sending: { alignItems: 'center', gap: 4 },
  progress: { fontSize: AppDimens.font_size_11, fontVariant: ['tabular-nums'], color: AppColors.textLabel },
  failed: { width: 44, minHeight: 44, margin: -10, alignItems: 'center', justifyContent: 'center' },
})
