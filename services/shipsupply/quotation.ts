import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { type Field, filesOf, itemsOf } from '../market/request/groups'
import {
  groupOf,
  type Line,
  linesOf,
  price,
  type Quoting,
  type Tell,
  usd,
} from '../market/request/quotations/says'
import type { Quotation, Request } from '../market/request/terms'
import type { Say } from '../market/texts'

export const PRODUCT: Field[] = [
  ['impa', 'SS_impa_code'],
  ['quantity', 'lang_quantity'],
  ['uom', 'lang_UOM'],
  ['remarks', 'lang_remarks'],
]

/** Who brings it. */
const METHODS = {
  [ShipSupplyDeliveryMethod.self]: 'SS_delivery_by_seller',
  [ShipSupplyDeliveryMethod.hrb]: 'SS_delivery_by_platform',
}
const DISCOUNTS = ['%', 'USD']

const PACKAGE: Field[] = [
  ['packageMethod', 'lang_Package_Method'],
  ['weight', 'lang_Weight_kg'],
  ['length', 'lang_Length_cm'],
  ['width', 'lang_Width_cm'],
  ['height', 'lang_Quotation_Edit_Height_label'],
  ['price', 'lang_Declared_Value'],
  ['remarks', 'lang_remarks'],
]

interface SupplyTerms extends Quotation {
  additionalDiscountType?: string
  additionalDiscountValue?: string
  taxType?: string
  taxCharge?: number
  subtotal?: number
  additionalBills?: { label: string; value: number }[]
  logisticsMethod?: keyof typeof METHODS
  deliveryFee?: number
  packages?: { isDangerous?: boolean }[]
}

/** The products of the request with what is offered for them, then those that the seller has added. */
function offeredLines(request: Request, terms: Quotation): Line[] {
  const offered = linesOf(terms)
  const asked = linesOf(request).map((line, index) => ({ ...offered[index], ...line }))
  return [...asked, ...offered.filter(({ isAdded }) => isAdded)]
}

/** What changes the sum besides the products. */
const extras = (terms: SupplyTerms, tell: Tell) => [
  tell('SS_Additional_Discount', terms.additionalDiscountValue, price('additionalDiscountValue')),
  tell('createrfq_common_unit', terms.additionalDiscountType, {
    component: 'PickerItem',
    destKey: 'additionalDiscountType',
    data: DISCOUNTS.map((value) => ({ value, label: value })),
    defValue: Math.max(0, DISCOUNTS.indexOf(terms.additionalDiscountType ?? '')),
  }),
  tell('SS_tax_rate', terms.taxType, price('taxType')),
]

function sums(terms: SupplyTerms, say: Say) {
  const { additionalDiscountValue: discount, additionalDiscountType: unit, additionalBills = [] } = terms
  const row = (title: string, amount?: number) => (amount ? [{ title, content: usd(amount) }] : [])
  return [
    ...row(say('lang_Sub_Total'), terms.subtotal),
    ...(discount ? [{ title: say('SS_Additional_Discount'), content: `${discount} ${unit}` }] : []),
    ...additionalBills.flatMap(({ label, value }) => row(label, value)),
    ...row(say('SS_cartdetails_totalfee_deliveryf'), terms.deliveryFee),
    ...row(say('SS_tax'), terms.taxCharge),
    ...row(say('lang_GrandTotal'), terms.totalQuotationAmount),
  ]
}

function groupsToWrite(terms: SupplyTerms, tell: Tell) {
  const { additionalBills = [], packages = [], logisticsMethod = 'self', deliveryFee } = terms
  const method = tell('lang_Delivery_Method', logisticsMethod, {
    component: 'CheckGroup',
    destKey: 'logisticsMethod',
    dataArr: Object.entries(METHODS).map(([value, text]) => ({ value, text, disabled: false })),
    labelName: 'text',
    valueName: 'value',
    l2r: true,
  })
  const fee = tell('SS_cartdetails_totalfee_deliveryf', deliveryFee, price('deliveryFee'))
  return [
    groupOf('Quotation_Details', extras(terms, tell), { must: true, additionalBills }),
    groupOf('Delivery_Method', [method, fee], { packages }),
  ]
}

function groupsToRead(request: Request, terms: SupplyTerms, tell: Tell, say: Say) {
  const { logisticsMethod, deliveryFee, packages = [] } = terms
  const rows = offeredLines(request, terms).map((line) => ({
    productName: line.productName,
    RFQInfo: itemsOf(line, [...PRODUCT, ['qtnRemarks', 'quotation_supplier_remarks']], say),
    quotationInfo: tell('lang_Unit_Price', line.unitPrice, price('')),
  }))
  const isDangerous = packages.some((one) => one.isDangerous)
  const delivery = logisticsMethod && {
    deliveryMethodCode: logisticsMethod,
    deliveryMethodText: say(METHODS[logisticsMethod]),
    deliverySelfInfoArr: [{ title: say('SS_cartdetails_totalfee_deliveryf'), content: usd(deliveryFee) }],
    deliveryPackageList: packages.map((one) => [
      ...itemsOf(one, PACKAGE, say),
      { title: say('lang_Dangerous_Goods'), content: say(one.isDangerous ? 'lang_Yes' : 'lang_No') },
    ]),
    // Their papers come with those of the offer.
    hasDangerousProduct: isDangerous && Boolean(terms.attachment?.length),
    dangerousAttachmentArr: isDangerous ? filesOf(terms.attachment) : [],
  }
  return [
    groupOf('Quotation_Details', rows),
    ...(delivery ? [groupOf('Delivery_Method', [], delivery)] : []),
    groupOf('Summary', sums(terms, say)),
  ]
}

export const quotation: Quoting = {
  groups: (request, terms, tell, say, isWritten) =>
    isWritten ? groupsToWrite(terms, tell) : groupsToRead(request, terms, tell, say),
  parameters: (request, terms) => ({
    productList: offeredLines(request, terms),
    additionalDiscountType: 'additionalDiscountType',
    additionalDiscountValue: 'additionalDiscountValue',
    taxType: 'taxType',
    logisticsMethod: 'logisticsMethod',
  }),
}
