/**
 * With what the walk through all screens opens those of this folder; what is missing here takes nothing. The orders are those of
 * both@, who walks.
 */
export const samples = {
  // Hull cleaning, by the length of the vessel and with extras.
  MarineProductDetailScreenNew: { id: '1880000000000000001' },
  // Diving: under tabs.
  MarineServiceListScreen: { categoryId: '1881000000000000014' },
  RequestForm: { serviceCode: '3-R' },
  ServicesType: { serviceCode: '3-R' },
  // Two inspections that nobody has quoted yet.
  NewOrderDetailsEdit: { rfqId: '417783000000000093' },
  // Closed and to be reviewed; then of the first generation: quoted, read only, and new.
  MSOrderReviewScreen: { rfqId: '417783000000000063' },
  OrderDetails: { rfqId: '417783000000000084' },
  MarineOrderDetailScreen: { rfqId: '417783000000000090' },
  OrderDetailsEdit: { rfqId: '417783000000000081' },
  NewAskForQuoteEdit: { rfqId: '417783000000000048' },
  // With two quotations.
  OrderSupply: { rfqId: '417783000000000051' },
  // The work is done.
  NewCategoryDetails: { rfqId: '417783000000000060' },
  // A flight.
  NewOrderDetails: { rfqId: '417783000000000075' },
  // A tug for a vessel at sea, quoted; a diver whom nobody has answered yet.
  EmergencyOrderDetails: { rfqId: '417783000000000321' },
  EmergencyOrderEdit: { rfqId: '417783000000000319' },
  // Quoted.
  MsCustomServiceDetailsInScreen: { rfqId: '417783000000000421' },
  // To be paid; then an application that is quoted.
  CTMDetails: { rfqId: '417783000000000611' },
  CEAOrderDetailScreen: { rfqId: '417783000000000669' },
}
