import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { StorePrice } from './records'

interface FreightNoteProps {
  price: StorePrice
  currency: string
}

/** Whether the platform's own store brings it on board for nothing, and from which sum on it would. */
export const FreightNote = observer(function FreightNote({ price, currency }: FreightNoteProps) {
  const { freeShippingAmount, ruleFreight, deliveryFee } = price
  const hasRule = freeShippingAmount && ruleFreight
  const text = () => {
    if (!hasRule) return translate('SS_Start_Order_Freight_free')
    const [before, after] =
      deliveryFee > 0 ? ['Less_than', 'Less_than_freight'] : ['free_over', 'free_over_Freight']
    const sum = money(freeShippingAmount, currency)
    const fee = deliveryFee > 0 ? money(deliveryFee, currency) : ''
    return `${translate(`SS_Start_Order_${before}`)}${sum}${translate(`SS_Start_Order_${after}`)}${fee}`
  }
  return (
    <Text numberOfLines={2} style={[styles.note, hasRule && deliveryFee > 0 ? styles.charged : undefined]}>
      {text()}
    </Text>
  )
})

const styles = StyleSheet.create({
  note: {
    overflow: 'hidden',
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    borderRadius: AppDimens.space_least * 2,
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.baseColor,
    backgroundColor: AppColors.lightBlue,
  },
  charged: { color: AppColors.red, backgroundColor: AppColors.lightRed },
})
