import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { MarineServiceApi } from '../MarineServiceApi'

/** Which of a few services is asked for, each of which the servers know by its code. */
export class ServiceChoice {
  /** No request goes out without its service: a form waits for them. */
  readonly offered = new Loaded(MarineServiceApi.msByCodes)

  constructor(
    private readonly codes: readonly string[],
    public code = codes[0],
  ) {
    makeAutoObservable<this, 'codes'>(this, { codes: false }, { autoBind: true })
  }

  /** In the order of the codes. */
  get services() {
    return this.codes.flatMap(
      (code) => this.offered.data?.find(({ serviceCode }) => serviceCode === code) ?? [],
    )
  }

  get chosen() {
    return this.services.find(({ serviceCode }) => serviceCode === this.code)
  }

  /** As a request names it. */
  get wanted() {
    const { chosen } = this
    return chosen ? [{ serviceId: chosen.id, serviceCode: chosen.serviceCode }] : []
  }

  /** The servers may offer it no more, and where it is the only one, there is no other to choose. */
  get fault(): Fault | undefined {
    if (this.chosen) return undefined
    const message = this.services.length ? 'lang_Please_select_the_service' : 'MS_not_offered_now'
    return { at: 'service', message: translate(message) }
  }

  choose(code: string) {
    this.code = code
  }
}
