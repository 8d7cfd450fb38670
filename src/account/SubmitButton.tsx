import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from '@/components/buttons/Button'
import { AppDimens } from '@/components/look/AppDimens'
import { UserStore } from './UserStore'

/** Sends a form of the account. It rests while one is under way. */
export const SubmitButton = observer(function SubmitButton({
  disabled,
  whyNot,
  ...props
}: Pick<ButtonProps, 'title' | 'onPress' | 'disabled' | 'whyNot'>) {
  const { isRequest } = UserStore
  return (
    <Button
      {...props}
      disabled={disabled || isRequest}
      whyNot={isRequest ? undefined : whyNot}
      style={styles.button}
    />
  )
})

const styles = StyleSheet.create({
  button: { marginTop: AppDimens.space, marginHorizontal: AppDimens.margin },
})
