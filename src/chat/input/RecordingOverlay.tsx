/*
 * Shows the state of a recording above the chat: the running time, or a warning on red while
 * letting go would cancel. It reads the same VoiceRecording that the held button drives, so the
 * two need no link of their own. As the time is read here and not in the panel, its ticks redraw
 * this box alone.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { VoiceRecording } from './VoiceRecording'

/** Stands in the middle of the screen while somebody speaks. It must not take the finger off the button. */
export const RecordingOverlay = observer(function RecordingOverlay({ voice }: { voice: VoiceRecording }) {
  // Between recordings nothing else of the recording is read, so no other change of it causes a
  // draw.
  if (!voice.isRecording) return null
  const { isCancelling, time } = voice
  return (
    <View style={styles.room} pointerEvents="none">
      <View style={[styles.box, isCancelling && styles.cancelling]} accessibilityLiveRegion="polite">
        <Picture
          source={isCancelling ? images.im.im_audio_cancel() : images.im.im_audio_recording()}
          size={MySize(52)}
        />
        <Text style={styles.text}>{isCancelling ? translate('IM_release_to_cancel') : time}</Text>
      </View>
    </View>
  )
})

/**
 * Digits of equal width keep the time from shifting as it counts. The least size keeps the box
 * steady, and the limit of 70% makes a long translation wrap.
 */
const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minWidth: MySize(136),
    minHeight: MySize(136),
    maxWidth: '70%',
    padding: 16,
    borderRadius: 16,
    backgroundColor: AppColors.guideBackdrop,
  },
  cancelling: { backgroundColor: AppColors.red },
  text: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    fontVariant: ['tabular-nums'],
    color: AppColors.white,
  },
})
