import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { Sheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { discountOf, Promotionlist } from '../prices'

export interface PromotionPickerProps {
  title?: string
  visible?: boolean
  onClose?(): void
  /** Takes the place of the chosen one in `Promotionlist`. */
  onPromotionSelect?(index: number): void
  /** The one that holds until another is confirmed. */
  initCouponIndex?: number
  /** Of services: some promotions begin with several. */
  number: number
  totalPrice: number
  currency?: string
}

/** What can come off an order, and how much that is. */
export const PromotionPickerModal = observer(function PromotionPickerModal({
  title,
  visible = false,
  onClose,
  onPromotionSelect,
  initCouponIndex,
  number,
  totalPrice,
  currency,
}: PromotionPickerProps) {
  const [pressed, setPressed] = useState<number>()
  const chosen = pressed ?? initCouponIndex
  const close = () => {
    setPressed(undefined)
    onClose?.()
  }
  const confirm = () => {
    if (chosen !== undefined) onPromotionSelect?.(chosen)
    close()
  }
  const button = (key: string, onPress: () => void) => (
    <TextButton
      buttonText={translate(key)}
      color={AppColors.baseColor}
      style={styles.button}
      onPress={onPress}
    />
  )
  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={close}
      header={
        <View style={styles.head}>
          {button('lang_Cancel', close)}
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {button('lang_OK', confirm)}
        </View>
      }
    >
      {Promotionlist.map(({ promotionType, title: name, from, percent }, index) => (
        <CheckBox
          key={promotionType}
          atEnd
          kind="tick"
          accessibilityLabel={translate(name)}
          checked={index === chosen}
          disabled={number < from}
          style={styles.row}
          onPress={() => setPressed(index)}
        >
          <Text style={styles.name}>{translate(name)}</Text>
          <Text style={styles.amount}>{`- ${money(discountOf(totalPrice, percent), currency)}`}</Text>
        </CheckBox>
      ))}
    </Sheet>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  title: { ...cardTitle, flex: 1, textAlign: 'center' },
  button: { minWidth: 64, minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.space },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 52,
    paddingHorizontal: AppDimens.space,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
  name: { ...textNormalBlack, flex: 1 },
  amount: { ...textNormalBlack, color: AppColors.red },
})
