import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { ProductSummary } from '../records'
import { addFromList } from './addFromList'

interface AddToCartProps {
  product: ProductSummary
  style?: StyleProp<ViewStyle>
}

/** Of one product in a list. */
export const AddToCart = observer(function AddToCart({ product, style }: AddToCartProps) {
  const [isBusy, setBusy] = useState(false)
  const add = async () => {
    setBusy(true)
    try {
      await addFromList(product)
    } finally {
      setBusy(false)
    }
  }
  // Nobody is known to sell it.
  if (!product.storeId) return null
  if (isBusy)
    return (
      <View style={[styles.button, style]}>
        <Spinner size="small" />
      </View>
    )
  return (
    <ImageButton
      accessibilityLabel={`${translate('lang_addToCart')}: ${product.title}`}
      icon={images.details.addToCart}
      imageStyle={styles.icon}
      hitSlop={6}
      style={[styles.button, style]}
      onPress={() => void add()}
    />
  )
})

const SIDE = 36

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: AppColors.lightBlue,
  },
  icon: { width: 20, height: 20 },
})
