import { makeAutoObservable, runInAction } from 'mobx'
import { clock } from '@/common/clock'
import { showPermissions } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { type Recording, recorder } from '@/platform/recorder'

/** Shorter ones were meant as a tap. In milliseconds. */
const SHORTEST = 1000

/** Answers whether the microphone may be used. A question of the phone takes the press that raised it. */
async function mayRecord() {
  const permission = await recorder.permission()
  if (permission === 'granted') return true
  if (permission === 'refused' || !(await recorder.ask())) {
    showPermissions(
      translate('lang_PleaseAllowAppToAccessMicrophone'),
      translate('lang_NoMicrophonePermission'),
    )
  }
  return false
}

/** A voice message that is spoken while a button is held, and dropped when the finger leaves it upwards. */
export class VoiceRecording {
  isRecording = false
  isCancelling = false
  /** In milliseconds. */
  duration = 0
  private press?: object
  private timer?: ReturnType<typeof setInterval>
  private lastEnd: Promise<unknown> = Promise.resolve()

  /** `onStart` runs before the microphone hears anything. */
  constructor(
    private readonly send: (recording: Recording) => void,
    private readonly onStart = () => {},
  ) {
    makeAutoObservable<this, 'press' | 'lastEnd'>(this, { press: false, lastEnd: false }, { autoBind: true })
  }

  get time() {
    const seconds = Math.trunc(this.duration / 1000)
    return [seconds / 60, seconds % 60].map((part) => String(Math.trunc(part)).padStart(2, '0')).join(':')
  }

  async start() {
    if (this.press) return
    const press = {}
    this.press = press
    try {
      await this.lastEnd
      if (!(await mayRecord())) {
        if (this.press === press) this.press = undefined
        return
      }
      if (this.press !== press) return
      this.onStart()
      await recorder.start()
      // The finger may have left while the microphone opened.
      if (this.press !== press) return void (await recorder.stop())
      runInAction(() => {
        this.isRecording = true
      })
      const since = clock()
      this.timer = setInterval(() => runInAction(() => (this.duration = clock() - since)), 100)
    } catch (error) {
      console.log('[ChatActionBar] startRecorder catch', error)
      Toast.fail(translate('lang_UN_SPICIFIED_ERROR'))
      if (this.press === press) this.press = undefined
    }
  }

  move(isAbove: boolean) {
    this.isCancelling = isAbove
  }

  async end(isDropped = this.isCancelling) {
    const wasRecording = this.isRecording
    this.press = undefined
    clearInterval(this.timer)
    Object.assign(this, { isRecording: false, isCancelling: false, duration: 0 })
    if (!wasRecording) return
    const stopping = recorder.stop()
    this.lastEnd = stopping.catch(() => undefined)
    try {
      const recording = await stopping
      if (!isDropped && recording && recording.duration >= SHORTEST) this.send(recording)
    } catch (error) {
      console.log('[ChatActionBar] stopRecorder catch', error)
      if (!isDropped) Toast.fail(translate('lang_UN_SPICIFIED_ERROR'))
    }
  }
}
