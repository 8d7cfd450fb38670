/*
 * Shows a message with a badge above it and a button below, over the rest of the screen. The owner
 * holds the visibility: neither callback changes `show` here, so the dialog stays until the owner
 * sets it to false. `closeDialog` goes both to the overlay and to the box, so that each way of
 * dismissing ends in the same handler.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '../buttons/Button'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'
import { DialogBox } from '../overlay/Dialog'
import { Overlay } from '../overlay/overlays'

interface InfoDialogProps {
  show: boolean
  message: string
  btnText: string
  /** Of the button, which leaves the dialog open. */
  okDialog: () => void
  /** A tap anywhere else, or the back key. */
  closeDialog: () => void
}

/** A message that the user should not miss, with one way on. */
export const InfoDialog = observer(function InfoDialog(props: InfoDialogProps) {
  const { closeDialog } = props
  return (
    <Overlay visible={props.show} onClose={closeDialog}>
      <DialogBox
        top={
          <View style={styles.badge}>
            <Text style={styles.sign} allowFontScaling={false} aria-hidden>
              i
            </Text>
          </View>
        }
        message={props.message}
        contentStyle={styles.message}
        content={<Button title={props.btnText} style={styles.button} onPress={props.okDialog} />}
        closes="anywhere"
        close={closeDialog}
      />
    </Overlay>
  )
})

/**
 * The radius of the badge is half its side, 24 of 48, which makes the square a circle. The sign
 * has font scaling turned off, since larger system text would outgrow that fixed circle.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: MySize(48),
    height: MySize(48),
    borderRadius: MySize(24),
    backgroundColor: AppColors.baseColor,
  },
  sign: { fontSize: MySize(30), fontWeight: AppDimens.weight_600, color: AppColors.white },
  message: { marginTop: AppDimens.space, color: AppColors.textBlack },
  button: { marginTop: 20 },
})
