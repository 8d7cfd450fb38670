import { type Port, portAt } from '../records/ports'
import { milesBetween, type Position } from '../records/positions'
import { seaLane } from '../records/seaLanes'
import { isLand } from './land'

const HOUR = 3_600_000

/** How a ship trades: from port to port in turn, and then from the first again. */
export interface Trade {
  /** UN/LOCODEs. */
  ports: string[]
  /** In knots. */
  speed: number
  /** Hours in each port. */
  stay: number
  /** Sets ships of one trade apart, in time and beside the lane. */
  place: number
  /** When it leaves the first port, if that is known. */
  free?: number
}

export interface Call {
  port: Port
  /** Milliseconds since 1970, as all times here. */
  arrived: number
  left: number
}

interface Lane {
  line: Position[]
  /** From the start to each point, in nautical miles. */
  miles: number[]
}

const lanes = new Map<string, Lane>()

function laneBetween(from: string, to: string) {
  const key = from + to
  const known = lanes.get(key)
  if (known) return known
  const [start, end] = [portAt(from), portAt(to)]
  const line = seaLane([start.lon, start.lat], [end.lon, end.lat])
  let sum = 0
  const miles = line.map((place, index) => (sum += milesBetween(line[index - 1] ?? place, place)))
  const lane = { line, miles }
  lanes.set(key, lane)
  return lane
}

const lengthOf = ({ miles }: Lane) => Math.max(1, miles.at(-1) ?? 0)

function placeOn({ line, miles }: Lane, sailed: number) {
  const next = Math.max(
    1,
    miles.findIndex((point) => point >= sailed),
  )
  const [from, to] = [line[next - 1], line[next] ?? line[next - 1]] as [Position, Position]
  const [start, end] = [miles[next - 1] ?? 0, miles[next] ?? 0]
  const share = end > start ? (sailed - start) / (end - start) : 0
  const [lon, lat] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share]
  const east = (to[0] - from[0]) * Math.cos((lat * Math.PI) / 180)
  const course = (Math.atan2(east, to[1] - from[1]) * 180) / Math.PI
  return { at: [lon, lat] as Position, course: Math.round(course + 360) % 360 }
}

/** Up to so many nautical miles beside the lane, so that ships do not sail in single file. */
const ABREAST = 14

/** Lanes lead through canals that are narrower than the map, and end in harbours: a ship is always drawn on water. */
function waterNear(lane: Lane, sailed: number, place: number) {
  const angle = place * 2.4
  const distance = (ABREAST * (1 + (place % 7))) / 7 / 60
  for (let away = 0; away <= lengthOf(lane); away += 5) {
    for (const point of away ? [sailed - away, sailed + away] : [sailed]) {
      const { at, course } = placeOn(lane, Math.min(Math.max(point, 0), lengthOf(lane)))
      for (const share of [1, 0.4, 0]) {
        const lon = at[0] + Math.cos(angle) * distance * share
        const found: Position = [
          ((((lon + 180) % 360) + 360) % 360) - 180,
          at[1] + Math.sin(angle) * distance * share,
        ]
        if (!isLand(found)) return { at: found, course }
      }
    }
  }
  throw new Error('A lane without water')
}

export class Voyages {
  private known?: { arrivals: number[]; cycle: number }

  constructor(readonly trade: Trade) {}

  /** When the ship arrives at each port after the start of a round, and how long the round takes. */
  private get round() {
    if (this.known) return this.known
    const { ports, speed, stay } = this.trade
    let time = 0
    const arrivals = ports.map((port, index) => {
      const arrival = time
      const next = ports[(index + 1) % ports.length] as string
      time += (stay + lengthOf(laneBetween(port, next)) / speed) * HOUR
      return arrival
    })
    this.known = { arrivals, cycle: time }
    return this.known
  }

  /** The calls of all rounds are numbered in one row. */
  private call(number: number): Call {
    const { ports, stay, place, free } = this.trade
    const { arrivals, cycle } = this.round
    const index = ((number % ports.length) + ports.length) % ports.length
    const begun = free === undefined ? -((place * 0.618) % 1) : ((free - stay * HOUR) / cycle) % 1
    const round = Math.floor(number / ports.length) + begun
    const arrived = Math.round(round * cycle + (arrivals[index] ?? 0))
    return { port: portAt(ports[index] as string), arrived, left: arrived + stay * HOUR }
  }

  /** The number of the last call that had begun by then. */
  private last(time: number) {
    let number = Math.ceil(time / this.round.cycle + 1) * this.trade.ports.length
    while (this.call(number).arrived > time) number--
    return number
  }

  /** The calls that begin in a period, past or to come, the earliest first. */
  calls(from: number, until: number) {
    const found: Call[] = []
    for (let number = this.last(from - 1) + 1; this.call(number).arrived <= until; number++)
      found.push(this.call(number))
    return found
  }

  /** Between which ports the ship is. In port, the last voyage is the one that ended there. */
  leg(time: number) {
    const number = this.last(time)
    const isInPort = time < this.call(number).left
    const start = isInPort ? number - 1 : number
    return { from: this.call(start), to: this.call(start + 1), isInPort }
  }

  /** Where the ship is, and where it comes from and goes to. */
  at(time: number) {
    const { from, to, isInPort } = this.leg(time)
    const lane = laneBetween(from.port.portCode, to.port.portCode)
    const length = lengthOf(lane)
    const sailed = isInPort ? length : (length * (time - from.left)) / (to.arrived - from.left)
    const { at, course } = waterNear(lane, sailed, this.trade.place)
    return { from, to, isInPort, sailed, left: length - sailed, at, course }
  }
}
