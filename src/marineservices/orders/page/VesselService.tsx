/*
 * Puts the sections of a vessel's order in sequence and decides by its status which appear. A
 * quoted order gets the form for the acceptance in place of the call information and the ship
 * owner's details.
 */
import { observer } from 'mobx-react-lite'
import { isNewOrder } from '../kinds'
import { isOpen, NewMSStatus, shownStatus } from '../statuses'
import { CallInformation, QuotationFiles, Remarks } from './CallInformation'
import type { CategoryOrderStore } from './CategoryOrderStore'
import { FirstOrderPrice, InvoiceDownloadList, OrderPrice } from './OrderCosts'
import { ShipOwnerInfo, SupplyInfo } from './OrderParties'
import type { OrderProps } from './parts'
import { NewQuotedOrderFormView, Quotations } from './Quotations'

/** Where and when a vessel is served, by whom and for how much. What the acceptance adds is typed here. */
export const VesselService = observer(function VesselService({
  page,
  order,
}: OrderProps & { page: CategoryOrderStore }) {
  const isQuoted = order.status === NewMSStatus.Quoted
  // Price and supplier go by `shownStatus`, whereas the form above goes by the order's own status,
  // so the two tests are not interchangeable.
  const hasOffer = !isOpen(shownStatus(order))
  // Capitalised because JSX would take a lower-case name for a built-in element.
  const Price = isNewOrder(order.type) ? OrderPrice : FirstOrderPrice
  return (
    <>
      <Quotations page={page} order={order} />
      {isQuoted ? <NewQuotedOrderFormView page={page} order={order} /> : <CallInformation order={order} />}
      <Remarks order={order} />
      {hasOffer && <Price order={order} />}
      <QuotationFiles order={order} />
      <InvoiceDownloadList order={order} />
      {!isQuoted && <ShipOwnerInfo order={order} />}
      {hasOffer && <SupplyInfo order={order} />}
    </>
  )
})
