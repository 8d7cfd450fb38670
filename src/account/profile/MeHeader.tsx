/*
 * Draws the dark bar with the user's photo, name and company, or an invitation to sign in, as
 * `currentUser` says. A press on that part leads to the profile or starts the sign-in. The same
 * bar has two shapes, chosen by `isInBusiness`: a back button on the left, or a settings button on
 * the right.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { noteBackPress } from '@/core/navigation/wayBack'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { signedIn } from '../signin/signedIn'
import { UserPhoto } from './UserPhoto'

/**
 * Leaving out `isInBusiness` gives the shape with the settings.
 */
interface MeHeaderProps {
  navigation: ScreenNavigation
  /** Of one business: with the way back, and without the settings. */
  isInBusiness?: boolean
}

/** Who is signed in, or the way to sign in; and the settings. */
export const MeHeader = observer(function MeHeader({ navigation, isInBusiness }: MeHeaderProps) {
  // The bar reaches up behind the status bar, so the inset is added to its own padding; without it
  // the photo and texts could lie under the clock or a notch.
  const { top } = useSafeAreaInsets()
  // Read while an observer renders, so the bar can follow a sign-in or sign-out without new props.
  const { isLogin, userInformation } = currentUser
  const { userName, companyName } = userInformation
  // Signing in does not lead on to the profile: the result of `signedIn` is not used, and the user
  // stays where the bar is shown until the next press.
  const openProfile = async () => {
    if (isLogin) navigation.navigate('MyProfileScreen')
    else await signedIn()
  }
  const goBack = () => {
    // Noted before the navigation starts, so the press is already on record when the screen
    // changes.
    noteBackPress()
    navigation.goBack()
  }
  // The middle part takes the width that the one button leaves. Where no back button stands before
  // it, the `first` style supplies the left padding instead. The name is held to one line and the
  // company to two, so long texts cannot stretch the bar further.
  return (
    <View style={[styles.header, { paddingTop: top + AppDimens.space_min }]}>
      {isInBusiness && (
        <ImageButton
          icon={images.icon.back}
          accessibilityLabel={translate('lang_Review_Back')}
          style={styles.back}
          imageStyle={styles.arrow}
          onPress={goBack}
        />
      )}
      <Touchable style={[styles.user, !isInBusiness && styles.first]} onPress={openProfile}>
        <UserPhoto />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {isLogin ? userName : `${translate('ME_SignIn')} / ${translate('ME_Sign_Up')}`}
          </Text>
          <Text numberOfLines={2} style={textSmallWhite}>
            {isLogin ? companyName : translate('lang_Please_Login_Signup')}
          </Text>
        </View>
      </Touchable>
      {!isInBusiness && (
        <ImageButton
          icon={images.me.setting}
          accessibilityLabel={translate('ME_mybusiness_index_MySettings_title')}
          style={styles.settings}
          imageStyle={styles.icon}
          onPress={() => navigation.navigate('Setting')}
        />
      )}
    </View>
  )
})

/**
 * The buttons are larger than their pictures to be easy to hit: the arrow of 20 sits centred in a
 * width of 44, with 12 free on each side, and the settings icon of 24 in 52, with 14.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  user: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 48 },
  first: { paddingLeft: AppDimens.space },
  texts: { flex: 1, gap: AppDimens.space_2 },
  name: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_600, color: AppColors.white },
  back: { alignItems: 'center', justifyContent: 'center', width: 44, height: 48 },
  arrow: { width: 20, height: 20, tintColor: AppColors.white },
  settings: { alignItems: 'center', justifyContent: 'center', width: 52, height: 48 },
  icon: { width: 24, height: 24 },
})
