/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  portEstimationScreen: {
    total: 16_550,
    result: [
      { fieldName: 'Port Dues', value: '14,470.00', comment: 'Charged on the gross tonnage.' },
      { fieldName: 'Agency Fee', value: '2,080.00', comment: 'For a usual call.' },
      { fieldName: 'Grand Total', value: '16,550.00' },
    ],
  },
  VesselValuationResultScreen: {
    valued: { type: 'Bulk Carrier', fields: { dwt: 57_000, yearBuild: '2015' } },
    particulars: [{ label: 'DWT', des: '57,000' }],
  },
}
