import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { timeSince } from '@/vessels'

/** How fresh a posting is: "3 days ago". */
export const UpdatedAgo = observer(({ time }: { time?: number }) =>
  time ? (
    <Text numberOfLines={1} style={textSmallGrey}>
      {timeSince(time)}
    </Text>
  ) : null,
)
