import { makeAutoObservable } from 'mobx'
import { valuesOf } from '@/common/said'
import { isEmail } from '@/common/texts'
import { type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { sum } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { MarineServiceApi } from '../MarineServiceApi'
import { orderedPage } from '../request/orderedPage'
import { RequestBase } from '../request/RequestBase'
import { infoOf } from '../request/ServiceCall'
import { nameOfPort, singapore } from '../service/servicePort'
import { type CashLocation, isLocation } from './locations'
import type { CTMAmountChoice } from './records'

/** Orders cash for the master of a vessel. Its price is known, so the order waits for the payment at once. */
export class CTMFormStore implements Lasting {
  readonly amounts = new Loaded(MarineServiceApi.cashAmount, ([first]) => {
    this.chosen ??= first
  })
  readonly read = asRead(this.amounts, (amounts) => valuesOf(amounts, ['cashAmount', 'flatFee', 'currency']))
  /** Until the user chooses, the first. */
  private chosen?: CTMAmountChoice = undefined
  location?: CashLocation = undefined
  vesselEmail = ''
  /** Who acts for the vessel in the port, if somebody does. */
  readonly agent = new Contact()
  /** The user warrants that no sanctions stand against the vessel. */
  isAgreeUN = false
  readonly request = new RequestBase({
    required: ['vessel', 'eta', 'companyName', 'contactEmail', 'contactNo', 'contactName'],
    services: () => [{ serviceId: '', serviceCategory: 'CTM' }],
    fault: () => this.fault,
    call: () => ({ ctmLocation: this.location, vesselEmail: this.vesselEmail.trim() }),
    payment: () => this.payment,
    onRefused: () => this.amounts.load(),
    more: () => ({ localAgent: this.localAgent }),
    sent: (rfqId) => orderedPage(rfqId, 'CTMDetails', 'Unpaid'),
  })

  constructor() {
    const port = singapore()
    this.request.call.setPort({ ...port, id: port.portId, display: nameOfPort(port) })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** At the price of now. What is not offered any more has to be chosen anew. */
  get selected() {
    const { cashAmount, currency } = this.chosen ?? {}
    return this.amounts.data?.find(
      (choice) => choice.cashAmount === cashAmount && choice.currency === currency,
    )
  }

  private get localAgent() {
    const { contactNoCode2d: _, ...agent } = infoOf(this.agent)
    return agent
  }

  get payment() {
    const { cashAmount = 0, flatFee = 0, currency } = this.selected ?? {}
    return { subTotal: cashAmount, serviceFee: flatFee, totalAmount: sum([cashAmount, flatFee]), currency }
  }

  selectAmount(choice: CTMAmountChoice) {
    this.chosen = choice
  }

  selectLocation(code: string) {
    this.location = isLocation(code) ? code : undefined
  }

  setVesselEmail(text: string) {
    this.vesselEmail = text
  }

  toggleWarranty() {
    this.isAgreeUN = !this.isAgreeUN
  }

  /** The warranty is asked for anew. */
  get written() {
    const { chosen, location, vesselEmail, agent, request } = this
    const own = { chosen, location, vesselEmail }
    return { own, agent: agent.written, request: request.written }
  }

  takeBack({ own, agent, request }: CTMFormStore['written']) {
    Object.assign(this, own)
    this.agent.takeBack(agent)
    this.request.takeBack(request)
  }

  private get fault(): Fault | undefined {
    if (!this.selected) return missing('amount', 'MS_CTM_Amount')
    if (!this.location) return missing('location', 'MS_Selected_Location')
    return this.request.call.fault ?? this.vesselFault ?? this.agentFault ?? this.warrantyFault
  }

  private get vesselFault(): Fault | undefined {
    const email = this.vesselEmail.trim()
    if (!email) return missing('vesselEmail', 'MS_Vessel_Email')
    return isEmail(email) ? undefined : { at: 'vesselEmail', message: translate('lang_review_validEmail') }
  }

  private get agentFault(): Fault | undefined {
    const fault = this.agent.emailFault() ?? this.agent.numberFault()
    return fault && { ...fault, at: 'agent' }
  }

  private get warrantyFault(): Fault | undefined {
    return this.isAgreeUN ? undefined : { at: 'warranty', message: translate('MS_confirm_warranty') }
  }
}
