import { comparer, makeAutoObservable, observable } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import { pairUpBy } from '@/common/pairUp'
import { missing } from '@/components/forms/Check'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { createFields } from '@/components/forms/FormWidgets'
import { keyOf } from '@/components/forms/Widget'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { translate } from '@/i18n/translate'
import { rowFollower } from '@/kit/form/follower'
import { inCents, product, sum } from '@/kit/prices/money'
import {
  type AdditionalCost,
  type Assembled,
  amountIn,
  assemble,
  type DetailEntry,
  type DetailGroup,
  fieldsIn,
  fieldsNamed,
  partOf,
  type QuotationForm,
  type QuotationParams,
  type QuotationSums,
  quantityField,
  shownText,
  takeField,
  takePrice,
  wantedIn,
} from '@/rfq/trade'
import type { DeliveryPackage } from './PackageItemStore'
import type { ProductLine } from './ProductItemStore'

/** A product of the request, or one that the seller has added. */
export interface SupplyLine extends Partial<ProductLine> {
  /** The seller's, while `remarks` are the buyer's. */
  qtnRemarks?: string
  /** By the seller. */
  isAdded?: boolean
}

/** The fields of a line, by what they hold. */
interface LineKeys {
  /** Drawn where the request does not say how much is wanted. */
  quantity: string
  unitPrice: string
  qtnRemarks: string
}

export interface OfferedLine extends LineKeys {
  line: SupplyLine
  /** What the seller types. */
  fields: FieldConfig[]
}

const FEE = 'deliveryFee'

/** What the seller takes for bringing it, where the server has no field for that. */
const ownFee: FieldConfig = {
  component: 'TextInputItem',
  destKey: FEE,
  label: 'SS_cartdetails_totalfee_deliveryf',
  valueCheck: 'float',
}

/** A product as the pages show it, where the server does not name it in the form. */
function lineIn(entry: DetailEntry): SupplyLine {
  const { most, unit = '' } = wantedIn(entry) ?? {}
  return {
    productName: entry.name || String(entry.items[0]?.content ?? ''),
    quantity: most,
    uom: String(partOf(entry.items, 'uom') ?? unit),
    unitPrice: MyParseFloat(String(entry.offer?.content ?? '')) || undefined,
  }
}

const linesIn = (groups: readonly DetailGroup[]) => groups.flatMap(({ entries }) => entries).map(lineIn)

/** "quantity1" is the name of a field, and says nothing of the product. */
const FIELD_NAME = /^(productName|quantity|uom|unitPrice|totalPrice|remarks?|qtnRemarks)\d+$/

function saidIn(line: SupplyLine = {}): SupplyLine {
  const said = Object.entries(line).filter(([, value]) => !isEmpty(value) && !FIELD_NAME.test(String(value)))
  const { quantity, ...rest }: SupplyLine = Object.fromEntries(said)
  // Its unit may stand behind it.
  const { most, unit } = amountIn(String(quantity ?? '')) ?? {}
  return { ...(most && { quantity: most }), ...(unit && { uom: unit }), ...rest }
}

/** A row of the form, with what only the pages say of its product: those of the quotation, and those of the request. */
function withTold(row: SupplyLine, index: number, pages: readonly SupplyLine[][]) {
  let line = saidIn(row)
  const isMeant = (one?: SupplyLine) => !line.productName || one?.productName === line.productName
  for (const told of pages) line = { ...saidIn([told[index], ...told].find(isMeant)), ...line }
  return line
}

const isSame = (one: SupplyLine, other: SupplyLine) =>
  one.productName === other.productName && one.uom === other.uom

/** A request may want two kinds of the same product. */
const isSameKind = (one: SupplyLine, other: SupplyLine) => isSame(one, other) && one.remarks === other.remarks
const isUnchanged = (one: SupplyLine, other: SupplyLine) =>
  isSameKind(one, other) && one.quantity === other.quantity

const fieldsOf = (line: SupplyLine, { quantity, unitPrice, qtnRemarks }: LineKeys): FieldConfig[] => [
  ...(line.quantity ? [] : [quantityField(quantity)]),
  {
    component: 'TextInputItem',
    destKey: unitPrice,
    label: 'lang_Quotation_Edit_UnitPrice_label',
    holder: 'lang_Quotation_Edit_UnitPrice_holder',
    valueCheck: 'float',
    must: true,
    defValue: line.unitPrice,
  },
  {
    component: 'TextInputItem',
    destKey: qtnRemarks,
    label: 'lang_Quotation_Edit_Remarks_label',
    holder: 'lang_Quotation_Edit_Remarks_holder',
    defValue: line.qtnRemarks,
  },
]

/** What the server says of a line, as its fields hold it. */
function fieldsWith(line: SupplyLine, keys: LineKeys) {
  const form = new FormStore()
  createFields(form, fieldsOf(line, keys))
  return form
}

/** Products, what they cost together, and how they get on board. */
export class SupplyOffer implements QuotationSums {
  products: OfferedLine[] = []
  additionalBills: AdditionalCost[] = []
  packages: DeliveryPackage[] = []
  /** What has to be known when the seller brings it: the fee, and whatever else the server asks for. */
  feeFields: readonly FieldConfig[] = [ownFee]
  private deliveryCode?: string
  private made = 0
  private came: readonly SupplyLine[] = []
  private followBills = rowFollower<AdditionalCost>((one, other) => one.label === other.label)
  private followPackages = rowFollower<DeliveryPackage>(comparer.structural)

  constructor(private form: QuotationForm) {
    makeAutoObservable<this, 'came'>(
      this,
      { products: observable.shallow, feeFields: observable.ref, came: false },
      { autoBind: true },
    )
  }

  /**
   * The products of the request and, when a quotation is revised, what had been added. It comes again when the request has
   * changed, or a colleague has quoted.
   */
  fill(
    { productList = [] }: QuotationParams,
    details: readonly DetailGroup[],
    request: readonly DetailGroup[],
  ) {
    const named = productList as SupplyLine[]
    const [told, asked] = [linesIn(details), linesIn(request)]
    const lines = (named.length ? named : told).map((row, index) => withTold(row, index, [told, asked]))
    const { came, products: before } = this
    const signs = [isUnchanged, isSameKind, isSame].map(
      (isMeant) => (offered: OfferedLine, line: SupplyLine) => isMeant(offered.line, line),
    )
    const kept = pairUpBy(lines, before, signs)
    const isRemoved = (line: SupplyLine) => line.isAdded && came.some((one) => isSame(one, line))
    this.products = []
    for (const [index, line] of lines.entries()) {
      const offered = kept[index]
      if (offered) {
        this.form.follow(fieldsWith(offered.line, offered), fieldsWith(line, offered))
        this.products.push({ ...offered, line, fields: fieldsOf(line, offered) })
      } else if (!isRemoved(line)) this.addProduct(line)
    }
    const isAddedHere = (offered: OfferedLine) => offered.line.isAdded && !came.includes(offered.line)
    this.products.push(...before.filter((offered) => isAddedHere(offered) && !kept.includes(offered)))
    this.came = lines
    this.followDelivery(details)
  }

  private followDelivery(details: readonly DetailGroup[]) {
    const all: Partial<DetailGroup> = Object.assign({}, ...details)
    const { additionalBills = [], packages = [], deliverySelfInfoArr, deliveryMethodCode } = all
    this.additionalBills = this.followBills(this.additionalBills, additionalBills)
    this.packages = this.followPackages(this.packages, packages as DeliveryPackage[])
    this.deliveryCode = deliveryMethodCode
    const asked = fieldsIn(deliverySelfInfoArr)
    const described = asked.length ? asked : fieldsNamed(fieldsIn(details), FEE)
    if (described.length) this.feeFields = described
    createFields(this.form, this.feeFields)
  }

  offeredIn({ productList = [] }: QuotationParams, details: readonly DetailGroup[]) {
    const lines = [...(productList as SupplyLine[]), ...linesIn(details)].map(saidIn)
    const { additionalBills = [], packages = [] }: Partial<DetailGroup> = Object.assign({}, ...details)
    return [...lines.map(({ unitPrice, qtnRemarks }) => [unitPrice, qtnRemarks]), additionalBills, packages]
  }

  get written() {
    const { additionalBills, packages, made } = this
    const products = this.products.map(({ fields, line, ...keys }) => {
      return { line, keys, place: this.came.indexOf(line) }
    })
    return { products, own: { additionalBills, packages, made } }
  }

  takeBack({ products, own }: SupplyOffer['written']) {
    this.products = products.map(({ line: typed, keys, place }) => {
      // What has come, and what was added here, are told apart.
      const line = this.came[place] ?? typed
      return { line, fields: fieldsOf(line, keys), ...keys }
    })
    // The form has fields by now for more lines than these.
    Object.assign(this, own, { made: Math.max(this.made, own.made) })
  }

  addProduct(line: SupplyLine) {
    // Removed lines keep their numbers, since the form still holds their fields.
    const number = this.made++
    const keys = {
      quantity: `quantity${number}`,
      unitPrice: `unitPrice${number}`,
      qtnRemarks: `qtnRemarks${number}`,
    }
    const fields = fieldsOf(line, keys)
    createFields(this.form, fields)
    this.products.push({ line, fields, ...keys })
  }

  /** What the request does not name. Its remarks are the seller's, and go on in the field that buyers read. */
  addOwn({ remarks: qtnRemarks, ...line }: ProductLine) {
    this.addProduct({ ...line, qtnRemarks, isAdded: true })
  }

  removeProduct(offered: OfferedLine) {
    this.products = this.products.filter((other) => other !== offered)
  }

  /** Writes a cost, or another in its place. */
  putBill(bill: AdditionalCost, index = this.additionalBills.length) {
    this.additionalBills[index] = bill
  }

  removeBill(index: number) {
    this.additionalBills.splice(index, 1)
  }

  putPackage(one: DeliveryPackage, index = this.packages.length) {
    this.packages[index] = one
  }

  removePackage(index: number) {
    this.packages.splice(index, 1)
  }

  private quantityOf({ line, quantity }: OfferedLine) {
    return line.quantity || MyParseFloat(shownText(this.form, quantity))
  }

  totalOf(offered: OfferedLine) {
    return inCents(product(this.quantityOf(offered), shownText(this.form, offered.unitPrice)))
  }

  get subtotal() {
    return sum(this.products.map(this.totalOf))
  }

  /** The field in which it is chosen, if it can be. */
  get methodKey() {
    return String(this.form.paramsObj.logisticsMethod ?? 'logisticsMethod')
  }

  get logisticsMethod() {
    return this.form.get<string>(this.methodKey) || this.deliveryCode || ShipSupplyDeliveryMethod.self
  }

  get deliveryFee() {
    const isAmount = (field: FieldConfig) => 'valueCheck' in field && field.valueCheck === 'float'
    const field = fieldsNamed(this.feeFields, FEE)[0] ?? this.feeFields.find(isAmount)
    return field ? MyParseFloat(shownText(this.form, keyOf(field))) : 0
  }

  get total() {
    const shown = (part: string) => shownText(this.form, String(this.form.paramsObj[part]))
    const subtotal = this.subtotal
    const discount = MyParseFloat(shown('additionalDiscountValue'))
    const isShare = shown('additionalDiscountType') === '%'
    const delivery = this.logisticsMethod === ShipSupplyDeliveryMethod.self ? this.deliveryFee : 0
    const taxRate = product(shown('taxType'), 0.01)

    const bills = this.additionalBills.map(({ value }) => value)
    const net = sum([subtotal, -(isShare ? inCents(product(subtotal, discount, 0.01)) : discount), ...bills])
    const taxed = sum([net, delivery])
    const tax = inCents(product(taxed, taxRate))
    return {
      grandTotal: Math.max(0, sum([taxed, tax])),
      taxCharge: Math.max(0, tax),
      totalWithoutTaxAndDelivery: Math.max(0, net),
      taxRate,
    }
  }

  get assembled(): Assembled {
    const { form } = this
    // What is sold and how it gets there belongs to each quotation, whether the server names it or not.
    const params = { productList: [], ...form.paramsObj, logisticsMethod: this.methodKey }
    const answer = assemble(params, (part, named, body) => {
      if (part === 'productList') return this.takeProducts(body)
      if (part === 'logisticsMethod') return this.takeDelivery(body)
      return takeField(form, part, named, body)
    })
    if (!answer.body) return answer
    const { grandTotal, taxCharge } = this.total
    const { additionalBills, subtotal } = this
    Object.assign(answer.body, { additionalBills, subtotal, taxCharge, totalQuotationAmount: grandTotal })
    return answer
  }

  private takeProducts(body: Record<string, unknown>) {
    if (!this.products.length) return { at: 'productList', message: translate('SS_Toast_message1_label') }
    const taken: object[] = []
    body.productList = taken
    for (const offered of this.products) {
      const quantity = this.quantityOf(offered)
      if (!quantity) return missing(offered.quantity, 'lang_quantity')
      const fault = takePrice(this.form, offered.unitPrice, true, (unitPrice) => {
        const qtnRemarks = this.form.get(offered.qtnRemarks)
        taken.push({ ...offered.line, quantity, unitPrice, totalPrice: this.totalOf(offered), qtnRemarks })
      })
      if (fault) return fault
    }
  }

  private takeDelivery(body: Record<string, unknown>) {
    const { logisticsMethod, methodKey, packages } = this
    body[methodKey] = logisticsMethod
    if (logisticsMethod === ShipSupplyDeliveryMethod.self) body.deliveryFee = this.deliveryFee
    else if (packages.length) body.packages = packages
    else return { at: 'packages', message: translate('lang_Add_Package_first') }
  }
}
