import { Big } from 'big.js'
import type { Context } from 'hono'
import type { DeliveryRecord } from '@/shipsupply/common/DeliveryDetails'
import type { SupplyLine } from '@/shipsupply/common/SupplyLines'
import type { EnquiryAnswer, PriceOfOffer, RequestDocument } from '@/shipsupply/requests/records'
import { fileAddress } from '../../files'
import { partnerId } from '../../market/chats'
import { bidsOf, idAs, timeOf } from '../../market/deals'
import { sellerOf } from '../../market/parties'
import { filesOf } from '../../market/request/groups'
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
  statusOf,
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
  /** Of a product that the seller has added: otherwise they are the buyer's. */
  remarks?: string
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
export function linesOf(c: Context, { lines }: Wanted, terms: Terms = {}): SupplyLine[] {
  const { productList = [] }: SellersTerms = terms
  const isChinese = c.req.header('language') === 'zh'
  const say = (text: string) => inLanguage(isChinese, text)
  const wanted = lines.flatMap(({ priceId, quantity, remarks }, index): SupplyLine[] => {
    const sold = priceById.get(priceId)
    if (!sold) return []
    const { good, price } = sold
    const { unitPrice, qtnRemarks } = productList[index] ?? {}
    return [
      {
        ...{ id: priceId, productId: good.id, name: nameIn(c, good), impa: price.impa, quantity, remarks },
        ...{ uom: say(price.uom), productUrl: good.image, price: unitPrice, sellerRemarks: qtnRemarks },
        specification: price.specs.map(({ itemName }) => ({ itemName: say(itemName) })),
      },
    ]
  })
  const added = productList
    .filter(({ isAdded }) => isAdded)
    .map(({ productName = '', quantity = 1, uom, unitPrice, remarks, qtnRemarks }, index) => ({
      ...{ id: `added ${index}`, name: productName, quantity, uom, price: unitPrice },
      sellerRemarks: [remarks, qtnRemarks].filter(Boolean).join('\n'),
    }))
  return [...wanted, ...added]
}

export function deliveryOf(c: Context, { delivery, deliverTo, portName }: Wanted): DeliveryRecord {
  const { eta, etd, vesselName, address, postalCode, countryName } = delivery
  const { contactPerson, contactNo, contactNoCountry, contactEmail: email } = delivery
  const country = countryOf(delivery.countryCode2d ?? '')
  return {
    ...{ deliveryTo: deliverTo, onboardType: delivery.shipLocation, vesselName },
    deliveryPort: portIn(c.req.header('language'), portName),
    ...{ eta, etd, address, postalCode, contactPerson, contactNo, contactNoCountry, email },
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
    ...{ currency: 'USD', grandTotalAmount: totalQuotationAmount, subTotalAmount },
    ...{ deliveryFeeTotalAmount: deliveryFee, taxAmount: taxCharge },
    ...{ taxType: 'Percent', taxTypeValue: Number(taxType) || 0 },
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

function storeOf(bid: Order) {
  const { id: storeId, name: storeName, bizType } = sellerOf(bid) ?? {}
  return { storeId, storeName, isByHRB: bizType === 'hrb_supplier' ? 1 : 0 }
}

const endOf = ({ details }: Order) => readTime(details.ovDateWithTz) || undefined

/** A request as its buyer reads it: with its order, the offer that was asked for, or else the best one. */
export function enquiryRecord(c: Context, request: Enquiry, offerId?: string): EnquiryAnswer {
  const { details: wanted, id, no } = request
  const bids = bidsOf<Terms>(request)
  const order = orderBehind(request)
  const offers = bids
    .filter((offer) => offer.status === 'Q' && (endOf(offer) ?? Number.POSITIVE_INFINITY) > Date.now())
    .sort((one, other) => pricesOf(one.details).grandTotalAmount - pricesOf(other.details).grandTotalAmount)
  const hasTerms = ({ details }: Order) => Object.keys(details).length > 0
  const bid =
    order ??
    offers.find((offer) => idAs('quotationId', offer) === offerId) ??
    offers[0] ??
    bids.findLast(hasTerms)
  // Of one store it was asked by name.
  const partner = bid ?? (bids.length === 1 ? bids[0] : undefined)
  return {
    ...{ id, matchId: no, status: enquiryStatusOf(request), channel: wanted.channel },
    createTime: request.history[0]?.time ?? 0,
    ...deliveryOf(c, wanted),
    ...wanted.guest,
    ...{ remarks: wanted.remarks, documents: documentsOf(wanted.attachment) },
    productList: linesOf(c, wanted, bid?.details),
    ...(partner && { ...storeOf(partner), chatUserId: partnerId(partner, 'seller') }),
    ...(bid && {
      ...pricesOf(bid.details),
      ...{
        quotationId: idAs('quotationId', bid),
        sellerRemarks: bid.details.remarks,
        expiredTime: endOf(bid),
      },
      quotationCreateTime: timeOf(bid, 'requote') ?? timeOf(bid, 'offer'),
      pdfUrl: fileAddress(`supplies/Quotation ${no}.pdf`),
    }),
    quotationDocuments: documentsOf(bid?.details.attachment),
    offers: offers.map((offer) => ({
      ...{
        quotationId: idAs('quotationId', offer),
        storeName: sellerOf(offer)?.name ?? '',
        expiredTime: endOf(offer),
      },
      grandTotalAmount: pricesOf(offer.details).grandTotalAmount,
    })),
    orderId: order?.id,
    orderStatus: order && statusOf(order),
  }
}
