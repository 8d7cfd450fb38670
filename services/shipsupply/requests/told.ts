import { Big } from 'big.js'
import type { Context } from 'hono'
import type { DeliveryRecord } from '@/shipsupply/common/DeliveryDetails'
import type { ListedSupply } from '@/shipsupply/common/SupplyLines'
import type {
  DeliveryReport,
  EnquiryAnswer,
  ListedEnquiry,
  PriceOfOffer,
  RequestDocument,
} from '@/shipsupply/requests/records'
import { fileAddress } from '../../files'
import { partnerId } from '../../market/chats'
import { bidsOf, timeOf } from '../../market/deals'
import { filesOf } from '../../market/request/groups'
import { logisticsOf } from '../../market/request/orders'
import { readTime } from '../../market/times'
import { countryOf } from '../../records/countries'
import { portIn } from '../../records/portsIn'
import { nameIn } from '../../reply'
import { inLanguage, priceById } from '../catalogue/goods'
import {
  type Enquiry,
  enquiryStatusOf,
  type Order,
  orderBehind,
  type Terms,
  type Wanted,
} from '../orders/records'

/** What the form of a seller says of a product. */
interface OfferedLine {
  productName?: string
  quantity?: number
  uom?: string
  unitPrice?: number
  qtnRemarks?: string
  /** By the seller. */
  isAdded?: boolean
}

/** What sellers' forms send besides. */
type SellersTerms = Terms & {
  productList?: OfferedLine[]
  subtotal?: number
  additionalDiscountType?: string
  additionalDiscountValue?: string
  additionalBills?: { label: string; value: number }[]
  deliveryFee?: number
  taxType?: string
  taxCharge?: number
}

/** The products that are wanted, with what is offered for them, then those that the seller has added. */
export function linesOf(c: Context, { lines }: Wanted, terms: Terms = {}): ListedSupply[] {
  const { productList = [] }: SellersTerms = terms
  const isChinese = c.req.header('language') === 'zh'
  const say = (text: string) => inLanguage(isChinese, text)
  const wanted = lines.flatMap(({ priceId, quantity }, index): ListedSupply[] => {
    const sold = priceById.get(priceId)
    if (!sold) return []
    const { good, price } = sold
    const { unitPrice, qtnRemarks: sellerRemark } = productList[index] ?? {}
    return [
      {
        id: priceId,
        productId: good.id,
        name: nameIn(c, good),
        impa: price.impa,
        quantity,
        uom: say(price.uom),
        productUrl: good.image,
        price: unitPrice,
        sellerRemark,
        specification: price.specs.map(({ itemName }) => ({ itemName: say(itemName) })),
      },
    ]
  })
  const added = productList
    .filter(({ isAdded }) => isAdded)
    .map(({ productName = '', quantity = 1, uom, unitPrice, qtnRemarks: sellerRemark }, index) => ({
      id: `added ${index}`,
      name: productName,
      quantity,
      uom,
      price: unitPrice,
      sellerRemark,
    }))
  return [...wanted, ...added]
}

export function deliveryOf(c: Context, { delivery, deliverTo, portName }: Wanted): DeliveryRecord {
  const { eta, etd, vesselName, address, postalCode, countryName } = delivery
  const { contactPerson, contactNo, contactNoCountry, contactEmail: email } = delivery
  const country = countryOf(delivery.countryCode2d ?? '')
  return {
    deliveryTo: deliverTo,
    onboardType: delivery.shipLocation,
    vesselName,
    deliveryPort: portIn(c.req.header('language'), portName),
    eta,
    etd,
    address,
    postalCode,
    contactPerson,
    contactNo,
    contactNoCountry,
    email,
    countryName: country ? nameIn(c, country) : countryName,
  }
}

/** What a seller wants besides, each with its name. */
export const feesOf = ({ additionalBills = [] }: SellersTerms) =>
  additionalBills.map(({ label: otherFeeName, value }) => ({
    otherFeeName,
    otherFeeTotalAmount: Number(value) || 0,
  }))

export function pricesOf(terms: Terms): PriceOfOffer {
  const { totalQuotationAmount = 0, subtotal, taxCharge = 0 }: SellersTerms = terms
  const fees = feesOf(terms)
  const { additionalDiscountType, additionalDiscountValue, taxType, deliveryFee = 0 }: SellersTerms = terms
  const subTotalAmount = subtotal ?? totalQuotationAmount
  const discount = Number(additionalDiscountValue) || 0
  const isShare = additionalDiscountType === '%'
  return {
    currency: 'USD',
    grandTotalAmount: totalQuotationAmount,
    subTotalAmount,
    deliveryFeeTotalAmount: deliveryFee,
    taxAmount: taxCharge,
    taxType: 'Percent',
    taxTypeValue: Number(taxType) || 0,
    otherFeeAmount: fees
      .reduce((sum, { otherFeeTotalAmount }) => sum.plus(otherFeeTotalAmount), new Big(0))
      .toNumber(),
    otherFeeType: fees.map(({ otherFeeName }) => otherFeeName).join(', '),
    totalDiscountAmount: isShare
      ? new Big(subTotalAmount).times(discount).div(100).round(2).toNumber()
      : discount,
  }
}

const documentsOf = (files?: object[]): RequestDocument[] =>
  filesOf(files).map(({ name, path: ossUrl = '', type }) => ({ name, ossUrl, type }))

/** The offer on paper. */
export const quotationPdf = ({ no }: Enquiry) => fileAddress(`supplies/Quotation ${no}.pdf`)

const endOf = ({ details }: Order) => readTime(details.ovDateWithTz) || undefined

/** What the store has answered. One answer ends the search: there are never two. */
export const offerFor = (request: Enquiry) =>
  bidsOf<Terms>(request).find(
    (bid) => bid.status === 'Q' && (endOf(bid) ?? Number.POSITIVE_INFINITY) > Date.now(),
  )

/** Beside what is offered, what the shop asks. Without an offer, readers would take it for one. */
const withStorePrice = (line: ListedSupply) =>
  line.price ? { ...line, storePrice: priceById.get(line.id)?.price.price } : line

/** A request as its buyer reads it, with its order or the offer for it. */
export function enquiryRecord(c: Context, request: Enquiry): EnquiryAnswer {
  const { details: wanted, id } = request
  const hasTerms = ({ details }: Order) => Object.keys(details).length > 0
  const bid = orderBehind(request) ?? offerFor(request) ?? bidsOf<Terms>(request).findLast(hasTerms)
  return {
    id,
    status: enquiryStatusOf(request),
    ...deliveryOf(c, wanted),
    ...wanted.guest,
    remarks: wanted.remarks,
    documents: documentsOf(wanted.attachment),
    productList: linesOf(c, wanted, bid?.details).map(withStorePrice),
    ...(bid && {
      ...pricesOf(bid.details),
      sellerRemark: bid.details.remarks,
      sellerDocuments: documentsOf(bid.details.attachment),
      ossQuotationUrl: quotationPdf(request),
      expiredTime: endOf(bid),
      quotationCreateTime: timeOf(bid, 'requote') ?? timeOf(bid, 'offer'),
    }),
  }
}

/** What was reported of the delivery, newest first. */
function reportsOf(c: Context, order: Order): DeliveryReport[] {
  const shipped = timeOf(order, 'deliver')
  const received = timeOf(order, 'confirm')
  const { airwayBillNumber = '', desc = '' } = shipped ? logisticsOf(order) : {}
  const by = [airwayBillNumber, desc].map((text) => text && `, ${text}`).join('')
  const entry = (time: number | undefined, name: string, nameZh: string, more = '') =>
    time ? [{ remarks: nameIn(c, { name, nameZh }) + more, createTime: time, updateTime: time }] : []
  return [...entry(received, 'Delivered', '已送达'), ...entry(shipped, 'On the way', '配送中', by)]
}

/** The same in a list, which says other things. */
export function listedRecord(c: Context, request: Enquiry): ListedEnquiry {
  const { details: wanted, id, no: matchId, history } = request
  const bids = bidsOf<Terms>(request)
  const order = orderBehind(request)
  // Of one store it was asked by name.
  const partner = order ?? offerFor(request) ?? (bids.length === 1 ? bids[0] : undefined)
  return {
    id,
    matchId,
    status: enquiryStatusOf(request),
    lastUpdated: history.at(-1)?.time,
    eta: wanted.delivery.eta,
    deliveryTo: wanted.deliverTo,
    expiredTime: partner && endOf(partner),
    chatUserId: partner && partnerId(partner, 'seller'),
    timelines: order && reportsOf(c, order),
  }
}
