import { makeAutoObservable } from 'mobx'
import { deepCopy } from '@/common/records'
import { FieldType } from '@/core/settings/codes'
import { rowFollower } from '@/kit/form/follower'
import type { HusbandryField, HusbandryService, PortCall } from '../records'
import { fieldsOf, inCall, isSame } from './husbandry'

/** What the crew and the ship need ashore. */
export class HusbandryStore {
  services: HusbandryService[] = []
  private follow = rowFollower(isSame)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Without any figure, no agency can say what a service costs, nor with an amount in no currency. */
  get isValid() {
    const isEntered = ({ fieldInputValue }: HusbandryField) => Boolean(fieldInputValue?.trim())
    const isFilled = (service: HusbandryService) => {
      const fields = fieldsOf(service)
      const choices = fields.filter(({ fieldType }) => fieldType === FieldType.SELECT)
      return fields.length === 0 || (fields.some(isEntered) && choices.every(isEntered))
    }
    return this.services.length > 0 && this.services.every(isFilled)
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
