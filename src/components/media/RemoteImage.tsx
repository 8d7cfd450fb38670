import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { fileAt } from '@/common/files/fileAt'
import { Spinner } from '../display/Spinner'
import { AppColors } from '../look/AppColors'
import { images } from '../look/images'
import { Picture, type PictureProps, type PictureSource } from '../look/Picture'
import { imageSource } from './imageSource'
import { useRetry } from './useRetry'

export interface RemoteImageProps
  extends Omit<PictureProps, 'source' | 'style' | 'size' | 'placeholder' | 'children'> {
  /** A picture in any form in which a server's records carry it; see `imageSource`. */
  source: unknown
  /** Loads a copy as small as `style` allows. */
  needResize?: boolean
  style?: StyleProp<ViewStyle>
  imgStyle?: StyleProp<ImageStyle>
  /** Stands where there is no picture, or, without `showLoading`, none yet. */
  placeholder?: PictureSource
  /** Stands in for a picture that failed to load. */
  failed?: PictureSource
  showLoading?: boolean
  loadingStyle?: StyleProp<ViewStyle>
  holderMode?: PictureProps['contentFit']
  holderStyle?: StyleProp<ImageStyle>
  containerColor?: string
  /** For pictures that the server gives only to this application. */
  authorized?: boolean
  /** Drawn over the picture. */
  children?: ReactNode
}

/** The side of the copy to load, sharp on a fine screen. */
function sizeFor(style: StyleProp<ViewStyle>) {
  const { width, height } = StyleSheet.flatten(style) ?? {}
  const side = Math.min(Number.parseInt(String(width), 10), Number.parseInt(String(height), 10))
  return side ? 2 * side : undefined
}

const addressOf = (source?: PictureSource) => (typeof source === 'object' ? source.uri : source)

/** Servers sign its address anew at each reading: the one that has loaded stays. */
function isSameFile(loaded?: PictureSource, named?: PictureSource) {
  const [one, other] = [addressOf(loaded), addressOf(named)]
  return typeof one === 'string' && typeof other === 'string' && fileAt(one) === fileAt(other)
}

/** A picture from a server. It shows by itself that it loads, failed or is missing. */
export const RemoteImage = observer(function RemoteImage({
  source: given,
  needResize,
  style = styles.full,
  imgStyle,
  placeholder = images.icon.default,
  failed = images.icon.default_failed,
  showLoading = true,
  loadingStyle,
  holderMode,
  holderStyle,
  containerColor = AppColors.blackAlpha,
  authorized,
  onLoad,
  children,
  ...rest
}: RemoteImageProps) {
  const named = imageSource(given, { size: needResize ? sizeFor(style) : undefined, authorized })
  const [ended, setEnded] = useState<{ source?: PictureSource; isFailed: boolean }>()
  const isSame = ended && !ended.isFailed && isSameFile(ended.source, named)
  const source = isSame ? ended.source : named
  const address = addressOf(source)
  const hasEnded = ended !== undefined && addressOf(ended.source) === address
  const isWaiting = source !== undefined && !hasEnded
  const hasFailed = source !== undefined && hasEnded && ended.isFailed
  useRetry(hasFailed, () => setEnded(undefined))
  const holder = hasFailed ? failed : (!source || (isWaiting && !showLoading)) && placeholder

  return (
    <View style={[styles.frame, style]}>
      {source && !hasFailed && (
        <Picture
          contentFit="cover"
          recyclingKey={String(address)}
          {...rest}
          source={source}
          style={[StyleSheet.absoluteFill, imgStyle]}
          onLoad={(event) => {
            setEnded({ source, isFailed: false })
            onLoad?.(event)
          }}
          onError={() => setEnded({ source, isFailed: true })}
        />
      )}
      {holder && (
        <View style={[StyleSheet.absoluteFill, styles.holder, { backgroundColor: containerColor }]}>
          <Picture
            source={holder}
            contentFit={holderMode ?? (hasFailed ? 'contain' : 'cover')}
            style={holderStyle ?? (hasFailed ? styles.sign : styles.filling)}
          />
        </View>
      )}
      {children}
      {isWaiting && showLoading && (
        <View style={[StyleSheet.absoluteFill, styles.holder]} pointerEvents="none">
          <Spinner size="small" color={AppColors.lightGrey} style={loadingStyle} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  full: { flex: 1 },
  frame: { overflow: 'hidden' },
  holder: { alignItems: 'center', justifyContent: 'center' },
  filling: { width: '100%', height: '100%' },
  sign: { width: 48, height: 48, maxWidth: '60%', maxHeight: '60%', tintColor: AppColors.white },
})
