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

interface LoopingVideoProps {
  address: string
  style?: StyleProp<ViewStyle>
}

/** Plays by itself and without sound, over what stands there until it can, or in place of it. */
export function LoopingVideo({ address, style }: LoopingVideoProps) {
  const player = useVideoPlayer(address, (created) => {
    created.loop = true
    created.muted = true
  })
  const status = useEvent(player, 'statusChange')?.status ?? player.status
  const isReady = status === 'readyToPlay'
  // A browser throws for what it cannot play.
  useEffect(() => {
    if (isReady) player.play()
  }, [isReady, player])
  if (status === 'error') return null
  const look = [style, !isReady && { opacity: 0 }]
  return <VideoView aria-hidden player={player} nativeControls={false} contentFit="cover" style={look} />
}
