import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import type { CrewingHomeStore } from './CrewingHomeStore'

const TITLE = 20
const LINE = 16

/** With a title and a text that have a line each. */
export const useGreetingHeight = () =>
  (TITLE + LINE) * useWindowDimensions().fontScale + AppDimens.space_4 + AppDimens.space_small

/** What the operator says about the business. */
export const Greeting = observer(function Greeting({ store }: { store: CrewingHomeStore['greeting'] }) {
  const height = useGreetingHeight()
  const { data } = store
  return (
    <Room store={store} height={height}>
      {data && (
        <View style={styles.words}>
          {data.picture ? (
            <Picture source={{ uri: data.picture }} contentFit="cover" style={styles.picture} />
          ) : undefined}
          <Text style={styles.title}>{data.title}</Text>
          <Text style={styles.text}>{data.text}</Text>
        </View>
      )}
    </Room>
  )
})

const styles = StyleSheet.create({
  words: {
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
  },
  title: { ...cardTitle, lineHeight: TITLE },
  text: { ...textSmallGrey, lineHeight: LINE },
  // Words in front of it stay easy to read.
  picture: { ...StyleSheet.absoluteFill, opacity: 0.15 },
})
