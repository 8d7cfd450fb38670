import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { percentOf } from './paymentRecord'

/** What the operator takes for a payment, as a share of it and as an amount. */
export const ServiceCharge = observer(function ServiceCharge({
  share,
  amount = '',
}: {
  share: number
  amount?: string
}) {
  if (!share) return null
  return (
    <Text style={styles.charge}>
      {`* ${percentOf(share)}% ${translate('lang_payment_service_charge_title')} ${amount}`.trim()}
    </Text>
  )
})

const styles = StyleSheet.create({
  charge: { ...textSmallGrey, paddingHorizontal: AppDimens.space, paddingTop: AppDimens.space_small },
})
