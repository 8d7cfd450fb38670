/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  MapVesselDetailsNewScreen: { item: { vesselId: '504100000000000002', vesselType: 'DRY BULK' } },
  MapVesselDetailsScreen: { vesselId: '504100000000000002' },
  // Of the fleet of whoever walks through.
  UpdateVesselScreen: { item: { vesselId: '504100000000000008' } },
  PortCallsScreen: {
    item: {
      vessel_id: '504100000000000002',
      mmsi: '563102041',
      name_of_ship: 'CALM MERIDIAN',
      vesselType: 'DRY BULK',
    },
  },
}
