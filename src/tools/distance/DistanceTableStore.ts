import { makeAutoObservable, observable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import type { Port } from '@/components/select/PortPickerModal'
import type { Position } from '@/platform/mapParts'
import { findPlace, placeOf } from '../portPlaces'
import { routeBetween } from './routeBetween'

/** Knots. */
export const DEFAULT_SAMLL_SPEED = 5
export const DEFAULT_LARGE_SPEED = 30
const USUAL_SPEED = '12.5'

const HOURS = 24

/** A port of the route, with how fast the leg that leaves it is sailed. */
export interface RoutePort {
  port: Port
  speed: string
  /** Its time shows in days, not in hours. */
  showDays: boolean
}

export interface RouteLeg {
  /** Nautical miles. */
  distance: number
  speed: string
  /** Hours and days; nothing without a speed. */
  spendTime?: number
  spendTimeDays?: number
  showDays: boolean
}

/** How far it is by sea from port to port, and how long that takes. */
export class DistanceTableStore {
  stops: RoutePort[] = []
  readonly route = new Loaded(routeBetween)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  getPortCount() {
    return this.stops.length
  }

  get legs(): RouteLeg[] {
    return (this.route.data?.Legs ?? []).map(({ Distance }, index) => {
      const { speed = '', showDays = true } = this.stops[index] ?? {}
      const knots = MyParseFloat(speed)
      const spendTime = knots > 0 ? Distance / knots : undefined
      return {
        distance: Distance,
        speed,
        spendTime,
        spendTimeDays: spendTime && spendTime / HOURS,
        showDays,
      }
    })
  }

  get totalDistance() {
    return this.legs.reduce((sum, { distance }) => sum + distance, 0)
  }

  get totalHours() {
    return this.legs.reduce((sum, { spendTime = 0 }) => sum + spendTime, 0)
  }

  get places(): Position[] {
    return this.stops.flatMap(({ port }) => {
      const place = placeOf(port)
      return place ? [place] : []
    })
  }

  /** All legs in one call. */
  private loadRoute() {
    if (this.stops.length < 2) {
      this.route.clear()
      for (const { port } of this.stops) void findPlace(port)
    } else void this.route.load(this.stops.map(({ port }) => port))
  }

  addPort(port: Port) {
    this.stops.push(observable({ port, speed: USUAL_SPEED, showDays: true }, { port: observable.ref }))
    this.loadRoute()
  }

  removePort(index: number) {
    this.stops.splice(index, 1)
    this.loadRoute()
  }

  private change(index: number, changes: Partial<RoutePort>) {
    Object.assign(this.stops[index] ?? {}, changes)
  }

  speedChange(speed: string, index: number) {
    this.change(index, { speed })
  }

  /** Into the range that ships sail at, and with one decimal. */
  formatSpeed(index: number) {
    const speed = MyParseFloat(this.stops[index]?.speed)
    const possible = Math.min(Math.max(speed, DEFAULT_SAMLL_SPEED), DEFAULT_LARGE_SPEED)
    this.change(index, { speed: possible.toFixed(1) })
  }

  step(index: number, knots: 0.1 | -0.1) {
    this.speedChange((MyParseFloat(this.stops[index]?.speed) + knots).toFixed(1), index)
    this.formatSpeed(index)
  }

  changeTimeFormat(index: number) {
    this.change(index, { showDays: !this.stops[index]?.showDays })
  }
}
