import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { adjustable } from '@/platform/adjustable'

interface SliderProps {
  value: number
  maximumValue: number
  onValueChange?: (value: number) => void
  /** The finger has left. */
  onSlidingComplete?: (value: number) => void
}

const THUMB = 12
/** Seconds, for those who do not drag. */
const STEP = 5

const Slider = observer(function Slider(props: SliderProps) {
  const { value, maximumValue, onValueChange, onSlidingComplete } = props
  const [width, setWidth] = useState(0)
  const valueAt = (x: number) => {
    const part = Math.min(Math.max(x / (width || 1), 0), 1)
    return Math.round(part * maximumValue * 10) / 10
  }
  const drag = Gesture.Pan()
    .minDistance(0)
    .runOnJS(true)
    .onBegin(({ x }) => onValueChange?.(valueAt(x)))
    .onUpdate(({ x }) => onValueChange?.(valueAt(x)))
    .onFinalize(({ x }) => onSlidingComplete?.(valueAt(x)))
  const played = maximumValue > 0 ? Math.min(value / maximumValue, 1) * width : 0

  return (
    <GestureDetector gesture={drag}>
      <View
        style={styles.slider}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        {...adjustable((by) => onValueChange?.(Math.min(Math.max(value + by * STEP, 0), maximumValue)))}
        accessibilityLabel={translate('Duration')}
        aria-valuemin={0}
        aria-valuemax={maximumValue}
        aria-valuenow={Math.trunc(value)}
        aria-valuetext={clock(value)}
      >
        <View style={styles.track} />
        <View style={[styles.played, { width: played }]} />
        <View style={[styles.thumb, { left: played - THUMB / 2 }]} />
      </View>
    </GestureDetector>
  )
})

/** Some videos do not tell how long they are. */
const known = (seconds: number) => (Number.isFinite(seconds) ? Math.trunc(seconds) : 0)

const clock = (seconds: number) =>
  [seconds / 60, seconds % 60].map((part) => String(known(part)).padStart(2, '0')).join(':')

interface VideoControlBarProps extends SliderProps {
  isPlaying: boolean
  startVideo: () => void
  stopVideo: () => void
}

/** Lies over a video. Times are in seconds. */
export const VideoControlBar = observer(function VideoControlBar({
  isPlaying,
  value,
  maximumValue,
  startVideo,
  stopVideo,
  ...slider
}: VideoControlBarProps) {
  const end = known(maximumValue)
  return (
    <View style={styles.bar}>
      <ImageButton
        icon={isPlaying ? images.im.video_start() : images.im.video_stop()}
        accessibilityLabel={translate(isPlaying ? 'IM_pause' : 'IM_play')}
        style={styles.button}
        onPress={isPlaying ? stopVideo : startVideo}
      />
      <Text style={styles.time}>{clock(value)}</Text>
      <Slider {...slider} value={Math.min(value, end)} maximumValue={end} />
      <Text style={[styles.time, styles.total]}>{clock(maximumValue)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  button: { minWidth: 44, minHeight: 44 },
  time: { minWidth: 40, fontSize: AppDimens.font_size_small, color: AppColors.white },
  total: { textAlign: 'right' },
  slider: { flex: 1, height: 44, justifyContent: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: AppColors.textWhite40 },
  played: { position: 'absolute', height: 3, borderRadius: 2, backgroundColor: AppColors.white },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: AppColors.white,
  },
})
