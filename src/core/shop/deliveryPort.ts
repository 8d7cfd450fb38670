import { makeAutoObservable, observable, runInAction, when } from 'mobx'
import { AlertConfirmStatus } from '@/common/access'
import { latest } from '@/common/latest'
import { send, unasked } from '@/core/api/calls'
import type { Port } from '@/core/api/ports'
import { getCurrency, setCurrency } from '@/core/currency/currency'
import { isChinese } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { loadValue, saveValue } from '@/core/storage/stored'
import { translate } from '@/i18n/translate'

/** A port as it is chosen. */
export interface PortChoice {
  portId: string
  /** In English: so orders and requests name it. */
  portName: string
  nameZh?: string
  countryCode?: string
  countryId?: string
}

export interface ShopPort extends PortChoice {
  /** What its reader calls it. */
  display: string
}

const SINGAPORE: PortChoice = { portId: '193815923449200000', portName: 'Singapore', countryCode: 'SG' }
const KEY = 'deliveryPort'

const choiceOf = ({ portId, portName, nameZh, countryCode, countryId }: PortChoice): PortChoice => ({
  portId,
  portName,
  nameZh,
  countryCode,
  countryId,
})

export const shopPort = (port: PortChoice): ShopPort => ({
  ...choiceOf(port),
  display:
    port.portId === SINGAPORE.portId
      ? translate('lang_Singapore')
      : (isChinese() && port.nameZh) || port.portName,
})

/** Until its English name is found, a port has the Chinese one in its place. */
const hasEnglishName = ({ portName, nameZh }: PortChoice) => portName !== nameZh

/** The shop names ports in the language of the user alone. */
async function inBothLanguages(port: PortChoice): Promise<PortChoice> {
  const kept = await loadValue<PortChoice>(KEY)
  if (kept?.portId === port.portId && kept.nameZh && hasEnglishName(kept)) return kept
  if (!isChinese()) return port
  const search = { name: port.portName, forum: 'shipSupply' }
  const { data } = await send<{ list?: Port[] }>(paths.getCommonSearchPorts, search, unasked)
  const found = data?.list?.find(({ portId, id }) => (portId ?? id) === port.portId)
  if (found?.name) return { ...port, portName: found.name, nameZh: port.portName }
  // Without an answer, the English name of before still holds.
  return kept?.portId === port.portId ? kept : { ...port, nameZh: port.portName }
}

/** The port for which the shop lists and prices what it sells, supplies and services alike. */
class DeliveryPort {
  private chosen = SINGAPORE
  /** Choices are noted one after the other: the shop and the user end with the same one. */
  private last: Promise<unknown> = Promise.resolve()
  private underWay = 0

  private ask = latest(async () => {
    const answer = await send<Partial<PortChoice & { currency: string }> | null>(
      paths.lastDeliveryPort,
      { deviceId: getUniqueID() },
      unasked,
    )
    const { currency, portId, portName = '', countryCode, countryId } = (isDone(answer) && answer.data) || {}
    const port = portId && (await inBothLanguages({ portId, portName, countryCode, countryId }))
    // Of a phone that has chosen nothing, some servers tell an empty record.
    return port || currency ? { port, currency } : undefined
  })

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
    return shopPort(this.chosen)
  }

  /** Takes the port that this device has chosen last. */
  async load() {
    const last = await this.ask()
    if (last?.port) this.hold(last.port)
    return last && { currency: last.currency }
  }

  /** Of a port that a form has: the English name that was not found at the start is looked for once more. */
  async inEnglish(portId: string, portName: string) {
    const { chosen } = this
    if (portId !== chosen.portId) return portName
    if (hasEnglishName(chosen)) return chosen.portName
    const named = await inBothLanguages(chosen)
    if (this.chosen === chosen) this.hold(named)
    return named.portName
  }

  private hold(port: PortChoice) {
    this.chosen = choiceOf(port)
    void saveValue(KEY, this.chosen)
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
  choose(port: PortChoice, categoryId?: string) {
    this.underWay++
    const noted = this.last.then(() => this.note(port, categoryId))
    this.last = noted
    return noted
  }

  private async note(port: PortChoice, categoryId?: string) {
    const answer = await send(
      paths.recordDeliveryPort,
      { portId: port.portId, categoryId, deviceId: getUniqueID() },
      { loading: false },
    )
    runInAction(() => {
      this.underWay--
      if (isDone(answer)) this.hold(port)
    })
    if (!isDone(answer)) return false
    this.ask.cancel()
    return true
  }
}

export const deliveryPort = new DeliveryPort()
