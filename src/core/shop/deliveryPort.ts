import { makeAutoObservable, observable, runInAction, when } from 'mobx'
import { AlertConfirmStatus } from '@/common/access'
import { latest } from '@/common/latest'
import { send, unasked } from '@/core/api/calls'
import { getCurrency, setCurrency } from '@/core/currency/currency'
import { isDone } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { translate } from '@/i18n/translate'

export interface ShopPort {
  portId: string
  portName: string
  countryCode?: string
  countryId?: string
}

const SINGAPORE = { portId: '193815923449200000', countryCode: 'SG' }

/** The port for which the shop lists and prices what it sells, supplies and services alike. */
class DeliveryPort {
  private chosen?: ShopPort = undefined
  /** Choices are noted one after the other: the shop and the user end with the same one. */
  private last: Promise<unknown> = Promise.resolve()
  private underWay = 0

  private ask = latest(() =>
    send<Partial<ShopPort & { currency: string }> | null>(
      paths.lastDeliveryPort,
      { deviceId: getUniqueID() },
      unasked,
    ),
  )

  constructor() {
    makeAutoObservable<this, 'chosen' | 'ask' | 'last'>(
      this,
      { chosen: observable.ref, ask: false, last: false },
      { autoBind: true },
    )
  }

  /** Until the shop has noted the choice, the port of before holds. */
  get isChanging() {
    return this.underWay > 0
  }

  get port(): ShopPort {
    return this.chosen ?? { ...SINGAPORE, portName: translate('lang_Singapore') }
  }

  /** Takes the port that this device has chosen last, named in the language of now. */
  async load() {
    const answer = await this.ask()
    const last = answer && isDone(answer) ? answer.data : undefined
    const { currency, portId, portName = '', countryCode, countryId } = last ?? {}
    if (portId)
      runInAction(() => {
        this.chosen = { portId, portName, countryCode, countryId }
      })
    // Of a phone that has chosen nothing, some servers tell an empty record.
    return portId || currency ? { currency } : undefined
  }

  /** At the start, prices are shown in the currency that the shop keeps for this device: once it may be named. */
  async open() {
    await when(() => AlertConfirmStatus.policy)
    const before = getCurrency()
    const last = await this.load()
    // The user may have chosen another one meanwhile.
    if (!last || getCurrency() !== before) return
    const { currency = 'USD' } = last
    if (currency !== before) setCurrency(currency)
  }

  /** Holds once the shop has noted it. `categoryId`: of the products that the user is looking at. */
  choose(port: ShopPort, categoryId?: string) {
    this.underWay++
    const noted = this.last.then(() => this.note(port, categoryId))
    this.last = noted
    return noted
  }

  private async note({ portId, portName, countryCode, countryId }: ShopPort, categoryId?: string) {
    const answer = await send(
      paths.recordDeliveryPort,
      { portId, categoryId, deviceId: getUniqueID() },
      { loading: false },
    )
    runInAction(() => {
      this.underWay--
      if (isDone(answer)) this.chosen = { portId, portName, countryCode, countryId }
    })
    if (!isDone(answer)) return false
    this.ask.cancel()
    return true
  }
}

export const deliveryPort = new DeliveryPort()
