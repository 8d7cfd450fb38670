/*
 * Shows a round button that puts one product of a list into the cart. A press notes where button
 * and cart stand, shows a spinner and waits for addFromList; only when that answers true does
 * startAddCart run, with the product's picture and the two places.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { ProductSummary } from '../records'
import { addFromList } from './addFromList'
import { placeOf, placeOfCart, startAddCart } from './startAddCart'

interface AddToCartProps {
  product: ProductSummary
  /** Hears where its button is. */
  ref?: Ref<View>
}

/** Of one product in a list. */
export const AddToCart = observer(function AddToCart({ ref, product }: AddToCartProps) {
  const [isBusy, setBusy] = useState(false)
  // Stands on the outer View, which stays while button and spinner take turns, so that there is
  // something to measure in either state.
  const place = useRef<View>(null)
  useImperativeHandle(ref, () => place.current as View, [])
  const add = async () => {
    // Begun before the wait, so that the places are those of the moment of the press.
    const places = Promise.all([placeOf(place.current), placeOfCart()])
    // The spinner takes the button's place, which keeps a second press from adding again; finally
    // brings the button back after a failure too.
    setBusy(true)
    try {
      if (await addFromList(product)) void places.then((way) => startAddCart(product.defaultImage, ...way))
    } finally {
      setBusy(false)
    }
  }
  // Nobody is known to sell it.
  if (!product.storeId) return null
  return (
    <View ref={place} style={styles.place}>
      {isBusy ? (
        <Spinner size="small" />
      ) : (
        <ImageButton
          accessibilityLabel={`${translate('lang_addToCart')}: ${product.title}`}
          icon={images.details.addToCart}
          imageStyle={styles.icon}
          hitSlop={6}
          style={styles.button}
          onPress={() => void add()}
        />
      )}
    </View>
  )
})

const SIDE = 36

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: AppColors.lightBlue,
  },
  button: { width: SIDE, height: SIDE },
  icon: { width: 20, height: 20 },
})
