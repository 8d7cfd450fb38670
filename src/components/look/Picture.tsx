import { Image, type ImageProps } from 'expo-image'
import { use } from 'react'
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import type { PictureSource } from './images/paint'
import { ArePicturesDue } from './PicturesLater'

export type { PictureSource }

export interface PictureProps extends Omit<ImageProps, 'source' | 'style' | 'tintColor'> {
  source: PictureSource
  /** The side of a square picture; otherwise its style gives the size. */
  size?: number
  tintColor?: ColorValue
  style?: StyleProp<ImageStyle>
}

/** A picture of the `images` table in its own colour, or in the one given here or in the style. */
export function Picture({ source, size, tintColor, style, ...rest }: PictureProps) {
  const square = size === undefined ? undefined : { width: size, height: size }
  const { tintColor: styleTint, ...flat } = StyleSheet.flatten<ImageStyle>([square, style])
  if (!use(ArePicturesDue)) return <View style={flat} />
  const ownTint = typeof source === 'object' ? source.tintColor : undefined
  return (
    <Image
      contentFit="contain"
      {...rest}
      // Without a text it only decorates. The picture's library drops an empty `alt`.
      accessibilityLabel={rest.accessibilityLabel ?? rest.alt ?? ''}
      source={source}
      style={flat}
      tintColor={(tintColor ?? styleTint ?? ownTint) as string}
    />
  )
}
