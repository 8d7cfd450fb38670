import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Spinner } from '@/components/display/Spinner'
import { MySize } from '@/components/look/AppDimens'
import { DownloadProgressBar } from '@/components/named/DownloadProgressBar'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { AppDownloadModule } from './AppDownloadModule'
import { type Release, wordsOf } from './release'

interface Props {
  visible: boolean
  release: Release
  onClose: () => void
  /** The package is here, and the user goes on without installing it now. */
  onLater?: () => void
  /** What the user has asked for did not work, after the alert had closed. */
  onFailure: () => void
}

type Step = 'offer' | 'progress' | 'ready'

const tellFailure = () => Toast.fail(translate('lang_Request_error_please_retry'))

async function openStore({ link }: Release) {
  if (!(await openLink(link))) tellFailure()
}

const Progress = observer(function Progress() {
  const { done, total } = AppDownloadModule
  return (
    <View style={styles.below}>
      {total > 0 ? <DownloadProgressBar size={total} progress={done} /> : <Spinner />}
    </View>
  )
})

/**
 * Leads to a newer version: to its page, or, where the application installs it itself, up to the installer. A version
 * that everybody needs cannot be skipped.
 */
export const ReleaseAlert = observer(function ReleaseAlert({ visible, release, ...props }: Props) {
  const { onClose, onLater = onClose, onFailure } = props
  const { title, notes, button } = wordsOf(release)
  const { link, fileMd5 = '' } = release
  const isForced = release.forceUpdate === 1
  const isPackage = AppDownloadModule.isPackage(release)
  const [step, setStep] = useState<Step>()
  useEffect(() => {
    if (!visible) return
    if (!isPackage) return setStep('offer')
    setStep(undefined)
    AppDownloadModule.checkUpgradeFileExists(fileMd5).then(
      (isHere) => setStep(isHere ? 'ready' : 'offer'),
      () => setStep('offer'),
    )
  }, [visible, isPackage, fileMd5])

  const untilInstaller = async (work: Promise<void>) => {
    try {
      await work
      if (isForced) setStep('ready')
    } catch (error) {
      console.log('[ReleaseAlert] not installed', error)
      tellFailure()
      if (isForced) setStep('offer')
      else onFailure()
    }
  }
  const download = () => {
    if (isForced) setStep('progress')
    else onClose()
    void untilInstaller(
      AppDownloadModule.upgrade(isForced ? 'METHOD_FORCE_UPDATE' : 'METHOD_UPDATE', link, fileMd5),
    )
  }
  const install = () => {
    if (!isForced) onLater()
    void untilInstaller(AppDownloadModule.install(fileMd5))
  }

  const isReady = step === 'ready'
  const close = isReady ? onLater : onClose
  const skip = isReady
    ? { text: translate('upgradeAlert_later'), kind: 'cancel' as const }
    : {
        text: translate('lang_Cancelled'),
        kind: 'cancel' as const,
        onPress: () => void AppDownloadModule.startAutoDownload(release),
      }
  const goOn = isReady
    ? { title: translate('upgradeAlert_install_now'), onPress: install }
    : { title: button, onPress: isPackage ? download : () => void openStore(release) }
  return (
    <Overlay visible={visible && step !== undefined} back={isForced ? 'ignore' : 'close'} onClose={close}>
      <DialogBox
        title={isReady ? translate('new_version_is_ready_for_install') : title}
        message={step === 'offer' ? notes : undefined}
        textLeft
        closes={isForced ? 'buttons' : 'outside'}
        buttons={isForced ? [] : [skip]}
        close={close}
        content={step === 'progress' ? <Progress /> : <Button style={styles.below} {...goOn} />}
      />
    </Overlay>
  )
})

const styles = StyleSheet.create({ below: { marginTop: MySize(16) } })
