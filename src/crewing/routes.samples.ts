/** Enquiries of the account that walks through: one that is quoted, and one that waits for its agency. */
const [quoted, open] = ['416777000000000019', '416777000000000027']

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  CrewManningCustomizeScreen: {
    vesselType: 'DRY_BULK',
    countryId: '192952799288360000',
    vesselSpecific: 'PANAMAX',
  },
  CrewManningOrderDetail: { orderId: quoted },
  CrewManningUpdateOrderDetail: { orderId: open },
  CVDetailScreen: { cv_id: '1876000000000000002' },
  PostJobScreen: { data: { id: '1877000000000000003' } },
}
