import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { MySize } from '@/components/look/AppDimens'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { type Release, wordsOf } from './release'

interface Props {
  visible: boolean
  release: Release
  onClose: () => void
}

async function openStore({ link }: Release) {
  if (!(await openLink(link))) Toast.fail(translate('lang_Request_error_please_retry'))
}

/** Leads to a newer version. It stays while the user is there, and a version that everybody needs cannot be skipped. */
export const ReleaseAlert = observer(function ReleaseAlert({ visible, release, onClose }: Props) {
  const { title, notes, button } = wordsOf(release)
  const isForced = release.forceUpdate === 1
  const skip = { text: translate('lang_Cancelled'), kind: 'cancel' } as const
  return (
    <Overlay visible={visible} back={isForced ? 'ignore' : 'close'} onClose={onClose}>
      <DialogBox
        title={title}
        message={notes}
        textLeft
        closes={isForced ? 'buttons' : 'outside'}
        buttons={isForced ? [] : [skip]}
        close={onClose}
        content={<Button title={button} style={styles.button} onPress={() => void openStore(release)} />}
      />
    </Overlay>
  )
})

const styles = StyleSheet.create({ button: { marginTop: MySize(16) } })
