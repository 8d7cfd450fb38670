/*
 * Holds one package while it is edited, checks it and turns the form's values into a
 * `DeliveryPackage`. `init` has to run before the defaults are read, since they come from the
 * start values it keeps. The base class is given two things here: the finished line, and the first
 * fault that stands in its way.
 */
import { MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { priceFault } from '@/kit/prices/limits'
import { LineStore, optionsOf } from '@/rfq/trade'

export const DeliveryPackgeTypeList = [
  'Bags',
  'Cartons',
  'Crates',
  'Pallets / Skids',
  'Pallets / Skids (Fumigated/ 100% plywood)',
  'Rolls ',
  'Wooden Cases',
  'Wooden Cases (Fumigated / 100% plywood)',
  'Bundles / Bales',
  'Express Envelope',
  'Barrels',
  'Drums',
  'Packages',
]

/**
 * The names under which the form keeps its values. Some differ from those of `DeliveryPackage`:
 * the length lies under 'depth' and the price under 'cargoPrice', so `line` has to map one to the
 * other.
 */
export const PackageItemKey = {
  length: 'depth',
  width: 'width',
  height: 'height',
  weight: 'weight',
  packageMethod: 'packageMethod',
  declaredValue: 'cargoPrice',
  isDangerous: 'isDangerous',
  remarks: 'logRemarks',
} as const

export interface DeliveryPackage {
  length: string
  width: string
  height: string
  weight: string
  packageMethod: string
  /** What it is declared to be worth. */
  price: number
  isDangerous: boolean
  remarks: string
}

/**
 * The order decides which fault is reported first when several sizes are wrong.
 */
const sizes = [
  [PackageItemKey.length, 'lang_Length'],
  [PackageItemKey.width, 'lang_Width'],
  [PackageItemKey.height, 'lang_Height_CM'],
  [PackageItemKey.weight, 'lang_Weight'],
] as const

/** A package of a delivery. */
export class PackageItemStore extends LineStore<DeliveryPackage> {
  readonly packageTypeList = optionsOf(DeliveryPackgeTypeList)
  /**
   * The order is tied to `dangerousDefault`, which answers with positions in this list.
   */
  readonly dangerousData = [
    { label: translate('lang_Yes'), value: true },
    { label: translate('lang_No'), value: false },
  ]
  private start: Partial<DeliveryPackage> = {}

  init(start: Partial<DeliveryPackage> = {}) {
    this.start = start
  }

  get getDefaultData() {
    return this.start
  }

  /** The position of the choice that the form starts with. */
  get dangerousDefault() {
    // No answer yet is kept apart from a clear no: true gives 0, false gives 1, and a missing
    // value gives no position.
    const { isDangerous } = this.start
    if (isDangerous === undefined) return undefined
    return isDangerous ? 0 : 1
  }

  /**
   * The sizes stay text and only the declared value becomes a number. An unanswered question about
   * danger is written as false.
   */
  protected get line(): DeliveryPackage {
    const { length, width, height, weight, packageMethod, declaredValue, isDangerous, remarks } =
      PackageItemKey
    return {
      length: this.text(length),
      width: this.text(width),
      height: this.text(height),
      weight: this.text(weight),
      packageMethod: this.text(packageMethod),
      price: MyParseFloat(this.text(declaredValue)),
      isDangerous: Boolean(this.get(isDangerous)),
      remarks: this.text(remarks),
    }
  }

  /**
   * An empty text asks for input, while one such as '0' is told that it has to be greater.
   */
  private sizeFault(label: string, size: string) {
    if (!size) return translate('Toast_Input_label') + label
    return MyParseFloat(size) > 0 ? undefined : label + translate('Toast_GreatThan_label')
  }

  protected findFault(): Fault | undefined {
    for (const [at, label] of sizes) {
      const message = this.sizeFault(translate(label), this.text(at))
      if (message) return { at, message }
    }
    const { packageMethod, declaredValue } = PackageItemKey
    if (!this.text(packageMethod)) return { at: packageMethod, message: translate('Toast_PackageType_label') }
    // Reached only when all sizes and the packaging are there. The two keys word the message about
    // the limits.
    const message = priceFault(this.text(declaredValue), 'Toast_Between_label', 'Toast_And_label')
    return message ? { at: declaredValue, message } : undefined
  }
}
