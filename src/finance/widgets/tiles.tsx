import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle, textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { RouteName, RouteParams } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

type Target = { [Name in RouteName]: { router: Name; routerParam?: RouteParams<Name> } }[RouteName]

type TileProps = Target & {
  navi?: Pick<ScreenNavigation, 'navigate'>
  icon: keyof typeof images.payment
  titleKey: string
  style?: StyleProp<ViewStyle>
}

/** Leads to something that can be done with an account. It takes its share of a row. */
export const OpeartionView = observer(function OpeartionView({
  navi,
  router,
  routerParam,
  icon,
  titleKey,
  style = styles.share,
}: TileProps) {
  return (
    <Touchable
      style={[ShadowStyle, styles.tile, style]}
      onPress={() => navi?.navigate(router as never, routerParam as never)}
    >
      <Picture source={images.payment[icon]} size={32} />
      <Text numberOfLines={2} style={styles.title}>
        {translate(titleKey)}
      </Text>
    </Touchable>
  )
})

/** The same as a small square, for a row that scrolls. */
export const OpeartionItemView = (props: TileProps) => <OpeartionView {...props} style={styles.square} />

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  share: { flex: 1, minHeight: 96 },
  square: { width: 90, height: 90 },
  title: { ...textNormalBlack, textAlign: 'center', fontWeight: AppDimens.weight_700 },
})
