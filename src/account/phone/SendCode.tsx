import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { UserStore } from '../UserStore'
import type { CodeRequest } from './CodeRequest'

interface Props {
  request: CodeRequest
  onSent?: () => void
}

/** Asks for a one-time code after the human check, and says when the next one can be had. */
export const SendCode = observer(function SendCode({ request, onSent }: Props) {
  const canSend = request.canSend && !UserStore.isRequest
  return (
    <Touchable disabled={!canSend} style={styles.send} onPress={() => void request.ask(onSent)}>
      <Text style={[styles.caption, !canSend && styles.waiting]}>{request.caption}</Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  // Taller than the line of the field that it stands in.
  send: { minHeight: 44, marginVertical: -AppDimens.space_least, justifyContent: 'center' },
  caption: { fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
  waiting: { color: AppColors.grey5 },
})
