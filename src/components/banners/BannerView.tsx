import { observer } from 'mobx-react-lite'
import { type Ref, useState } from 'react'
import {
  type ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Carousel, type Dots } from '@/components/display/Carousel'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, width as windowWidth } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { useRetry } from '@/components/media/useRetry'
import type { ShownBanner } from './BannerStore'

interface Look {
  /** Which fields hold the picture, where these are not the usual ones: its address, or one of the application. */
  bannerUrlKey?: string
  localImageKey?: string
  hideTitle?: boolean
  textStyle?: StyleProp<TextStyle>
  borderRadius?: number
}

export interface BannerViewProps extends Look, Dots {
  source: readonly ShownBanner[]
  onPress(banner: ShownBanner): void
  /** Without it, the banners are as wide as the cards of a page, with their corners. */
  width?: number
  height?: number
  autoplayTimeout?: number
  style?: StyleProp<ViewStyle>
  banRef?: Ref<ScrollView>
}

const CARD = windowWidth - 2 * AppDimens.space_small
export const BANNER_HEIGHT = CARD / 3.2

/** A row of banners that turns by itself; one alone stands still. */
export const BannerView = observer(function BannerView({
  source,
  onPress,
  width = CARD,
  height = BANNER_HEIGHT,
  autoplayTimeout = 3000,
  style,
  banRef,
  indicatorStyle,
  pageIndicatorContainerStyle,
  pageIndicatorOffset,
  ...look
}: BannerViewProps) {
  if (source.length === 0) return null
  return (
    <View style={[width === CARD && styles.card, style]}>
      <Carousel
        ref={banRef}
        width={width}
        autoplayTimeout={autoplayTimeout}
        {...{ indicatorStyle, pageIndicatorContainerStyle, pageIndicatorOffset }}
      >
        {source.map((banner, index) => (
          <Page
            key={banner.id ?? index}
            {...look}
            banner={banner}
            style={{ width, height }}
            onPress={() => onPress(banner)}
          />
        ))}
      </Carousel>
    </View>
  )
})

/** What a record holds under a name that the caller gives. */
const valueIn = (record: object, key?: string): unknown =>
  key === undefined ? undefined : (record as Record<string, unknown>)[key]

interface PageProps extends Look {
  banner: ShownBanner
  style: ViewStyle
  onPress: () => void
}

function Page({ banner, style, onPress, ...look }: PageProps) {
  const { bannerName, title } = banner
  const { bannerUrlKey, localImageKey, hideTitle, textStyle, borderRadius } = look
  const localImage = (valueIn(banner, localImageKey) as PictureSource | undefined) ?? banner.localImage
  const bannerImageUrl = (valueIn(banner, bannerUrlKey) as string | undefined) ?? banner.bannerImageUrl
  const [failed, setFailed] = useState<string>()
  const isMissing = !localImage && (!bannerImageUrl || failed === bannerImageUrl)
  useRetry(isMissing, () => setFailed(undefined))
  return (
    <Touchable
      accessibilityLabel={bannerName || title}
      activeOpacity={1}
      style={[styles.page, { borderRadius }, style]}
      onPress={onPress}
    >
      {isMissing ? (
        // Without its picture it still says where it leads.
        <Text style={styles.name}>{bannerName}</Text>
      ) : (
        <Picture
          source={localImage ?? { uri: bannerImageUrl }}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onError={() => setFailed(bannerImageUrl)}
        />
      )}
      {!hideTitle && title ? <Text style={[styles.title, textStyle]}>{title}</Text> : null}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small },
  page: { justifyContent: 'center', overflow: 'hidden', backgroundColor: AppColors.darkBlue },
  title: {
    position: 'absolute',
    top: 40,
    left: 16,
    right: 10,
    fontSize: 17,
    fontWeight: 'bold',
    color: AppColors.white,
  },
  name: {
    paddingHorizontal: AppDimens.space,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
})
