import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { hotUpdate } from '@/core/updates/HotUpdate'

const TRACK_WIDTH = 60

/** How much of an update has arrived. Made for a dark header. */
export const DownloadProgressView = observer(function DownloadProgressView({
  style,
}: {
  style?: StyleProp<ViewStyle>
}) {
  const { isInstalling, isInstalled, progress } = hotUpdate
  if (!isInstalling || isInstalled) return null
  return (
    <View style={[styles.row, style]}>
      <View style={styles.track}>
        <View style={[styles.downloaded, { width: (progress ?? 0) * TRACK_WIDTH }]} />
      </View>
      {progress !== undefined && <Text style={textSmallWhite}>{Math.round(progress * 100)}%</Text>}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  track: { width: TRACK_WIDTH, height: 2, backgroundColor: AppColors.white },
  downloaded: { height: 2, backgroundColor: AppColors.lightBlue2 },
})
