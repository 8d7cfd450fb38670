import { observer } from 'mobx-react-lite'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { ChatManager } from '../client/ChatManager'
import type { BubbleProps } from './MessageContent'
import { ownFile } from './mediaAddresses'

const NARROWEST = 96
const WIDEST = 220

/** The longer it speaks, the wider it is. */
const widthFor = (seconds: number) => Math.min(NARROWEST + 4 * seconds, WIDEST)

export const VoiceBubble = observer(function VoiceBubble(props: BubbleProps) {
  const { message, isOwn, isHistory, voices, onLongPress } = props
  const address = ownFile(message) ?? message.body.remotePath
  const duration = Math.max(1, Math.round(message.body.duration ?? 0))
  const isPlaying = address !== undefined && voices?.address === address
  const played = isPlaying ? Math.min((voices?.position ?? 0) / duration, 1) : 0
  const listen = () => {
    // For whoever sent it, it is read when it has been heard.
    if (!isOwn && !isHistory && !isPlaying) ChatManager.ackMessageRead([message]).catch(() => {})
    voices?.toggle(address)
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${translate('IM_MessageType_Audio')} ${duration}″`}
      aria-pressed={isPlaying}
      style={[
        styles.bubble,
        { width: MySize(widthFor(duration)) },
        isOwn && styles.own,
        isHistory && styles.history,
      ]}
      onPress={listen}
      onLongPress={onLongPress}
    >
      <Picture
        source={isPlaying ? images.im.video_start() : images.im.video_stop()}
        size={22}
        tintColor={AppColors.baseColor}
      />
      <View style={styles.track}>
        <View style={[styles.played, { width: `${played * 100}%` }]} />
      </View>
      <Text style={styles.duration}>{duration}″</Text>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  own: { backgroundColor: AppColors.lineBlue1 },
  history: { backgroundColor: AppColors.background },
  track: { flex: 1, height: 3, borderRadius: 2, backgroundColor: AppColors.blackAlpha, overflow: 'hidden' },
  played: { height: 3, backgroundColor: AppColors.baseColor },
  duration: { fontSize: AppDimens.font_size_normal, color: AppColors.grey2 },
})
