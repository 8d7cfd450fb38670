import type { Recording } from './recorder'

export type { Recording }

/** What phones play too comes first. */
const TYPES = ['audio/mp4', 'audio/webm']

let running: { recorder: MediaRecorder; since: number } | undefined

const open = () => navigator.mediaDevices.getUserMedia({ audio: true })

function close({ stream }: { stream: MediaStream }) {
  for (const track of stream.getTracks()) track.stop()
}

export const recorder = {
  async permission() {
    const { state } = await navigator.permissions
      .query({ name: 'microphone' })
      // Some browsers do not tell.
      .catch(() => ({ state: 'prompt' }))
    if (state === 'granted') return 'granted' as const
    return state === 'prompt' ? ('ask' as const) : ('refused' as const)
  },

  ask: () =>
    open().then(
      (stream) => {
        close({ stream })
        return true
      },
      () => false,
    ),

  async start() {
    const stream = await open()
    const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type))
    const recorder = new MediaRecorder(stream, { mimeType })
    recorder.start()
    running = { recorder, since: performance.now() }
  },

  async stop(): Promise<Recording | undefined> {
    const stopped = running
    running = undefined
    if (!stopped) return
    const { recorder, since } = stopped
    const duration = Math.round(performance.now() - since)
    const data = await new Promise<Blob>((resolve) => {
      recorder.ondataavailable = (event) => resolve(event.data)
      recorder.stop()
    })
    close(recorder)
    return { uri: URL.createObjectURL(data), duration }
  },
}
