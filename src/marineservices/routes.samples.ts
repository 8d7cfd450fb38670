/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  // Hull cleaning, by the length of the vessel and with extras.
  MarineProductDetailScreenNew: { id: '1880000000000000001' },
  // Diving: under tabs.
  MarineServiceListScreen: { categoryId: '1881000000000000014' },
  RequestForm: { serviceCode: '3-R' },
  // Two inspections that nobody has quoted yet.
  NewOrderDetailsEdit: { rfqId: '417783000000000046' },
  // Closed and to be reviewed; then of the first generation: quoted, read only, and new.
  MSOrderReviewScreen: { rfqId: '417783000000000016' },
  OrderDetails: { rfqId: '417783000000000037' },
  MarineOrderDetailScreen: { rfqId: '417783000000000043' },
  OrderDetailsEdit: { rfqId: '417783000000000034' },
  NewAskForQuoteEdit: { rfqId: '417783000000000001' },
  // With two quotations.
  OrderSupply: { rfqId: '417783000000000004' },
  // The work is done.
  NewCategoryDetails: { rfqId: '417783000000000013' },
  // A flight.
  NewOrderDetails: { rfqId: '417783000000000028' },
  // A tug for a vessel at sea, quoted; a diver whom nobody has answered yet.
  EmergencyOrderDetails: { rfqId: '417783000000000303' },
  EmergencyOrderEdit: { rfqId: '417783000000000301' },
  // Quoted.
  MsCustomServiceDetailsInScreen: { rfqId: '417783000000000403' },
  // To be paid; then an application that is quoted.
  CTMDetails: { rfqId: '417783000000000611' },
  CEAOrderDetailScreen: { rfqId: '417783000000000669' },
}
