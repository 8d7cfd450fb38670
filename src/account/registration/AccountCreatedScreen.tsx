import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Highlight, Outcome, OutcomeText } from '../Outcome'
import { UserStore } from '../UserStore'

/** The two steps of a registration, and how far it has got. */
export const RegisterHeader = observer(function RegisterHeader({ completed }: { completed: boolean }) {
  return (
    <View style={styles.steps}>
      <Picture source={completed ? images.icon.group : images.icon.grouphalf} style={styles.line} />
      <View style={styles.names}>
        <Text style={[styles.name, styles.done]}>{translate('account_step_information')}</Text>
        <Text style={[styles.name, completed && styles.done]}>{translate('lang_Completed')}</Text>
      </View>
    </View>
  )
})

export default observer(function AccountCreatedScreen({ navigation }: ScreenProps) {
  const { userName, userEmail } = UserStore.userInformation
  const email = UserStore.tempUser.email ?? userEmail
  const name = String(UserStore.tempUser.contactName || userName)
  return (
    <Outcome
      header={{ title: translate('account_create'), hideLeft: true }}
      top={<RegisterHeader completed />}
      picture={images.icon.icon_success}
      title={translate('account_congratulations').replace('{}', name)}
      buttons={[
        {
          theme: 'SECONDARY_BUTTON',
          title: translate('account_resend_confirmation'),
          disabled: !email || UserStore.isRequest,
          onPress: () => void UserStore.resendVerificationEmail(email),
        },
        { title: translate('account_back_to_homepage'), onPress: () => navigation.popToTop() },
      ]}
    >
      <OutcomeText>{translate('account_registration_complete')}</OutcomeText>
      <OutcomeText>{translate('lang_email_sent_to_your_mailbox')}</OutcomeText>
      <OutcomeText>
        <Highlight>{email}</Highlight>
      </OutcomeText>
    </Outcome>
  )
})

const styles = StyleSheet.create({
  steps: {
    alignItems: 'center',
    gap: AppDimens.space_small,
    padding: AppDimens.space,
    borderBottomWidth: 2,
    borderBottomColor: AppColors.line,
  },
  line: { width: 240, height: 24 },
  // Each name stands under its step.
  names: { flexDirection: 'row', width: 240 },
  name: { ...textNormalBlack, flex: 1, textAlign: 'center' },
  done: { color: AppColors.baseColor },
})
