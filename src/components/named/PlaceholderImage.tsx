/*
 * Wraps RemoteImage with fixed settings for pictures that need authorization. One image serves
 * both while the picture loads and after it failed; a caller can replace it with its own
 * placeholder.
 */
import { StyleSheet } from 'react-native'
import { images } from '../look/images'
import { RemoteImage, type RemoteImageProps } from '../media/RemoteImage'

export type PlaceholderImageProps = Pick<
  RemoteImageProps,
  | 'source'
  | 'needResize'
  | 'style'
  | 'placeholder'
  | 'containerColor'
  | 'imgStyle'
  | 'resizeMode'
  | 'contentFit'
>

/** A protected picture from a server, with the application's logo until it has arrived. */
export function PlaceholderImage({
  placeholder = images.shipSupply.loding_logo,
  ...rest
}: PlaceholderImageProps) {
  // The fixed props follow the spread, so they take precedence over it.
  return (
    <RemoteImage
      {...rest}
      authorized
      showLoading={false}
      placeholder={placeholder}
      failed={placeholder}
      holderMode="contain"
      holderStyle={styles.logo}
    />
  )
}

const styles = StyleSheet.create({ logo: { width: '60%', height: '60%' } })
