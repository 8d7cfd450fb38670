import type { ComponentType } from 'react'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { DetailRow } from '@/kit/record/InfoRows'
import { CashDetails, OrderedCash } from '../../cash/OrderedCash'
import { EndorsementDetails, OrderedEndorsement } from '../../endorsement/OrderedEndorsement'
import { flightRows, positionRows } from '../../forms/callRows'
import { OrderedItems } from '../../forms/OrderedItems'
import type { CallField } from '../../request/ServiceCall'
import { OrderedInWords } from '../../special/OrderedInWords'
import { firstParts } from '../first/parts'
import { isNewOrder, kindOfOrder, type OrderKind } from '../kinds'
import type { OrderParams, ServiceOrder } from '../records'
import { OrderedServices } from './OrderedServices'
import type { OrderSteps } from './steps'

export interface OrderProps {
  order: ServiceOrder
}

/** In what the page of an order differs by what is ordered. */
export interface OrderParts {
  /** What is ordered, as its form has asked for it. */
  Services: ComponentType<OrderProps>
  /** What only these say about the call, below the port and the vessel. */
  callRows?(order: ServiceOrder): DetailRow[]
  /** What its request never says, whatever a record has there: a flight says both of its ends. */
  leavesOut?: readonly ('port' | 'stay')[]
  /** What the buyer does next, by the status, where that is not as usual. */
  steps?: OrderSteps
  /** On which a request is changed while nobody has answered it. */
  edit?: RouteFor<OrderParams>
  /** Without what nobody can come on board: the acceptance asks for it. */
  asks: readonly CallField[]
  /** While the buyer may write a review, that stands in place of what there is to pay. */
  isReviewedFirst?: boolean
  /** The acceptance agrees to the terms. */
  hasTerms?: boolean
  /** The acceptance also asks where the vessel lies. */
  hasPosition?: boolean
  /** She may be at sea: the request has named a port, a position or both. The acceptance adds what it has left open. */
  isAnywhere?: boolean
  /** `Services` shows the remarks: they say what is ordered. */
  isInWords?: boolean
  /**
   * What the platform does itself, and not on board: all that its form has asked for and what it costs, in place of the call of
   * a vessel. Its acceptance asks for nothing, and it cannot be cancelled.
   */
  Papers?: ComponentType<OrderProps>
}

const CONTACT: CallField[] = ['contactNo', 'contactEmail', 'companyName', 'contactName']
const CALL: CallField[] = ['vessel', 'eta', 'portStay', ...CONTACT]

const catalogue: OrderParts = {
  Services: OrderedServices,
  edit: 'NewAskForQuoteEdit',
  asks: CALL,
  isReviewedFirst: true,
}
const coded: OrderParts = {
  Services: OrderedServices,
  edit: 'NewOrderDetailsEdit',
  asks: ['vessel', ...CONTACT],
}

const PARTS: Record<OrderKind, OrderParts> = {
  catalogue,
  helicopter: { ...coded, callRows: flightRows, leavesOut: ['port', 'stay'] },
  tanks: { ...coded, hasPosition: true, callRows: positionRows, leavesOut: ['stay'] },
  technical: { ...coded, Services: OrderedItems, asks: CALL, isReviewedFirst: true },
  emergency: {
    ...coded,
    edit: 'EmergencyOrderEdit',
    callRows: positionRows,
    hasPosition: true,
    isAnywhere: true,
  },
  custom: {
    Services: OrderedInWords,
    isInWords: true,
    edit: 'CustomServiceSupport',
    asks: CALL,
    isReviewedFirst: true,
  },
  cash: { Services: OrderedCash, Papers: CashDetails, asks: [] },
  endorsement: {
    Services: OrderedEndorsement,
    Papers: EndorsementDetails,
    edit: 'PanamaForm',
    asks: [],
  },
}

export function partsOf(order: ServiceOrder): OrderParts {
  const { type } = order
  const kind = kindOfOrder(order)
  return isNewOrder(type) ? PARTS[kind] : { ...PARTS[kind], ...firstParts(kind, type) }
}
