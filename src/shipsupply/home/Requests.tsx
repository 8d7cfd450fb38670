import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { askFor } from '../cart/orderedLines'

const WAYS = [
  {
    title: 'SS_upload_your_RFQ',
    text: 'SS_receive_quotation_within_24_hours',
    icon: images.details.startOrder,
    open: () => askFor([]),
  },
  {
    title: 'SS_Premium_Match',
    text: 'SS_obtain_quotation_for_most_sea_ports',
    icon: images.details.sendMM,
    open: () => NavigationService.navigate('PremiumMatchScreen'),
  },
] as const

/** For whoever has a list already, and needs prices for it. */
export const Requests = observer(function Requests() {
  return (
    <View style={styles.ways}>
      {WAYS.map(({ title, text, icon, open }) => (
        <Touchable key={title} style={styles.way} onPress={open}>
          <Picture source={icon} size={24} />
          <Text style={cardTitle}>{translate(title)}</Text>
          <Text style={textSmallGrey}>{translate(text)}</Text>
        </Touchable>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: AppDimens.space_small },
  way: {
    flex: 1,
    gap: AppDimens.space_4,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
})
