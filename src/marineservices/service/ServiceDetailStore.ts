import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { loadText } from '@/core/api/texts'
import { MarineServiceApi } from '../MarineServiceApi'
import { askFor } from '../request/askFor'
import { chooseSpecs } from './chooseSpecs'
import { MarineServiceProductSpecStore } from './MarineServiceProductSpecStore'
import { mayOrder } from './mayOrder'
import { MarineServicePortStore, singapore } from './servicePort'

/** A service at the chosen port, or a standard one in Singapore: what it is, what is chosen of it, and the way to a request or an order. */
export class ServiceDetailStore {
  readonly details = new Loaded(MarineServiceApi.getMaineServicesDetails, ({ serviceDesc = '' }) =>
    this.description.load(serviceDesc),
  )
  readonly description = new Loaded(loadText)
  readonly spec = new MarineServiceProductSpecStore(
    () => this.details.data,
    () => this.port,
  )

  constructor(
    private readonly id: string,
    readonly isStandard = false,
  ) {
    makeAutoObservable<this, 'id'>(this, { id: false, isStandard: false }, { autoBind: true })
  }

  get port() {
    return this.isStandard ? singapore() : MarineServicePortStore.selectPort
  }

  async load() {
    await this.details.load(this.id, this.port.portId)
  }

  async order(havePriceRfq = false) {
    const { details, spec, port } = this
    if (!(await mayOrder({ isRfq: spec.isRfq || havePriceRfq }))) return
    const { data: service } = details
    if (!service) return
    const params =
      spec.selectType === 'DROP'
        ? spec.servicesParams(havePriceRfq)
        : await chooseSpecs(service, spec, { port, havePriceRfq })
    if (params) askFor(params)
  }

  askForPrice() {
    return this.order(true)
  }
}
