/*
 * Shows the current delivery port with its flag, and starts the change to another when pressed.
 * The port comes from the shared deliveryPort, while the product's store only tells whether the
 * product is sold there; if not, a note appears below.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import { changeDeliveryPort } from '../common/changeDeliveryPort'
import type { ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

interface DeliveryPortRowProps {
  store: ShipSupplyProductSpecStore
  /**
   * Handed on to changeDeliveryPort as it is; it has no part in what the row shows.
   */
  categoryId?: string
}

/** Where the shop delivers, with the way to another port. */
export const DeliveryPortRow = observer(function DeliveryPortRow({
  store,
  categoryId,
}: DeliveryPortRowProps) {
  // Read inside the observer, so the row is drawn again when another port is chosen.
  const { display, countryCode } = deliveryPort.port
  // The note stands outside the Touchable, so pressing it does not start a change of port.
  return (
    <View style={styles.row}>
      <Touchable style={styles.line} onPress={() => void changeDeliveryPort(categoryId)}>
        <Text style={textNormalGrey}>{translate('SS_Delivery_Port')}</Text>
        <View style={styles.port}>
          <CountryFlag code={countryCode} style={styles.flag} />
          <Text numberOfLines={1} style={styles.name}>
            {display}
          </Text>
          <Picture source={images.details.next} size={20} />
        </View>
      </Touchable>
      {!store.isSoldHere && <Text style={styles.note}>{translate('SS_no_price_at_port')}</Text>}
    </View>
  )
})

/**
 * Both port and name may shrink, so a long name is cut to its one line and leaves room for the
 * label and the arrow.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: AppDimens.margin },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 44,
  },
  port: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { width: 20, height: 14 },
  name: { ...textNormalBlack, flexShrink: 1 },
  note: { ...textSmallGrey, color: AppColors.noteColor, paddingBottom: AppDimens.space_min },
})
