import { StyleSheet, View } from 'react-native'
import type { PagesListProps } from '@/components/lists/PagesList'
import { AppDimens, height, MySize } from '@/components/look/AppDimens'
import { FeedbackEntry } from '@/rfq'
import { ServiceTile } from '../service/ServiceTile'
import type { ListedService } from './findServices'

interface GridOptions {
  /** What was searched for. */
  searchText?: string
  /** What stands beside the list takes its room from the tiles. */
  beside?: number
  /** Besides opening the service. */
  onPress?: () => void
}

const SPACE = AppDimens.space_small
const SCREENFUL = 2 * Math.round(height / MySize(240))

const BetweenRows = ({ leadingItem: row = [] }: { leadingItem?: ListedService[] }) => {
  const { place = 0, total = 0 } = row.at(-1) ?? {}
  return (
    <View style={styles.between}>
      {total > SCREENFUL && (
        <FeedbackEntry
          double
          index={place}
          total={total}
          screenNum={SCREENFUL}
          bizType="marineServices"
          style={styles.feedback}
        />
      )}
    </View>
  )
}

/** How any list that loads page by page shows services: two in a row. */
export function serviceGrid({ searchText, beside = 0, onPress }: GridOptions = {}) {
  const width = (AppDimens.width - beside - 3 * SPACE) / 2
  return {
    numColumns: 2,
    ItemSeparatorComponent: BetweenRows,
    contentContainerStyle: styles.content,
    renderItem: (service, index) => (
      <View style={index % 2 ? styles.right : styles.left}>
        <ServiceTile service={service} width={width} searchText={searchText} onPress={onPress} />
      </View>
    ),
  } satisfies Partial<PagesListProps<ListedService>>
}

const styles = StyleSheet.create({
  content: { paddingVertical: SPACE },
  left: { flex: 1, paddingLeft: SPACE },
  right: { flex: 1, paddingLeft: SPACE / 2 },
  between: { paddingTop: SPACE },
  feedback: { marginHorizontal: SPACE, marginBottom: SPACE },
})
