import { observer } from 'mobx-react-lite'
import {
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { translate } from '@/i18n/translate'

export interface EmailInputDialogProps {
  visible: boolean
  title: string
  placeholder?: string
  value?: string
  /** One line for an e-mail address, instead of several for a text. */
  loginScreen?: boolean
  rows?: number
  maxLength?: number
  rightBtnText?: string
  errorMsgShow?: boolean
  /** false: the caller closes the dialog when it is content with the text. */
  onOKClose?: boolean
  onValueChange?: (text: string) => void
  onBlur?: () => void
  onOk?: () => void
  onClose?: () => void
  textInputStyle?: StyleProp<TextStyle>
  titleStyle?: StyleProp<TextStyle>
  dialogStyle?: StyleProp<ViewStyle>
}

const byItsCaller = () => {}

/** Asks for one text above the screen. */
export const EmailInputDialog = observer(function EmailInputDialog({
  loginScreen = false,
  rows = 4,
  maxLength = 100,
  rightBtnText = translate('lang_OK'),
  onOKClose = true,
  ...props
}: EmailInputDialogProps) {
  const kind = loginScreen
    ? ({ keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email', maxLength } as const)
    : { multiline: true, numberOfLines: rows }
  return (
    <Overlay visible={props.visible} onClose={props.onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.room}>
        <DialogBox
          title={props.title}
          titleStyle={props.titleStyle}
          style={props.dialogStyle}
          content={
            <FieldRow
              frame="box"
              placeholder={props.placeholder}
              error={props.errorMsgShow ? translate('lang_email_format_error') : undefined}
              valueStyle={props.textInputStyle}
              style={styles.field}
              input={{
                ...kind,
                accessibilityLabel: props.placeholder,
                value: props.value,
                autoFocus: true,
                onChangeText: props.onValueChange,
                onBlur: loginScreen ? props.onBlur : undefined,
              }}
            />
          }
          buttons={[
            { text: translate('lang_Cancelled'), kind: 'cancel', onPress: props.onClose },
            {
              text: rightBtnText,
              onPress() {
                props.onOk?.()
                if (onOKClose) props.onClose?.()
              },
            },
          ]}
          close={byItsCaller}
        />
      </KeyboardAvoidingView>
    </Overlay>
  )
})

const styles = StyleSheet.create({
  room: { flex: 1 },
  field: { marginTop: 12, paddingHorizontal: 0 },
})
