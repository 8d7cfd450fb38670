/*
 * Lays out a white strip with a label on the left and the chip for the service port on the right,
 * used above both the category lists and the search.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { borderBottomLine, textNormalGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { ServicePortChip } from '../service/ServicePortChip'

/** Below the header of a list: for which port it is, and the way to another. */
export const PortBar = observer(function PortBar() {
  return (
    <View style={styles.bar}>
      <Text style={textNormalGrey}>{translate('MS_port_of_service')}</Text>
      <ServicePortChip />
    </View>
  )
})

/**
 * The height is a minimum, so larger system fonts can stretch the bar instead of being cut off.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 44,
    paddingHorizontal: AppDimens.space,
    backgroundColor: AppColors.white,
    ...borderBottomLine,
  },
})
