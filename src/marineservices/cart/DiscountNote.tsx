import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ServiceCart } from './ServiceCart'

const words = (name: string) => translate(`MS_product_details_discount_${name}`)

interface DiscountNoteProps {
  /** Away from the standard services, it ends with the way there. */
  isProductDetails?: boolean
  /** Before they open. */
  onMore?(): void
}

/** How many services bring how much off, from those that are in the cart on. */
export const DiscountNote = observer(function DiscountNote({ isProductDetails, onMore }: DiscountNoteProps) {
  const { count } = ServiceCart
  const off = (name: string) => <Text style={styles.off}>{words(name)}</Text>
  return (
    <Text style={styles.note}>
      {words('you_select')}
      {count}
      {count < 3 && (
        <>
          {words('services')}
          {words('order')}
          {3 - count}
          {words('more_services_get')}
          {off('2')}
        </>
      )}
      {count >= 3 && (
        <>
          {words('services_get')}
          {off(count < 5 ? '2' : '5')}
        </>
      )}
      {(count === 3 || count === 4) && (
        <>
          {words('2_order')}
          {5 - count}
          {words('services_get')}
          {off('5')}
        </>
      )}
      {words('full_point')}
      {isProductDetails && count < 5 && (
        <Text
          accessibilityRole="link"
          style={styles.off}
          onPress={() => {
            onMore?.()
            NavigationService.navigate('StandardServicesScreen')
          }}
        >
          {words('btn_text')}
        </Text>
      )}
    </Text>
  )
})

const styles = StyleSheet.create({
  note: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    fontSize: AppDimens.font_size_small,
    lineHeight: 18,
    color: AppColors.grey6,
    backgroundColor: AppColors.lightRed,
  },
  off: { color: AppColors.noteColor },
})
