import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { Draft } from './MessageInput'

interface SendButtonProps {
  draft: Draft
  onSend: () => void
  /** Stands there while nothing is written. */
  children?: ReactNode
}

export const SendButton = observer(function SendButton({ draft, onSend, children }: SendButtonProps) {
  if (!draft.text.trim()) return children
  return (
    <Touchable accessibilityLabel={translate('IM_Send')} style={styles.button} onPress={onSend}>
      <View style={styles.circle}>
        <Picture source={images.icon.send} size={20} tintColor={AppColors.white} />
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  button: { width: 44, minHeight: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: AppColors.baseColor,
  },
})
