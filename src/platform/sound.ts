export interface Sound {
  /** In seconds. */
  position: number
  hasEnded: boolean
  hasFailed: boolean
}

/** Plays a sound file. It reports until it is told to stop. */
export function playSound(address: string, onChange: (sound: Sound) => void) {
  const playing = import('expo-audio').then(({ createAudioPlayer }) => {
    const player = createAudioPlayer({ uri: address }, { updateInterval: 100 })
    const subscription = player.addListener('playbackStatusUpdate', (status) =>
      onChange({
        position: status.currentTime,
        hasEnded: status.didJustFinish,
        hasFailed: Boolean(status.error),
      }),
    )
    player.play()
    return { player, subscription }
  })
  return () =>
    void playing.then(({ player, subscription }) => {
      subscription.remove()
      player.pause()
      player.remove()
    })
}
