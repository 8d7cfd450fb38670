import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'

export interface InfoDialogProps {
  show: boolean
  message: string
  btnText: string
  okDialog: () => void
  /** A tap anywhere else. */
  closeDialog: () => void
}

const SIZE = AppDimens.MySize(48)

/** Tells something that its only button answers. */
export const InfoDialog = ({ show, message, btnText, okDialog, closeDialog }: InfoDialogProps) => (
  <Overlay visible={show} onClose={closeDialog}>
    <DialogBox
      content={
        <View style={styles.content}>
          <View style={styles.badge} aria-hidden>
            <Text style={styles.letter}>i</Text>
          </View>
          <Text style={styles.message}>{message}</Text>
        </View>
      }
      buttons={[{ text: btnText, onPress: okDialog }]}
      closes="anywhere"
      close={closeDialog}
    />
  </Overlay>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: AppDimens.space },
  badge: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: AppColors.baseColor,
  },
  letter: { fontSize: AppDimens.MySize(30), fontWeight: AppDimens.weight_bold, color: AppColors.white },
  message: { textAlign: 'center', fontSize: AppDimens.font_size_normal, color: AppColors.textColor },
})
