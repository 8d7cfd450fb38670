import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { imageSource } from '@/components/media/imageSource'
import { usePicture } from '@/components/media/usePicture'
import { useRetry } from '@/components/media/useRetry'
import type { BubbleProps } from './MessageContent'
import { thumbnailSize } from './mediaAddresses'

interface ThumbnailProps extends Pick<BubbleProps, 'message' | 'isHistory' | 'onLongPress'> {
  address?: string
  label: string
  onPress: () => void
  /** Over the picture. */
  children?: ReactNode
}

/** The small picture of a photo or video. Its room is there before it has loaded, so that nothing jumps. */
export function Thumbnail({
  message,
  address: named,
  label,
  isHistory,
  children,
  onPress,
  onLongPress,
}: ThumbnailProps) {
  const { address, load } = usePicture(named)
  const [failed, setFailed] = useState<string>()
  // Not every message tells the shape of its picture.
  const { size = message.body.thumbnailSize } = message.body
  const [loaded, setLoaded] = useState<{ address?: string; size: typeof size }>()
  const { width, height } = thumbnailSize(size?.width || loaded?.address !== address ? size : loaded?.size)
  const source = imageSource({ uri: address })
  const hasFailed = failed !== undefined && failed === address
  const isLost = !source || hasFailed
  useRetry(hasFailed, () => setFailed(undefined))
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={8}
      onLongPress={onLongPress}
      onPress={() => {
        load()
        onPress()
      }}
      style={[styles.box, { width: MySize(width), height: MySize(height) }, isHistory && styles.history]}
    >
      {isLost ? (
        <View style={styles.lost}>
          {!children && <Picture source={images.icon.default_failed} size={32} />}
        </View>
      ) : (
        <Picture
          source={source}
          contentFit="cover"
          recyclingKey={address}
          style={StyleSheet.absoluteFill}
          onLoad={size?.width ? undefined : (event) => setLoaded({ address, size: event.source })}
          onError={() => setFailed(address)}
        />
      )}
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { borderRadius: 12, backgroundColor: AppColors.lightGrey1, overflow: 'hidden' },
  history: { borderWidth: 1, borderColor: AppColors.background },
  lost: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
