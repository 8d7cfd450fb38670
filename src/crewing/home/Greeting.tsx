import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallWhite } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import type { CrewingHomeStore } from './CrewingHomeStore'

const TITLE = 20
const LINE = 16

const PICTURE = 56

/** With a text of two lines. */
export function useGreetingHeight() {
  const texts = (TITLE + 2 * LINE) * useWindowDimensions().fontScale + AppDimens.space_4
  return AppDimens.space_min + Math.max(texts, PICTURE) + AppDimens.space_small
}

/** What the operator says about the business. */
export const Greeting = observer(function Greeting({ store }: { store: CrewingHomeStore['greeting'] }) {
  const height = useGreetingHeight()
  const { data } = store
  return (
    <Room store={store} height={height}>
      {data && (
        <View style={[styles.greeting, { minHeight: height }]}>
          <View style={styles.words}>
            <Text style={styles.title}>{data.title}</Text>
            <Text style={styles.text}>{data.text}</Text>
          </View>
          {data.picture ? (
            <Picture source={{ uri: data.picture }} contentFit="cover" style={styles.picture} />
          ) : undefined}
        </View>
      )}
    </Room>
  )
})

const styles = StyleSheet.create({
  greeting: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
  },
  words: { flex: 1, gap: AppDimens.space_4 },
  title: { ...cardTitle, lineHeight: TITLE, color: AppColors.white },
  text: { ...textSmallWhite, lineHeight: LINE },
  picture: { width: PICTURE, height: PICTURE, borderRadius: AppDimens.space_min },
})
