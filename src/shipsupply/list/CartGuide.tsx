import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Backdrop } from '@/components/overlay/Backdrop'
import { FirstTimeOverlay } from '@/components/overlay/FirstTimeOverlay'
import { behind } from '@/components/overlay/layers'
import { translate } from '@/i18n/translate'
import type { Point } from '../common/startAddCart'

/** Points once at the button with which a product of a list goes into the cart. */
export const CartGuide = ({ at }: { at: Point }) => (
  <FirstTimeOverlay name="HasShownSupplyCartGuide">
    {(close) => <Tip at={at} close={close} />}
  </FirstTimeOverlay>
)

const Tip = observer(function Tip({ at: { x, y }, close }: { at: Point; close(): void }) {
  const { height } = useWindowDimensions()
  const away = SIDE / 2 + AppDimens.space_small
  return (
    <>
      <Backdrop onPress={close} />
      {/* The button itself, which the backdrop would darken. */}
      <View {...behind(true)} style={[styles.button, { left: x - SIDE / 2, top: y - SIDE / 2 }]}>
        <Picture source={images.details.addToCart} size={24} />
      </View>
      <Touchable
        style={[styles.bubble, y > height / 2 ? { bottom: height - y + away } : { top: y + away }]}
        onPress={close}
      >
        <Text style={styles.text}>{translate('SS_guide_add_to_cart')}</Text>
        <Text style={styles.close}>{translate('lang_Got_It')}</Text>
      </Touchable>
    </>
  )
})

const SIDE = 44

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: AppColors.white,
    pointerEvents: 'none',
  },
  bubble: {
    position: 'absolute',
    left: AppDimens.space,
    right: AppDimens.space,
    alignItems: 'center',
    gap: AppDimens.space_small,
    padding: AppDimens.space,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.baseColor,
  },
  text: { fontSize: AppDimens.font_size_normal, textAlign: 'center', color: AppColors.white },
  close: {
    overflow: 'hidden',
    paddingVertical: AppDimens.space_6,
    paddingHorizontal: AppDimens.space_large,
    borderRadius: 4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.baseColor,
    backgroundColor: AppColors.white,
  },
})
