/*
 * Shows a box for a numeric code beside a button that has one sent. The parent holds the code
 * itself; what is kept here is the countdown and whether sending was tried. A press and `isWanted`
 * both end in `send`, which locks the button, waits for `onSend` and unlocks it again if no code
 * went out.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Countdown } from '@/account'
import { digitsIn } from '@/common/texts'
import { useEvent } from '@/common/useEvent'
import { Button } from '@/components/buttons/Button'
import { TextBox } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

/**
 * Handed to the countdown; the button stays disabled for as long as that has a `left`.
 */
const WAIT_SECONDS = 300

interface Props {
  code: string
  maxLength?: number
  /** A code is wanted at once, without a press. */
  isWanted?: boolean
  onChange: (code: string) => void
  /** Answers whether a code went out. */
  onSend: () => Promise<boolean | undefined>
}

/** Takes a one-time code, and has it sent. */
export const OtpCodeInput = observer(function OtpCodeInput({
  code,
  maxLength = 6,
  isWanted = false,
  onChange,
  onSend,
}: Props) {
  const [countdown] = useState(() => new Countdown())
  const [wasPressed, setPressed] = useState(false)
  useEffect(() => countdown.stop, [countdown])

  const send = async () => {
    // Set before the answer is known, so the button says "send again" after a failed try too.
    setPressed(true)
    // Started ahead of the request: the button is then disabled while `onSend` is still running,
    // and a second press cannot ask for another code.
    countdown.start(WAIT_SECONDS)
    // There is nothing to wait for then.
    if (!(await onSend())) countdown.stop()
  }
  // Looked at once, when the box appears, as the effect below has no dependencies. If `isWanted`
  // turns true later, nothing goes out by itself.
  const sendWanted = useEvent(() => isWanted && void send())
  useEffect(() => void sendWanted(), [])
  const { left } = countdown
  // With `left` at 42 the title ends in " (42)". The test is for undefined, so a `left` of 0 would
  // still be shown and still disable the button.
  const rest = left === undefined ? '' : ` (${left})`
  const name = translate('CD_verification_code')
  return (
    <View style={styles.row}>
      <Picture source={images.icon.icon_email} size={20} />
      <TextBox
        accessibilityLabel={name}
        placeholder={name}
        value={code}
        onChangeText={onChange}
        filter={digitsIn}
        maxLength={maxLength}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        style={styles.code}
      />
      <Button
        theme="FLEX"
        title={translate(wasPressed ? 'CD_send_again' : 'lang_Send') + rest}
        disabled={left !== undefined}
        onPress={() => void send()}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 48,
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_4,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  code: { flex: 1 },
})
