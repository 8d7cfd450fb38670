import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { timeSince } from '@/common/timeSince'
import { textSmallGrey } from '@/components/look/CommonStyles'

/** How fresh a posting is: "3 days ago". */
export const UpdatedAgo = observer(({ time }: { time?: number }) =>
  time ? (
    <Text numberOfLines={1} style={styles.whole}>
      {timeSince(time)}
    </Text>
  ) : null,
)

// The title beside it gives way.
const styles = StyleSheet.create({ whole: { ...textSmallGrey, flexShrink: 0 } })
