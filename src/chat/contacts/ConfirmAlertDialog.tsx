import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { ConfirmDialog } from '../ConfirmDialog'
import type { AlertSegment } from './SelectMembersStore'

export interface ConfirmAlertDialogProps {
  formStore: {
    showAlert: boolean
    setShowAlert(isShown: boolean): void
    /** One sentence, whose parts have their own weights. */
    alertMsgArr: readonly AlertSegment[]
    onAlertYesPress(): void
  }
}

export const ConfirmAlertDialog = observer(function ConfirmAlertDialog({
  formStore,
}: ConfirmAlertDialogProps) {
  return (
    <ConfirmDialog
      visible={formStore.showAlert}
      noText={translate('IM_Cancel')}
      yesText={translate('IM_Yes')}
      onNo={() => formStore.setShowAlert(false)}
      onYes={formStore.onAlertYesPress}
    >
      <Text style={styles.text}>
        {formStore.alertMsgArr.map(({ text, fontWeight }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
          <Text key={index} style={{ fontWeight }}>
            {text}
          </Text>
        ))}
      </Text>
    </ConfirmDialog>
  )
})

const styles = StyleSheet.create({
  text: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    lineHeight: MySize(24),
    color: AppColors.textBlack,
  },
})
