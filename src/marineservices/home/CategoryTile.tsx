/*
 * Draws one tappable tile for a category or a service, with a round picture and up to two lines of
 * name. An icon of the app wins over a picture from the server when both are given.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'

interface CategoryTileProps {
  name: string
  /** From the server. */
  picture?: string
  /** In place of it. */
  icon?: PictureSource
  /**
   * Applied after the tile's own style, so the caller decides the width.
   */
  style?: StyleProp<ViewStyle>
  onPress(): void
}

/** What a category consists of: a picture above its name. */
export const CategoryTile = ({ name, picture, icon, style, onPress }: CategoryTileProps) => (
  <Touchable style={[styles.tile, style]} onPress={onPress}>
    {icon ? (
      <View style={[styles.picture, styles.round]}>
        <Picture source={icon} size={24} />
      </View>
    ) : (
      <RemoteImage source={picture} needResize showLoading={false} style={styles.picture} />
    )}
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
  </Touchable>
)

/**
 * Both kinds of picture share this side, and half of it as radius makes them circles; the 24 wide
 * icon sits centred on a grey-free plain background of the same size, so names line up.
 */
const SIDE = MySize(48)

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: AppDimens.space_6, paddingHorizontal: AppDimens.space_4 },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  round: { alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.background },
  name: { ...textSmallBlack, textAlign: 'center' },
})
