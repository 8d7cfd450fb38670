import { makeAutoObservable } from 'mobx'
import { deepCopy } from '@/common/records'
import { type Fault, missing } from '@/components/forms/Check'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { rowFollower } from '@/kit/form/follower'
import type { HusbandryField, HusbandryService, PortCall } from '../records'
import { fieldsOf, hasValue, inCall, isChoice, isSame, nameOf, optionsOf } from './husbandry'

export const spotOf = ({ serviceId, serviceName }: HusbandryService) => `service ${serviceId || serviceName}`

/** What the crew and the ship need ashore. */
export class HusbandryStore {
  services: HusbandryService[] = []
  private follow = rowFollower(isSame)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Without any figure, no agency can say what a service costs, nor with an amount in no currency. */
  findMissing(): Fault | undefined {
    const isFilled = (service: HusbandryService) => {
      const fields = fieldsOf(service)
      const typed = fields.filter((field) => !isChoice(field))
      // Where there is nothing to choose from, nobody can.
      const choices = fields.filter((field) => isChoice(field) && optionsOf(field).length > 0)
      return choices.every(hasValue) && (typed.length === 0 || typed.some(hasValue))
    }
    if (this.services.length === 0) return missing('husbandry', 'PA_Husbandry')
    const open = this.services.find((service) => !isFilled(service))
    return open && { at: spotOf(open), message: phrase(nameOf(open), translate('can_not_be_null')) }
  }

  get job(): PortCall['husbandryJobInfo'] {
    return { services: deepCopy(this.services) }
  }

  fill(services: HusbandryService[] = []) {
    this.services = this.follow(this.services, services.map(inCall))
  }

  /** The user has ticked them: what was typed for a service stays. */
  setServices(chosen: readonly HusbandryService[]) {
    this.services = chosen.map(
      (service) => this.services.find((one) => isSame(one, service)) ?? inCall(service),
    )
  }

  remove(service: HusbandryService) {
    this.services = this.services.filter((one) => one !== service)
  }

  setValue(field: HusbandryField, value: string) {
    field.fieldInputValue = value
  }
}
