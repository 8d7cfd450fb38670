import { makeAutoObservable } from 'mobx'

/** What its user writes in place of a text that the server has. */
export class WrittenText {
  typed?: string = undefined
  /** The server's text when the typing began. */
  private replaced?: string = undefined

  constructor(private saved: () => string | undefined) {
    makeAutoObservable<this, 'saved'>(this, { saved: false }, { autoBind: true })
  }

  get text() {
    return this.typed ?? this.saved() ?? ''
  }

  /** What somebody else has saved since the typing began: the next save would replace it unread. */
  get savedMeanwhile() {
    const saved = this.saved()
    const isKnown = this.typed === undefined || saved === this.replaced || saved === this.typed
    return isKnown ? undefined : saved
  }

  /** For a form that outlives the application. */
  get written() {
    const { typed, replaced } = this
    return { typed, replaced }
  }

  takeBack(written: WrittenText['written']) {
    Object.assign(this, written)
  }

  type(text: string) {
    if (this.typed === undefined) this.replaced = this.saved()
    this.typed = text
  }
}
