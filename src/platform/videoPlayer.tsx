import { useEvent } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Plays a video from its beginning. Times are in seconds. */
export function useVideo(address: string) {
  const player = useVideoPlayer(address, (created) => {
    created.timeUpdateEventInterval = 0.1
  })
  // A browser starts only what is on the page already.
  useEffect(() => player.play(), [player])
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing })
  const time = useEvent(player, 'timeUpdate')
  const status = useEvent(player, 'statusChange')
  return {
    player,
    isPlaying,
    position: time?.currentTime ?? 0,
    duration: player.duration,
    hasFailed: status?.status === 'error',
    play() {
      if (player.currentTime >= player.duration) player.replay()
      player.play()
    },
    pause: () => player.pause(),
    seek(position: number) {
      player.currentTime = position
    },
  }
}

interface VideoFrameProps {
  video: ReturnType<typeof useVideo>
  style?: StyleProp<ViewStyle>
}

export const VideoFrame = ({ video, style }: VideoFrameProps) => (
  <VideoView player={video.player} nativeControls={false} contentFit="contain" style={style} />
)
