/** Of another seller, and on sale. */
const vessel = '418380000000002002'

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  SNPVessselDetailScreenNew: { id: vessel },
  AllPictures: { id: vessel },
  AddEnquriyScreen: { id: vessel },
  EditVesselSaleForm: { id: '418380000000002004' },
  SNPSellDetailScreen: { id: '418380000000003003' },
  SNPPurchaseDetailScreen: { id: '418380000000003101' },
  MyEnquriyDetailScreen: { id: '418380000000002501' },
}
