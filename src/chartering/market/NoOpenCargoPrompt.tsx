/*
 * Fills the place of an empty cargo list with a text that depends on isLogin. A guest also gets a
 * button, which waits for the sign-in and then tells the caller, whose task it is to load again.
 */
import { observer } from 'mobx-react-lite'
import { signedIn } from '@/account'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'

interface NoOpenCargoPromptProps {
  isLogin: boolean
  onSignedIn?(): void
}

/** No cargo fits the vessel: a user has others, and a guest gets them by signing in. */
export const NoOpenCargoPrompt = observer(function NoOpenCargoPrompt({
  isLogin,
  onSignedIn,
}: NoOpenCargoPromptProps) {
  // A sign-in that comes to nothing ends here, and onSignedIn is not called.
  const signIn = async () => {
    if (await signedIn()) onSignedIn?.()
  }
  return (
    <EmptyView
      icon={images.chartering.cargo_empty}
      title={translate('CH_no_available_open_cargo')}
      text={translate(
        isLogin ? 'CH_please_switch_my_vessele_rematch' : 'CH_please_sign_in_maintain_ship_information',
      )}
      action={isLogin ? undefined : translate('CH_home_header_signin')}
      onAction={() => void signIn()}
    />
  )
})
