import { makeAutoObservable } from 'mobx'
import { type LoadPage, Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'

/** What a user has on the market, the one that is chosen of it, and what matches that. */
export class Listings<Own, Match> {
  readonly own: Pages<Own>
  readonly matches: Loaded<[id: string], Match[]>
  chosenId = ''
  /** Stands first, since it was not chosen from the strip. */
  private frontId = ''

  constructor(
    readonly idOf: (own: Own) => string,
    load: LoadPage<Own>,
    match: (id: string) => Promise<Result<Match[]>>,
  ) {
    this.own = new Pages(load, { idOf })
    this.matches = new Loaded(match)
    makeAutoObservable(this, { idOf: false }, { autoBind: true })
  }

  get isLoading() {
    return this.own.status === 'refreshing'
  }

  get hasNone() {
    return this.own.status === 'end' && this.own.list.length === 0
  }

  get chosen() {
    return this.own.list.find((one) => this.idOf(one) === this.chosenId)
  }

  /** The one in front has changed places with the first. */
  get strip() {
    const rows = [...this.own.rows]
    const place = rows.findIndex((one) => this.idOf(one) === this.frontId)
    const [first, front] = [rows[0], rows[place]]
    if (place > 0 && first && front) {
      rows[0] = front
      rows[place] = first
    }
    return rows
  }

  async load() {
    // A newer call may have overtaken this one, and goes on.
    await after(this.own.refresh, () => {
      if (!this.isLoading) void this.match()
    })
  }

  /** The first one, where the chosen one has gone. Whoever has come for one need not find it among the first rows. */
  private async match() {
    const [first] = this.strip
    const isWanted = this.frontId !== '' && this.frontId === this.chosenId
    if (!this.chosen && !isWanted) this.chosenId = first ? this.idOf(first) : ''
    if (this.chosenId) await this.matches.load(this.chosenId)
    else this.matches.clear()
  }

  choose(id: string) {
    this.chosenId = id
    void this.matches.load(id)
  }

  /** It stands first from now on. One that is not there yet comes with the next load. */
  putInFront(id: string) {
    this.frontId = id
    this.chosenId = id
  }
}

/** The part of it that shows and chooses the own ones. */
export type OwnListings<Own> = Pick<
  Listings<Own, unknown>,
  'own' | 'idOf' | 'strip' | 'chosenId' | 'choose' | 'putInFront'
>
