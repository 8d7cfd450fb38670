import { DialogBox } from '@/components/overlay/Dialog'
import { overlays } from '@/components/overlay/overlays'
import { translate } from '@/i18n/translate'
import { UserStore } from '../UserStore'
import { MachineVerificationWebScreen } from './MachineVerificationWebScreen'
import { isVerificationDue } from './verification'

/** Asks above the screen for the human check. Answers whether it was passed, or closed instead. */
export function openVerification(): Promise<boolean> {
  return new Promise((resolve) => {
    let isPassed = false
    overlays.open(
      (close) => (
        <DialogBox
          title={translate('lang_Please_verify_first')}
          content={
            <MachineVerificationWebScreen
              formStore={UserStore}
              style={{ marginHorizontal: 0 }}
              onVerifyComplete={() => {
                isPassed = true
                close()
              }}
            />
          }
          buttons={[{ text: translate('lang_Cancelled'), kind: 'cancel' }]}
          closes="outside"
          close={close}
        />
      ),
      { onClose: () => resolve(isPassed) },
    )
  })
}

/** Whether the call may be made: a person who still has to prove to be one is asked now. */
export const verified = async () => !isVerificationDue() || openVerification()
