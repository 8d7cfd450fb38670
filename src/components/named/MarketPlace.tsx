/*
 * Draws a tile with a picture, a title and a subtitle, and makes it a link. The props that are not
 * drawn go to `wayTo`, and without a handler from it the tile is disabled. Title and subtitle are
 * held to one line each, so long texts are cut instead of making one tile taller than another.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { type Destination, wayTo } from './destination'

export interface MarketPlaceProps extends Destination {
  title: string
  subTitle?: string
  icon: PictureSource
}

/** The way to a marketplace, as a tile. */
export function MarketPlace({ title, subTitle, icon, ...destination }: MarketPlaceProps) {
  const open = wayTo(destination)
  return (
    <Touchable style={styles.tile} disabled={!open} onPress={open}>
      <View style={styles.picture}>
        <Picture source={icon} contentFit="cover" style={StyleSheet.absoluteFill} />
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={textSmallGrey}>
        {subTitle}
      </Text>
    </Touchable>
  )
}

/**
 * Padding takes 28, the picture 56 and the two gaps 8, which is 92 of the minimum 124. The two
 * texts can use the other 32 before the tile grows.
 */
const styles = StyleSheet.create({
  tile: {
    ...ShadowStyle,
    gap: 4,
    minHeight: 124,
    padding: 14,
    borderRadius: 8,
    backgroundColor: AppColors.white,
  },
  picture: { height: 56 },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
