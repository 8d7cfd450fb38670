import { observer } from 'mobx-react-lite'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { isLogin as signInFirst } from '@/common/access'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { isChinese } from '@/core/language/language'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { UserRecord } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

export interface CompanyInfoCardProps {
  navi: ScreenNavigation
  info: Pick<UserRecord, 'isLogin' | 'companyLogoUrl' | 'companyName' | 'userName'>
  /** Beside the name, such as what the company does. */
  icon?: PictureSource
  /** Leads to the settings. */
  setting?: boolean
  /** For headers that fold: how large the logo is, and how much shows of the texts. */
  imgScale?: Animated.WithAnimatedValue<number>
  TextOpacity?: Animated.WithAnimatedValue<number>
}

/** The user's company, or the way to sign in. */
export const CompanyInfoCard = observer(function CompanyInfoCard({
  navi,
  info,
  icon,
  setting = true,
  imgScale = 1,
  TextOpacity = 1,
}: CompanyInfoCardProps) {
  const { isLogin, companyLogoUrl: logo, companyName, userName } = info
  const signIn = () => signInFirst(navi)
  const picture = (
    <Animated.View style={{ transform: [{ scale: imgScale }] }}>
      <RemoteImage
        source={logo}
        placeholder={images.me.icon_header_default_image}
        contentFit="contain"
        containerColor={AppColors.white}
        style={styles.logo}
      />
    </Animated.View>
  )
  return (
    <View style={styles.card}>
      {logo || !isLogin ? (
        <Touchable
          accessibilityLabel={translate(logo ? 'lang_picture' : 'ME_SignIn')}
          onPress={logo ? () => BrowseImages([{ url: logo }]) : signIn}
        >
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <Animated.View style={[styles.texts, { opacity: TextOpacity }]}>
        {isLogin ? (
          <Text numberOfLines={3} style={styles.name}>
            {companyName || userName}
          </Text>
        ) : (
          <Touchable onPress={signIn}>
            <Text style={styles.name}>{`${translate('ME_SignIn')} / ${translate('ME_Sign_Up')}`}</Text>
            <Text numberOfLines={2} style={textSmallWhite}>
              {translate('lang_Please_Login_Signup')}
            </Text>
          </Touchable>
        )}
      </Animated.View>
      {icon && <Picture source={icon} size={28} tintColor={AppColors.white} />}
      {setting && (
        <Touchable
          accessibilityLabel={translate('ME_mybusiness_index_MySettings_title')}
          hitSlop={10}
          style={styles.settings}
          onPress={() => navi.navigate('Setting')}
        >
          <CountryFlag code={isChinese() ? 'CN' : 'GB'} size={20} />
          <View style={styles.bar} />
          <Text style={textSmallWhite}>{translate('lang_currency_usd')}</Text>
          <Picture source={images.me.setting} size={20} />
        </Touchable>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: AppDimens.HEADER_HEIGHT,
    padding: 10,
    backgroundColor: AppColors.darkBlue,
  },
  logo: { width: 50, height: 50, borderRadius: 25 },
  texts: { flex: 1 },
  name: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_600, color: AppColors.white },
  settings: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  bar: { width: 1, height: 12, backgroundColor: AppColors.white },
})
