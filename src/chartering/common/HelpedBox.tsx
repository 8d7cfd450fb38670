import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

interface HelpedBoxProps {
  checked: boolean
  label: string
  /** What the "?" says. */
  help: string
  onPress(): void
}

/** A choice in the form of a listing that needs a word of explanation. */
export const HelpedBox = observer(function HelpedBox({ checked, label, help, onPress }: HelpedBoxProps) {
  return (
    <View style={styles.box}>
      <CheckBox checked={checked} label={label} onPress={onPress} style={styles.choice} />
      <ImageButton
        icon={images.chartering.question_circle}
        accessibilityLabel={`${translate('lang_tips')}: ${label}`}
        onPress={() => Toast.info(help, Toast.LONG)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  choice: { flexShrink: 1 },
})
