import type { AudioRecorder } from 'expo-audio'
import { isAndroid } from './system'

export interface Recording {
  uri: string
  /** In milliseconds. */
  duration: number
}

/** Its library loads with the first recording. */
const audio = () => import('expo-audio')

let running: AudioRecorder | undefined

/** The microphone. It records one thing at a time. */
export const recorder = {
  /** "ask" while the phone would still show its question. */
  async permission() {
    const { granted, canAskAgain } = await (await audio()).getRecordingPermissionsAsync()
    if (granted) return 'granted' as const
    return canAskAgain ? ('ask' as const) : ('refused' as const)
  },

  ask: async () => (await (await audio()).requestRecordingPermissionsAsync()).granted,

  async start() {
    const { AudioModule, AudioQuality, setAudioModeAsync } = await audio()
    await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true })
    const format = isAndroid
      ? { outputFormat: 'mpeg4', audioEncoder: 'aac', audioSource: 'mic' }
      : { outputFormat: 'aac ', audioQuality: AudioQuality.HIGH }
    const quality = { extension: '.m4a', sampleRate: 44_100, numberOfChannels: 2, bitRate: 64_000 }
    const started = new AudioModule.AudioRecorder({ ...quality, ...format } as object)
    await started.prepareToRecordAsync()
    started.record()
    running = started
  },

  async stop(): Promise<Recording | undefined> {
    const stopped = running
    running = undefined
    if (!stopped) return
    const duration = Math.round(stopped.currentTime * 1000)
    try {
      await stopped.stop()
      return stopped.uri ? { uri: stopped.uri, duration } : undefined
    } finally {
      stopped.release()
      // Otherwise an iPhone goes on playing through the earpiece.
      await (await audio()).setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true })
    }
  },
}
