import { comparer, makeAutoObservable, observable, runInAction } from 'mobx'
import { clock } from '@/common/clock'
import { deepCopy } from '@/common/records'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { carryingOn, isQuietNow, onceAfter } from '@/core/request/quietly'
import { scriptErrors } from '@/platform/scriptErrors'
import { untilUncovered } from '../overlay/layers'

/** Whoever presses sooner has not read what has just come. */
const TO_READ = 1000

/**
 * One record of the server. A failed reload keeps it, an answer that a newer call overtook is dropped, and what was
 * loaded for another id goes before the new one comes. A store that outlives its screen forgets it at sign-out:
 * `forgetAtSignOut(order.clear)`. The record stays as it came: whoever changes it puts another one in its place.
 */
export class Loaded<Args extends unknown[], Data> {
  data: Data | undefined = undefined
  status: 'idle' | 'loading' | 'failed' = 'idle'
  /** The server has answered, be it that it has no such record. */
  hasLoaded = false
  /** No answer yet, and no failure. */
  isAwaited = true
  /** What the server said when it failed. */
  errorMessage?: string = undefined
  /** Only users may read it. */
  needsSignIn = false

  private args?: Args
  private newest = 0
  private next = onceAfter(() => this.status === 'loading')
  /** What stood there before it was renewed by itself, and until when. */
  private former?: { data: Data; time: number }

  /** `onData` runs with each record that is taken: what has to follow it belongs there, since "try again" comes by it too. */
  constructor(
    private call: (...args: Args) => Promise<Result<Data>>,
    private onData?: (data: Data) => void,
  ) {
    makeAutoObservable<this, 'args' | 'newest' | 'next' | 'former' | 'call' | 'onData'>(
      this,
      {
        data: observable.ref,
        args: false,
        newest: false,
        next: false,
        former: false,
        call: false,
        onData: false,
      },
      { autoBind: true },
    )
  }

  private get hasData() {
    return this.data !== undefined && this.data !== null
  }

  get isLoading() {
    return this.status === 'loading' && !this.hasData
  }

  get isError() {
    return this.status === 'failed' && !this.hasData
  }

  /** The server has no such record, or none was asked for. */
  get isEmpty() {
    return this.status === 'idle' && !this.hasData
  }

  get isReloading() {
    return this.status === 'loading' && this.hasData
  }

  /** Answers the record, and nothing when the call failed or was overtaken. */
  async load(...args: Args): Promise<Data | undefined> {
    const carryOn = carryingOn()
    const isSame = comparer.structural(args, this.args)
    if (isSame && this.status === 'loading' && isQuietNow())
      return this.next(() => (comparer.structural(args, this.args) ? this.load(...args) : undefined))
    if (!isSame) this.drop()
    // Screens change the record that they ask with, and ask again.
    this.args = deepCopy(args)
    const mine = ++this.newest
    const known = this.data
    // A page that has failed goes on saying so: with each notice, it would change to a spinner and back.
    const renewsItself = isSame && this.status !== 'loading' && isQuietNow()
    if (!renewsItself) this.status = 'loading'
    try {
      const answer = await this.call(...args)
      if (renewsItself) await untilUncovered()
      if (mine !== this.newest || (renewsItself && !isDone(answer))) return undefined
      this.former = renewsItself && known ? { data: known, time: clock() } : undefined
      return carryOn(() => runInAction(() => this.take(answer)))
    } catch (error) {
      // What cannot be read has not come: the next answer may be whole.
      scriptErrors.getHandler()(error, false)
      if (mine !== this.newest) return undefined
      return runInAction(() => {
        this.data = known
        return this.take(failure(error))
      })
    }
  }

  /** What its user has had the time to read. */
  read = () => (this.former && clock() - this.former.time < TO_READ ? this.former.data : this.data)

  /** Reads the same once more, and shows nothing of it. */
  async peek() {
    return this.args && this.call(...this.args)
  }

  /** The same once more. */
  async reload() {
    return this.args && this.load(...this.args)
  }

  clear() {
    this.newest++
    this.args = undefined
    this.drop()
    this.status = 'idle'
  }

  private drop() {
    this.data = undefined
    this.hasLoaded = false
    this.isAwaited = true
  }

  private take(answer: Result<Data>) {
    const hasCome = isDone(answer)
    this.isAwaited = false
    this.status = hasCome ? 'idle' : 'failed'
    this.errorMessage = hasCome ? undefined : answer.errorMessage
    this.needsSignIn = answer.errorCode === ErrorCode.LOGIN_EXPIRED
    if (!hasCome) return undefined
    this.hasLoaded = true
    this.data = answer.data
    if (this.hasData) this.onData?.(this.data as Data)
    return this.data
  }
}
