/*
 * Draws a title over a picture that fills the tile, and makes the tile a link. The props other
 * than `title` and `holder` go to `wayTo`, whose result handles the press. If it gives nothing,
 * the tile is still drawn but disabled.
 */
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { type Destination, wayTo } from './destination'

export interface HolderTextLayoutProps extends Destination {
  title: string
  holder: PictureSource
}

/** A title over a picture. */
export function HolderTextLayout({ title, holder, ...destination }: HolderTextLayoutProps) {
  const open = wayTo(destination)
  return (
    <Touchable style={styles.box} disabled={!open} onPress={open}>
      <Picture source={holder} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  )
}

/**
 * The picture is positioned absolutely and adds no height, so `box` has to set one. The title is
 * white and relies on the picture for contrast.
 */
const styles = StyleSheet.create({
  box: { height: 80, alignItems: 'center', justifyContent: 'center', padding: 12 },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    fontWeight: 'bold',
    color: AppColors.white,
  },
})
