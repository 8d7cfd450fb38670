import { makeAutoObservable, observable, reaction } from 'mobx'
import { getLanguage } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import type { Cause } from '@/kit/page/useRefresh'
import type { ServicePort } from '../records'

const SINGAPORE = 'Singapore'

/** Where the catalogue begins, and where all standard services are. */
export const singapore = (): ServicePort => ({
  portId: '193815923449200000',
  portName: SINGAPORE,
  portCode: 'SGSIN',
  countryId: '192953746743673984',
  countryCode: 'SG',
})

/** Orders name their port in English. Of the one where most is ordered, the name in all languages is here. */
export const portShown = (portName?: string) =>
  portName === SINGAPORE ? translate('lang_Singapore') : portName

/** What its reader calls a port. */
export const nameOfPort = ({ display, portName }: ServicePort) => display || portShown(portName) || ''

/** The port whose services the catalogue shows. Each visit begins in Singapore. */
class ServicePortStore {
  private chosen?: ServicePort = undefined

  constructor() {
    makeAutoObservable<this, 'chosen'>(this, { chosen: observable.ref }, { autoBind: true })
  }

  get selectPort() {
    return this.chosen ?? singapore()
  }

  saveSelectPort({ portId, portName, display, portCode, countryId, countryCode }: ServicePort) {
    this.chosen = { portId, portName, display, portCode, countryId, countryCode }
  }

  initData() {
    this.chosen = undefined
  }
}

export const MarineServicePortStore = new ServicePortStore()

/** Another port has other services, and they are named in the language of the user. */
export const onServicePort: Cause = (run) =>
  reaction(
    () => `${MarineServicePortStore.selectPort.portId} ${getLanguage()}`,
    () => run(),
  )
