interface Sold {
  imo?: string
  newBuildingNum?: number
}

/** Vessels that are still to be built have no number yet, and a form of their own. */
export const formOf = ({ imo, newBuildingNum = 0 }: Sold = {}) =>
  newBuildingNum > 0 && !imo ? 'NewBuilding' : 'VesselSaleForm'
