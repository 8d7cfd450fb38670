import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { COMM_VALUE, type CommValue } from '../records'

interface TeamServiceBoxProps {
  value: CommValue
  onChange(value: CommValue): void
}

/** Whether the platform's chartering team speaks for whoever posts this. */
export const TeamServiceBox = observer(function TeamServiceBox({ value, onChange }: TeamServiceBoxProps) {
  const isChosen = value === COMM_VALUE.Comm
  return (
    <View style={styles.box}>
      <CheckBox
        checked={isChosen}
        label={translate('CH_hrb_chartering_team_service')}
        onPress={() => onChange(isChosen ? COMM_VALUE.NoComm : COMM_VALUE.Comm)}
      />
      <ImageButton
        icon={images.chartering.question_circle}
        accessibilityLabel={translate('lang_tips')}
        onPress={() => Toast.info(translate('CH_hrb_chartering_team_service_tips'), Toast.LONG)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
})
