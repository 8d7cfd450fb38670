import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { transfers } from '@/common/files/transfers'
import { Spinner } from '@/components/display/Spinner'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { isAndroid, isIOS } from '@/platform/system'
import { useVideo, VideoFrame } from '@/platform/videoPlayer'
import type { ChatMessage } from '../records'
import { ownFile } from './mediaAddresses'
import { VideoControlBar } from './VideoControlBar'

/** The phone keeps a video once it has been played: at sea it may be the only copy within reach. */
async function fileToPlay(message: ChatMessage) {
  const { remotePath, displayName } = message.body
  const own = ownFile(message)
  if (own || !(isIOS || isAndroid)) return own ?? remotePath
  const video = await FileUtils.downloadVideoFile({
    documentUrl: remotePath,
    documentName: displayName,
    useDocumentName: true,
    noToast: true,
  })
  return video?.path
}

function giveUp(reason: string, close: () => void) {
  Toast.fail(reason)
  close()
}

interface VideoViewerProps {
  message: ChatMessage
  cover?: string
  close: () => void
}

/** Plays the video of a message on the whole screen. */
export default observer(function VideoViewer({ message, cover, close }: VideoViewerProps) {
  const [file, setFile] = useState<string>()
  const transfer = transfers.of(message.body.remotePath ?? '')

  useEffect(() => {
    let isOpen = true
    fileToPlay(message).then(
      (address) => {
        if (!isOpen) return
        if (address) setFile(address)
        else close()
      },
      (error: Error) => isOpen && giveUp(error.message, close),
    )
    return () => {
      isOpen = false
    }
  }, [message, close])

  return (
    <View style={styles.screen}>
      {file ? (
        <Player address={file} close={close} />
      ) : (
        <>
          {cover ? <Picture source={{ uri: cover }} style={StyleSheet.absoluteFill} /> : null}
          <View style={styles.loading}>
            <Spinner size="large" color={AppColors.white} />
            {transfer && <Text style={styles.progress}>{Math.round(transfer.progress * 100)}%</Text>}
          </View>
        </>
      )}
      <View style={styles.header}>
        <HeaderBar leftIcon={images.icon.close_w} onLeftPress={close} containerStyle={styles.bar} />
      </View>
    </View>
  )
})

function Player({ address, close }: { address: string; close: () => void }) {
  const video = useVideo(address)
  useEffect(() => {
    if (video.hasFailed) giveUp(translate('IM_Chart_VIDEO_FILE_NOT_SUPPORT'), close)
  }, [video.hasFailed, close])
  return (
    <>
      <VideoFrame video={video} style={styles.video} />
      <VideoControlBar
        isPlaying={video.isPlaying}
        value={video.position}
        maximumValue={video.duration}
        onValueChange={video.seek}
        startVideo={video.play}
        stopVideo={video.pause}
      />
    </>
  )
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  video: { width: '100%', height: '100%' },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 12 },
  progress: { color: AppColors.white },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  bar: { backgroundColor: AppColors.transparent },
})
