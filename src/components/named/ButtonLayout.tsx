/*
 * Shows a coloured button, with a picture and a white title in the middle, that leads somewhere
 * when pressed. Whatever is not named in the parameters is gathered as the destination and handed
 * to `wayTo`, whose result becomes the press handler. A given `onPress` takes its place entirely,
 * and `wayTo` is then not called.
 */
import { type ColorValue, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { type Destination, wayTo } from './destination'

export interface ButtonLayoutProps extends Destination {
  icon: PictureSource
  title: string
  /** Of the ground. */
  color: ColorValue
  /** In place of the way. */
  onPress?(): void
}

/** A high button with a picture before its title. */
export function ButtonLayout({ icon, title, color, onPress, ...destination }: ButtonLayoutProps) {
  return (
    <Touchable style={[styles.button, { backgroundColor: color }]} onPress={onPress ?? wayTo(destination)}>
      <Picture source={icon} size={40} />
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  )
}

/**
 * `ShadowStyle` is spread first, so the entries below win over it. The height is fixed, and a long
 * title shrinks to the room beside the picture.
 */
const styles = StyleSheet.create({
  button: {
    ...ShadowStyle,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: 70,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  title: {
    flexShrink: 1,
    fontSize: AppDimens.font_size_middle,
    fontWeight: 'bold',
    color: AppColors.white,
  },
})
