import { makeAutoObservable, observable, runInAction } from 'mobx'
import { translate } from '@/i18n/translate'

/** Quicker ones come and go unseen. */
const A_MOMENT = 500
/** Android itself waits forever for a connection that has gone silent. */
const SILENCE = 60_000

export class TransferCancelled extends Error {
  constructor() {
    super(translate('lang_request_canceled'))
  }
}

/** A file on its way. */
export class Transfer {
  done = 0
  total = 0
  /** Takes long enough to be worth showing. */
  isSlow = false
  stoppedBy?: Error
  private abort = new AbortController()
  private silence?: ReturnType<typeof setTimeout>

  constructor(
    readonly kind: 'upload' | 'download',
    /** The local address of an upload, the remote one of a download. */
    readonly address: string,
    readonly name: string,
  ) {
    makeAutoObservable<this, 'abort' | 'silence'>(
      this,
      { abort: false, silence: false, stoppedBy: observable.ref },
      { autoBind: true },
    )
  }

  /** From 0 to 1. */
  get progress() {
    return this.total > 0 ? Math.min(this.done / this.total, 1) : 0
  }

  get signal() {
    return this.abort.signal
  }

  onProgress(done: number, total: number) {
    this.done = done
    this.total = total
    this.watch()
  }

  cancel() {
    this.stop(new TransferCancelled())
  }

  watch() {
    this.rest()
    this.silence = setTimeout(() => this.stop(new Error(translate('lang_TIMEOUT'))), SILENCE)
  }

  rest() {
    clearTimeout(this.silence)
  }

  private stop(reason: Error) {
    this.stoppedBy ??= reason
    this.abort.abort()
  }
}

/** Every upload and download under way. A component draws `slow`, and offers to cancel. */
class TransferStore {
  running: Transfer[] = []

  constructor() {
    makeAutoObservable(this, { running: observable.shallow }, { autoBind: true })
  }

  get slow() {
    return this.running.filter((transfer) => transfer.isSlow)
  }

  of(address: string) {
    return this.running.find((transfer) => transfer.address === address)
  }

  /** Runs a transfer. What stopped it, the user or a silent connection, is the error it rejects with. */
  async run<Result>(
    kind: Transfer['kind'],
    address: string,
    name: string,
    send: (transfer: Transfer) => Promise<Result>,
  ) {
    const transfer = new Transfer(kind, address, name)
    const slow = setTimeout(() => runInAction(() => (transfer.isSlow = true)), A_MOMENT)
    this.running.push(transfer)
    transfer.watch()
    try {
      return await send(transfer)
    } catch (error) {
      throw transfer.stoppedBy ?? error
    } finally {
      clearTimeout(slow)
      transfer.rest()
      runInAction(() => {
        this.running = this.running.filter((other) => other !== transfer)
      })
    }
  }
}

export const transfers = new TransferStore()
