/** Of another seller, and on sale. */
const vessel = '418380000000002001'

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  SNPVessselDetailScreenNew: { id: vessel },
  AllPictures: { id: vessel },
  AddEnquriyScreen: { id: vessel },
  EditVesselSaleForm: { id: '418380000000002005' },
  SNPSellDetailScreen: { id: '418380000000003006' },
  SNPPurchaseDetailScreen: { id: '418380000000003106' },
  MyEnquriyDetailScreen: { id: '418380000000002501' },
}
