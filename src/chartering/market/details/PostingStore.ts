/*
 * Keeps one posting and the switch that makes it anonymous. The value of the switch comes from the
 * loaded record, except while a change is on its way: then the wish covers it, until the record
 * has been read again or the change has failed.
 */
import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { asRead } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { isAnonymous } from '../../common/terms'
import type { Poster } from '../../records'

interface PostingCalls<Posted> {
  load(id: string): Promise<Result<Posted>>
  setAnonymous(posting: { id: string; anonymous: boolean }): Promise<Result>
}

/** A cargo or a vessel on the market. Whoever has posted it may hide behind it. */
export class PostingStore<Posted extends Poster> {
  readonly posting: Loaded<[id: string], Posted>
  /** Where the switch stands until the server has answered. */
  private wish?: boolean = undefined

  constructor(
    readonly id: string,
    private calls: PostingCalls<Posted>,
  ) {
    this.posting = new Loaded(calls.load)
    makeAutoObservable<this, 'calls'>(this, { posting: false, calls: false }, { autoBind: true })
  }

  load() {
    return this.posting.load(this.id)
  }

  /**
   * A wish of false counts too, hence ?? and not ||.
   */
  get isAnonymous() {
    return this.wish ?? isAnonymous(this.posting.data ?? {})
  }

  /**
   * The record is loaded again before the wish goes; the other way round, the switch would jump
   * back for a moment. After a failure nothing is loaded, and the old value shows again.
   */
  setAnonymous = once(async (anonymous: boolean) => {
    this.setWish(anonymous)
    const answers = asRead(this.posting, isAnonymous, { sent: () => anonymous })
    if (await sendStep(() => this.calls.setAnonymous({ id: this.id, anonymous }), { answers }))
      await this.load()
    this.setWish(undefined)
  })

  private setWish(wish?: boolean) {
    runInAction(() => {
      this.wish = wish
    })
  }
}
