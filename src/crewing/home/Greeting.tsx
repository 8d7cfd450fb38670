import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Picture } from '@/components/look/Picture'
import type { BannerWords } from './CrewingHomeStore'

interface Props {
  words?: BannerWords
  /** Behind the words. */
  picture?: string
  /** The banners, which reach out of the band. */
  children: ReactNode
}

/** The header's colour goes on behind what the operator says about the business. */
export const Greeting = ({ words, picture, children }: Props) => (
  <View>
    <View style={styles.band}>
      {picture ? <Picture source={{ uri: picture }} contentFit="cover" style={styles.picture} /> : undefined}
    </View>
    {words && (
      <View style={styles.words}>
        <Text style={styles.title}>{words.title}</Text>
        <Text style={styles.text}>{words.text}</Text>
      </View>
    )}
    <View style={styles.banners}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: '30%',
    backgroundColor: AppColors.darkBlue,
  },
  // The words stay white on dark.
  picture: { flex: 1, opacity: 0.35 },
  words: {
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
  },
  title: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_600, color: AppColors.white },
  text: { fontSize: AppDimens.font_size_small, color: AppColors.white },
  banners: {
    marginHorizontal: AppDimens.space_small,
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
  },
})
