/** A request that was quoted, of the user who opens the screens. */
const request = {
  role: 'SS',
  subCategory: 'SSSSO',
  roleType: '0',
  rfqNo: 'SS000012',
  rfqId: '418383000000000034',
  orderStatus: 'O',
}

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  CargoOperation: { isSSCargo: false },
  AfterCreation: { rfqData: { rfqNo: 'BU000041' } },
  BuildRFQScreen: { Role: 'SS' },
  DealReviewScreen: {
    role: 'SS',
    order: { rfqId: '418383000000000046', rfqNo: 'SS000016', userName: 'Tide and Anvil' },
  },
  FuelRankAlter: { alterFuel: 0 },
  TransactionOrderTabsScreen: { Role: 'CW' },
  orderManagement: { Role: 'SS', RoleType: '0' },
  orderManagementDetails: { PARAMS_DATA: request },
  quotation: { QuotationId: '418383000000000035', Data: request },
  quotationList: { RfqNo: 'SS000012', Data: request },
  SupplierSearching: { role: 'BU', matchParams: {} },
  SupplierSelecting: { role: 'BU' },
  VesselPortSearch: { searches: 'vessel' },
}
