import { makeAutoObservable } from 'mobx'
import { format } from '@/common/dates'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { DeviceEvents, EventBus } from '@/core/events/Emitter'
import { EVENT_REFRESH_CHARTERING_FLEET } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { isUnanswered, type Thing } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { CharteringFleetApi, type OpenPosition } from './CharteringFleetApi'
import { getFleetEntry } from './ownFleet'

/** Whatever shows a fleet loads it again. */
export const ON_ADD_OR_UPDATE_VESSEL_SUCCESS = 'ON_ADD_OR_UPDATE_VESSEL_SUCCESS'

/** Of a ship that was added, or whose position has changed. */
export function tellFleetChange() {
  DeviceEvents.publish(ON_ADD_OR_UPDATE_VESSEL_SUCCESS)
  EventBus.publish(EVENT_REFRESH_CHARTERING_FLEET)
}

/** Where a ship counts as free until its owner says more. */
export const FIRST_PORT = { openPortId: '193815923449200000', openPortName: 'SINGAPORE' }

const thingOf = (vesselId: string) => `position ${vesselId}`

/** Where a ship will be free. Answers whether the server has taken it. `answers`: the position that it changes. */
export async function savePosition(
  position: Omit<OpenPosition, 'deviceId'>,
  how: { answers: Read | 'nothing'; isOne?: boolean; find?: Thing['find'] },
) {
  const send = () => CharteringFleetApi.soFixVessel({ ...position, deviceId: getUniqueID() })
  if (!(await sendWritten(send, { ...how, thing: thingOf(position.vesselId) }))) return false
  Toast.success(translate(position.id ? 'TL_Updated_Successfully' : 'TL_Add_Successfully'))
  tellFleetChange()
  return true
}

/** What can be done with a ship. For one that is not the own, a guest signs in first; while nothing is known, there is nothing. */
type Step = 'signIn' | 'wait' | 'add' | 'update' | 'findCargo'

/** Whether one ship is in the fleet of the user's company, or was posted by a guest, and where it will be free. */
export class FleetVessel {
  vesselId = ''
  readonly entry = new Loaded(getFleetEntry)
  private reader?: string = undefined

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Her entry, unless somebody has read it whose session is over. */
  get own() {
    return this.reader === currentUser.userInformation.userId ? this.entry.data : undefined
  }

  get step(): Step {
    if (!this.own && !currentUser.isLogin) return 'signIn'
    // Where that has failed, the press asks once more before it adds her.
    if (!this.vesselId || this.entry.status === 'loading') return 'wait'
    if (!this.own) return 'add'
    return this.free ? 'findCargo' : 'update'
  }

  /** Where and when, if its owner has put it on the market. */
  get free() {
    return Number(this.own?.availability) === 1 ? this.own : undefined
  }

  async load(vesselId = this.vesselId) {
    const { userId } = currentUser.userInformation
    if (!vesselId || this.reader !== userId) this.entry.clear()
    this.vesselId = vesselId
    this.reader = userId
    if (vesselId) await this.entry.load(vesselId)
  }

  /** Off the market, until its owner opens it. Where a colleague has added it meanwhile, his position stays. */
  addFleet = once(async () => {
    const { vesselId } = this
    // After a lost answer it may be there by this user's own press.
    if (!isUnanswered(thingOf(vesselId))) {
      const now = await this.entry.peek()
      if (!now || !isDone(now)) return Toast.fail(now?.errorMessage)
      if (now.data) {
        await this.load()
        return Toast.info(translate('lang_changed_meanwhile'))
      }
    }
    const openDate = serverTime()
    const terms = {
      availability: false,
      openDate,
      openDateText: format(openDate),
      charteringType: 'ALL',
    } as const
    const find = async () => Boolean((await this.entry.peek())?.data)
    await savePosition({ vesselId, ...terms, ...FIRST_PORT }, { isOne: true, answers: 'nothing', find })
  })
}
