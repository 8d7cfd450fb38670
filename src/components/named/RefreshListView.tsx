import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { isAndroid } from '@/platform/system'
import { List, type ListProps } from '../lists/List'

export interface RefreshListViewProps<Row> extends Omit<ListProps<Row>, 'onMore'> {
  refreshable?: boolean
  /** "always": a drag past the end asks for more rows. */
  loadMoreMode?: 'always' | 'never'
  /** `isDrag` tells such a drag from the mere end of the list. */
  onEndReached?: (info: object, isDrag: boolean, isAndroidDrag?: boolean) => void
}

const Hairline = () => <View style={styles.line} />

/** A list whose screen holds the rows, and says when it refreshes. */
export function RefreshListView<Row>({
  refreshable = true,
  loadMoreMode,
  onRefresh,
  onEndReached,
  style,
  ...list
}: RefreshListViewProps<Row>) {
  return (
    <List
      ItemSeparatorComponent={Hairline}
      {...list}
      onRefresh={refreshable ? onRefresh : undefined}
      onMore={(byDrag) => {
        if (!byDrag) onEndReached?.({}, false)
        else if (loadMoreMode === 'always') onEndReached?.({}, true, isAndroid)
      }}
      style={[styles.list, style]}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.background },
  line: { height: AppDimens.line, backgroundColor: AppColors.line },
})
