/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = { InsuranceInfo: { insuranceType: 'marineCargo' } }
