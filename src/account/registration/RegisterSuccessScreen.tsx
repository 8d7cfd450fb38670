import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Highlight, Outcome, OutcomeText } from '../Outcome'
import { UserStore } from '../UserStore'

/** The new user confirms the e-mail address before the first sign-in. */
export default observer(function RegisterSuccessScreen({ navigation }: ScreenProps) {
  const { email } = UserStore.tempUser
  return (
    <Outcome
      header={{ title: translate('lang_email_confirmation'), navigation }}
      picture={images.icon.icon_sent}
      title={translate('lang_confirm_your_account')}
      buttons={[{ title: translate('SignIn'), onPress: () => navigation.replace('login', { email }) }]}
    >
      <OutcomeText>
        {translate('lang_email_sent_to_your_mailbox')}
        {email ? ' (' : ''}
        <Highlight>{email}</Highlight>
        {email ? ')' : ''}
      </OutcomeText>
    </Outcome>
  )
})
