import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { translate } from '@/i18n/translate'

interface ChatButtonProps {
  onPress: () => unknown
  unread?: number | null
}

/** Beside the name of whom it reaches. */
export const ChatButton = observer(function ChatButton({ onPress, unread }: ChatButtonProps) {
  return (
    <Touchable
      accessibilityLabel={translate('lang_chat')}
      style={styles.button}
      onPress={() => void onPress()}
    >
      <BadgeIcon
        icon={images.icon.icon_information_chat}
        style={styles.icon}
        showBadge={Boolean(unread)}
        badgeValue={unread}
      />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: AppColors.lightBlue,
  },
  icon: { alignSelf: 'center' },
})
