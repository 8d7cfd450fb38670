/*
 * Shows the chosen delivery port in a strip that can be pressed, with its flag and name. Both are
 * read from the shared deliveryPort, so the strip has no state of its own. A press runs
 * changeDeliveryPort unless the caller passes something else, and a spinner stands in for the
 * arrow while deliveryPort.isChanging is set.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { changeDeliveryPort } from './changeDeliveryPort'

interface CartDeliveryPortViewProps {
  /** In place of asking for another port. */
  onPortPress?: () => void
}

/** Below the header of what is sold at one port: which it is, and the way to another. */
export const CartDeliveryPortView = observer(function CartDeliveryPortView({
  onPortPress = () => void changeDeliveryPort(),
}: CartDeliveryPortViewProps) {
  // Read while drawing, inside the observer, so that MobX can follow it; name and flag come from
  // the same port and cannot disagree.
  const { display, countryCode } = deliveryPort.port
  return (
    <Touchable style={styles.strip} onPress={onPortPress}>
      <Text style={styles.text}>{labelled(translate('SS_Delivery_Port'))}</Text>
      <CountryFlag code={countryCode} style={styles.flag} />
      <Text numberOfLines={1} style={styles.port}>
        {display}
      </Text>
      {deliveryPort.isChanging ? (
        <Spinner size="small" color={AppColors.white} />
      ) : (
        <Picture source={images.shipSupply.supply_category_btn_down()} size={20} style={styles.arrow} />
      )}
    </Touchable>
  )
})

/**
 * Only the port's name may shrink: a long one is cut on its single line, while label, flag and
 * arrow keep their width.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_6,
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  text: textNormalWhite,
  port: { ...textNormalWhite, flexShrink: 1, fontWeight: AppDimens.weight_600 },
  flag: { width: 20, height: 14 },
  arrow: { tintColor: AppColors.white },
})
