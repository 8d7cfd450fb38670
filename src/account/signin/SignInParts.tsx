import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { Link } from '../AccountForm'
import { openPasswordReset } from '../password/openPasswordReset'

export const Logo = () => <Picture source={images.icon.logo} style={styles.logo} />

/** To the other way to sign in, where there is one, and to a new password. */
export const SignInLinks = observer(function SignInLinks({
  other,
  onOther,
}: {
  other?: string
  onOther: () => void
}) {
  return (
    <View style={styles.links}>
      {other && <Link text={other} onPress={onOther} />}
      <View style={styles.gap} />
      <Link text={translate('login_forgotPassword')} onPress={() => void openPasswordReset()} />
    </View>
  )
})

/** At the foot of the screen: for those who have no account yet. */
export const SignUpLink = observer(function SignUpLink({
  navigation,
  withGuest,
}: {
  navigation: ScreenNavigation
  /** Offers to go on without an account, too. */
  withGuest?: boolean
}) {
  const signUp = () => {
    UsageReporter.onClickRegistBtInLoginScreen()
    navigation.navigate('RegisterScreen')
  }
  return (
    <View style={styles.foot}>
      <View style={styles.line}>
        <Text style={textNormalGrey}>{translate('loggin_dontHaveAnAccount')}</Text>
        <Link text={translate('lang_Sign_Up')} onPress={signUp} />
      </View>
      {withGuest && (
        <Link text={translate('login_as_guest')} onPress={() => navigation.navigate('TouristInfoScreen')} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  logo: { width: 150, height: 40, alignSelf: 'center', marginVertical: AppDimens.space_large },
  links: { flexDirection: 'row', paddingHorizontal: AppDimens.space_min },
  gap: { flexGrow: 1 },
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
})
