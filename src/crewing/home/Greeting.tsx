import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import type { BannerWords } from './CrewingHomeStore'

interface Props {
  words?: BannerWords
  /** Behind the words. */
  picture?: string
}

/** What the operator says about the business. */
export const Greeting = ({ words, picture }: Props) =>
  words && (
    <View style={styles.words}>
      {picture ? <Picture source={{ uri: picture }} contentFit="cover" style={styles.picture} /> : undefined}
      <Text style={cardTitle}>{words.title}</Text>
      <Text style={textSmallGrey}>{words.text}</Text>
    </View>
  )

const styles = StyleSheet.create({
  words: {
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
  },
  // Words in front of it stay easy to read.
  picture: { ...StyleSheet.absoluteFill, opacity: 0.15 },
})
