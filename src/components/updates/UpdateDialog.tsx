import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { hotUpdate } from '@/core/updates/HotUpdate'
import { translate } from '@/i18n/translate'

export const hotUpdateDialogRef = { open: hotUpdate.openDialog }

/** Asks an Android user before a found update is installed. */
export const HotUpdateDialog = observer(function HotUpdateDialog({
  dismisCallBack,
}: {
  dismisCallBack?: () => void
}) {
  const { found, asksFirst, isDialogOpen, isMandatory, title, message, confirmText } = hotUpdate
  if (!found || !asksFirst) return null

  const close = () => {
    hotUpdate.closeDialog()
    dismisCallBack?.()
  }
  const skip = { text: translate('HM_New_Version_SKIP'), kind: 'cancel' } as const
  const confirm = { text: confirmText, onPress: () => void hotUpdate.sync() }
  return (
    <Overlay visible={isDialogOpen} back={isMandatory ? 'ignore' : 'close'} onClose={close}>
      <DialogBox
        title={title}
        message={message}
        closes={isMandatory ? 'buttons' : 'outside'}
        buttons={isMandatory ? [confirm] : [skip, confirm]}
        close={close}
      />
    </Overlay>
  )
})

const TRACK_WIDTH = 60

/** How much of an update has arrived. Made for a dark header. */
export const DownloadProgressView = observer(function DownloadProgressView({
  style,
}: {
  style?: StyleProp<ViewStyle>
}) {
  const { isInstalling, progress } = hotUpdate
  if (!isInstalling) return null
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
