import { observer } from 'mobx-react-lite'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { hotUpdate } from '@/core/updates/HotUpdate'
import { translate } from '@/i18n/translate'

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
