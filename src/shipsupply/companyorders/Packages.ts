import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import type { SentPackage } from './records'

/** As it is typed: whole kilograms and centimetres. */
export interface PackageEntry {
  packageMethod: string
  weight: string
  length: string
  width: string
  height: string
  /** Cubic metres. Left empty, it follows from the sizes. */
  volume: string
  declaredValue: string
  isDangerous: boolean
  remark: string
}

const EMPTY: PackageEntry = {
  packageMethod: '',
  weight: '',
  length: '',
  width: '',
  height: '',
  volume: '',
  declaredValue: '',
  isDangerous: false,
  remark: '',
}

const CUBIC_CENTIMETRES = 1_000_000

const volumeOf = ({ length, width, height }: Pick<PackageEntry, 'length' | 'width' | 'height'>) =>
  (Number(length) * Number(width) * Number(height)) / CUBIC_CENTIMETRES

const isSized = ({ packageMethod, weight, ...sizes }: PackageEntry) =>
  Boolean(packageMethod) && Number(weight) > 0 && volumeOf(sizes) > 0

/** What a courier fetches. */
export class Packages {
  entries: PackageEntry[] = [{ ...EMPTY }]

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Most packages of an order are alike: the next one begins as the last. */
  add() {
    this.entries.push({ ...(this.entries.at(-1) ?? EMPTY) })
  }

  set(entry: PackageEntry, change: Partial<PackageEntry>) {
    Object.assign(entry, change)
  }

  remove(entry: PackageEntry) {
    this.entries = this.entries.filter((other) => other !== entry)
  }

  get sent(): SentPackage[] {
    return this.entries.map((entry) => ({
      packageMethod: entry.packageMethod,
      remark: entry.remark,
      isDangerous: entry.isDangerous ? 1 : 0,
      weight: Number(entry.weight),
      length: Number(entry.length),
      width: Number(entry.width),
      height: Number(entry.height),
      volume: Math.trunc(Number(entry.volume) || volumeOf(entry)),
      declaredValue: Number(entry.declaredValue),
    }))
  }

  fault(): Fault | undefined {
    if (this.entries.length && this.entries.every(isSized)) return undefined
    const place = this.entries.findIndex((entry) => !isSized(entry))
    return { at: `package ${Math.max(place, 0)}`, message: translate('lang_add_package_info') }
  }
}
