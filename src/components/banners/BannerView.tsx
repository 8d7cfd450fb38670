import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Carousel } from '@/components/display/Carousel'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, width as windowWidth } from '@/components/look/AppDimens'
import { Picture } from '@/components/look/Picture'
import { useRetry } from '@/components/media/useRetry'
import type { ShownBanner } from './BannerStore'

export interface BannerViewProps {
  source: readonly ShownBanner[]
  onPress(banner: ShownBanner): void
  width?: number
  height?: number
  autoplayTimeout?: number
  style?: StyleProp<ViewStyle>
}

/** A row of banners that turns by itself; one alone stands still. */
export const BannerView = observer(function BannerView({
  source,
  onPress,
  width = windowWidth,
  height = 120,
  autoplayTimeout = 3000,
  style,
}: BannerViewProps) {
  if (source.length === 0) return null
  return (
    <View style={style}>
      <Carousel width={width} autoplayTimeout={autoplayTimeout}>
        {source.map((banner, index) => (
          <Page
            key={banner.id ?? index}
            banner={banner}
            style={{ width, height }}
            onPress={() => onPress(banner)}
          />
        ))}
      </Carousel>
    </View>
  )
})

interface PageProps {
  banner: ShownBanner
  style: ViewStyle
  onPress: () => void
}

function Page({ banner, style, onPress }: PageProps) {
  const { bannerName, bannerImageUrl, localImage } = banner
  const [failed, setFailed] = useState<string>()
  const isMissing = !localImage && (!bannerImageUrl || failed === bannerImageUrl)
  useRetry(isMissing, () => setFailed(undefined))
  return (
    <Touchable
      accessibilityLabel={bannerName}
      activeOpacity={1}
      style={[styles.page, style]}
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
    </Touchable>
  )
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', overflow: 'hidden', backgroundColor: AppColors.darkBlue },
  name: {
    paddingHorizontal: AppDimens.space,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
})
