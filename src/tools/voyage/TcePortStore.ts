/*
 * Keeps the ports of the voyage in Ports, and in displayPortList the copies that are being
 * changed. edit makes the copies, finish checks them and asks for the route, and savePorts takes
 * both over. It also writes PortDtls into TceParams, with days at sea worked out from distance and
 * speed, for the calculator to use. clearData empties both stores together.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { once } from '@/common/once'
import type { Port } from '@/components/select/PortPickerModal'
import { SingleAlert } from '@/core/feedback/alerts'
import { LogoToast } from '@/core/feedback/LogoToast'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { keepForOwner } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import type { Position } from '@/platform/mapParts'
import type { SeaRoute } from '../distance/GetDistance'
import { routeBetween } from '../distance/routeBetween'
import { placeOf } from '../portPlaces'
import { type PortCall, TceParams } from './TceParams'

const HOURS = 24
/**
 * Knots. Slower legs are refused, which also keeps savePorts from dividing a distance by zero.
 */
const SLOWEST = 0.01
const LONGEST_STAY = 60

/** A port of the voyage, with the leg that leaves it. */
export class PortStop {
  port?: Port = undefined
  LegType: PortCall['LegType'] = 'Laden'
  /** Knots, as typed. */
  Speed = '12.5'
  speedError?: string = undefined
  PortDaysWork = 0
  PortDaysIdle = 0

  /**
   * Lays `from` over the defaults, so an empty row starts laden at 12.5 knots. speedError is not
   * copied: a copy starts unmarked.
   */
  constructor(from: Partial<PortStop> = {}) {
    makeAutoObservable(this, { port: observable.ref }, { autoBind: true })
    const { port, LegType, Speed, PortDaysWork, PortDaysIdle } = { ...this, ...from }
    Object.assign(this, { port, LegType, Speed, PortDaysWork, PortDaysIdle })
  }

  get Location(): Position | undefined {
    return this.port && placeOf(this.port)
  }

  set(changes: Partial<Pick<PortStop, 'port' | 'LegType' | 'PortDaysWork' | 'PortDaysIdle'>>) {
    Object.assign(this, changes)
  }

  setSpeed(speed: string) {
    this.Speed = speed
    this.speedError = undefined
  }

  checkSpeed() {
    this.speedError = MyParseFloat(this.Speed) < SLOWEST ? translate('wrong_value') : undefined
    return !this.speedError
  }
}

/** The ports of the voyage, and the list in which they are changed. */
class PortStore {
  /** Those of the voyage. */
  Ports: PortStop[] = []
  /** Where it leads. */
  waypoints: Position[] = []
  legs: SeaRoute['Legs'] = []
  /** Copies to change, until they are taken over. */
  displayPortList: PortStop[] = []

  constructor() {
    makeAutoObservable(this, { waypoints: observable.ref, legs: observable.ref }, { autoBind: true })
  }

  /**
   * Ports without a known position are left out, so an index here need not fit Ports.
   */
  get places() {
    return this.Ports.flatMap(({ Location }) => (Location ? [Location] : []))
  }

  edit() {
    this.displayPortList = this.Ports.map((stop) => new PortStop(stop))
    while (this.displayPortList.length < 2) this.addRow()
  }

  addRow() {
    this.displayPortList.push(new PortStop())
  }

  /**
   * Compares the rows themselves, so a port called at twice loses only the chosen one.
   */
  removeRow(stop: PortStop) {
    this.displayPortList = this.displayPortList.filter((other) => other !== stop)
  }

  /**
   * 121 choices, both ends included: 0, 0.5, 1 and so on up to 60.
   */
  getDays() {
    return Array.from({ length: 2 * LONGEST_STAY + 1 }, (_, halves) => ({
      value: halves / 2,
      label: String(halves / 2),
    }))
  }

  /** Takes the list over, once the server has told how far it is from port to port. */
  finish = once(async (navigation: Pick<ScreenNavigation, 'goBack' | 'isFocused'>) => {
    // Blank rows are dropped: A, blank, B becomes a voyage from A to B at the speed of A.
    const stops = this.displayPortList.filter(({ port }) => port)
    if (stops.length < 2)
      return SingleAlert.show({
        msg: translate('must_choose_more_than_one_port'),
        title: translate('lang_error'),
      })
    // All of them, so that every wrong one is marked.
    const wrong = stops.slice(0, -1).filter((stop) => !stop.checkSpeed())
    if (wrong.length > 0) return
    LogoToast.showLoading(0)
    const answer = await routeBetween(stops.flatMap(({ port }) => port ?? []))
    LogoToast.hidden()
    // Whoever left while the server was working gets neither a changed voyage nor a second step
    // back.
    if (!navigation.isFocused()) return
    if (!isDone(answer) || !answer.data) return Toast.fail(answer.errorMessage)
    this.savePorts(stops, answer.data)
    navigation.goBack()
  })

  /**
   * An action of its own, because code after an await no longer runs inside one.
   */
  savePorts(stops: PortStop[], { Legs, Waypoints }: SeaRoute) {
    this.Ports = stops
    this.legs = Legs
    this.waypoints = Waypoints
    // 3,000 miles at 12.5 knots take 240 hours, so 10 days. The last port has no leg and gets 0;
    // its speed goes unchecked, and `|| 0` also catches the NaN of 0 / 0.
    TceParams.PortDtls = stops.map(({ LegType, Speed, PortDaysWork, PortDaysIdle }, index) => ({
      LegType,
      VoyageDays: (Legs[index]?.Distance ?? 0) / MyParseFloat(Speed) / HOURS || 0,
      PortDaysWork,
      PortDaysIdle,
    }))
  }

  clearData() {
    this.Ports = []
    this.displayPortList = []
    this.legs = []
    this.waypoints = []
    runInAction(() => {
      TceParams.PortDtls = []
    })
  }
}

export const TcePortStore = new PortStore()

keepForOwner(TcePortStore.clearData)
