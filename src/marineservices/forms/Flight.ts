import { makeAutoObservable } from 'mobx'
import { type Fault, missing } from '@/components/forms/Check'
import { follower } from '@/kit/form/follower'
import type { CallInfo } from '../orders/records'

type FlightRecord = NonNullable<CallInfo['heliService']>

/** Its two ends, each of some kind and in the user's own words. */
export class Flight {
  departFromType = 'Shore'
  departFrom = ''
  destinationToType = 'Shore'
  destinationTo = ''
  private follow = follower<Flight>(this)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  fill({ departFromType, departFrom, destinationToType, destinationTo }: FlightRecord = {}) {
    this.follow({
      departFromType: departFromType ?? this.departFromType,
      departFrom: departFrom ?? this.departFrom,
      destinationToType: destinationToType ?? this.destinationToType,
      destinationTo: destinationTo ?? this.destinationTo,
    })
  }

  setDepartFromType(kind: string) {
    this.departFromType = kind
  }

  setDepartFrom(place: string) {
    this.departFrom = place
  }

  setDestinationToType(kind: string) {
    this.destinationToType = kind
  }

  setDestinationTo(place: string) {
    this.destinationTo = place
  }

  get fault(): Fault | undefined {
    if (!this.departFrom.trim()) return missing('departFrom', 'MS_depart_from')
    return this.destinationTo.trim() ? undefined : missing('destinationTo', 'MS_destination_to')
  }

  get record(): FlightRecord {
    const { departFrom, departFromType, destinationTo, destinationToType } = this
    return { departFrom, departFromType, destinationTo, destinationToType }
  }
}
