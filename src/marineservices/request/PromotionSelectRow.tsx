import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { SelectRow, type SelectRowProps } from '@/components/named/SelectRow'
import { Promotionlist } from '../prices'
import { PromotionPickerModal, type PromotionPickerProps } from './PromotionPickerModal'

interface PromotionSelectRowProps
  extends Omit<SelectRowProps, 'text' | 'coupon'>,
    Partial<Omit<PromotionPickerProps, 'title' | 'onPromotionSelect'>> {
  /** Of the promotion. */
  name?: string
  /** What comes off. */
  promotion?: string
  /** Without it, a press does nothing. */
  setSelectedPromotion?(index: number): void
}

const NONE = Promotionlist.findIndex(({ percent }) => percent === 0)

/** The promotion of an order: to choose, or with `disabled` to read. */
export const PromotionSelectRow = observer(function PromotionSelectRow({
  name,
  promotion,
  setSelectedPromotion,
  onPress,
  visible,
  onClose,
  initCouponIndex,
  number = 0,
  totalPrice = 0,
  currency,
  ...row
}: PromotionSelectRowProps) {
  const isNone = initCouponIndex === NONE
  return (
    <>
      <SelectRow
        textStyle={styles.amount}
        {...row}
        coupon={isNone ? promotion : name}
        text={isNone ? undefined : promotion}
        onPress={setSelectedPromotion && onPress}
      />
      {!row.disabled && (
        <PromotionPickerModal
          title={row.label}
          onPromotionSelect={setSelectedPromotion}
          {...{ visible, onClose, initCouponIndex, number, totalPrice, currency }}
        />
      )}
    </>
  )
})

const styles = StyleSheet.create({ amount: { textAlign: 'right', color: AppColors.red } })
