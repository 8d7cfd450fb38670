import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { Section } from '@/kit/page/Section'
import type { CartGroup } from '../records'
import { CartItem } from './CartItem'
import { StoreHead } from './StoreHead'
import { SupplyCart } from './SupplyCart'

/** What one store sells, ticked as one or line by line. */
export const CartStoreSection = observer(function CartStoreSection({ group }: { group: CartGroup }) {
  const { sectionTitle, data } = group
  const tips = SupplyCart.tipsOf(data)
  return (
    <Section>
      <StoreHead group={group}>
        <CheckBox
          accessibilityLabel={sectionTitle}
          checked={SupplyCart.areTicked(data)}
          onPress={() => SupplyCart.toggle(data)}
        />
      </StoreHead>
      {tips ? <Text style={styles.tips}>{tips}</Text> : null}
      {data.map((line) => (
        <CartItem key={line.cartItemId} line={line} />
      ))}
    </Section>
  )
})

const styles = StyleSheet.create({
  tips: {
    ...textSmallGrey,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.space_min,
    color: AppColors.red,
    backgroundColor: AppColors.lightRed,
  },
})
