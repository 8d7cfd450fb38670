import { makeAutoObservable, runInAction } from 'mobx'
import { playSound } from '@/platform/sound'

/** Plays the voice messages of a chat, one at a time. */
export class VoicePlayer {
  /** What is heard now. */
  address?: string
  /** In seconds. */
  position = 0
  private end?: () => void

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  toggle(address?: string) {
    const isPlaying = this.address === address
    this.stop()
    if (!address || isPlaying) return
    this.address = address
    this.end = playSound(address, ({ position, hasEnded, hasFailed }) => {
      if (hasEnded || hasFailed) this.stop()
      else runInAction(() => (this.position = position))
    })
  }

  stop() {
    this.end?.()
    this.end = undefined
    this.address = undefined
    this.position = 0
  }
}
