import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from '@/components/buttons/Button'
import { AppDimens } from '@/components/look/AppDimens'
import { UserStore } from './UserStore'

/** Sends a form of the account. It rests while one is under way. */
export const SubmitButton = observer(function SubmitButton({
  disabled,
  ...props
}: Pick<ButtonProps, 'title' | 'onPress' | 'disabled'>) {
  return <Button {...props} disabled={disabled || UserStore.isRequest} style={styles.button} />
})

const styles = StyleSheet.create({
  button: { marginTop: AppDimens.space, marginHorizontal: AppDimens.margin },
})
