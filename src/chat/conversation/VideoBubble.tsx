import { observer } from 'mobx-react-lite'
import { lazy } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { patiently } from '@/common/patiently'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { overlays } from '@/components/overlay/overlays'
import { translate } from '@/i18n/translate'
import type { BubbleProps } from './MessageContent'
import { ownFile } from './mediaAddresses'
import { Thumbnail } from './Thumbnail'

const VideoViewer = lazy(patiently(() => import('./VideoViewer')))

/** "01:05"; longer than an hour is said in words. */
export function durationLabel(seconds = 0) {
  const whole = Math.trunc(seconds) || 0
  const minutes = Math.trunc(whole / 60)
  if (minutes > 60) return '大于1小时'
  return [minutes, whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

export const VideoBubble = observer(function VideoBubble(props: BubbleProps) {
  const { message } = props
  const { thumbnailLocalPath, thumbnailRemotePath, duration } = message.body
  const cover = (ownFile(message) && thumbnailLocalPath) || thumbnailRemotePath
  const open = () => overlays.open((close) => <VideoViewer message={message} cover={cover} close={close} />)
  return (
    <Thumbnail {...props} address={cover} label={translate('IM_MessageType_Video')} onPress={open}>
      <View style={styles.shade}>
        <View style={styles.play}>
          <Picture source={images.im.video_stop()} size={24} />
        </View>
      </View>
      {duration ? <Text style={styles.duration}>{durationLabel(duration)}</Text> : null}
    </Thumbnail>
  )
})

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.blackAlpha,
  },
  play: { padding: 8, borderRadius: 20, backgroundColor: AppColors.modalBackdrop },
  duration: {
    position: 'absolute',
    right: 8,
    bottom: 6,
    fontSize: AppDimens.font_size_11,
    color: AppColors.white,
  },
})
