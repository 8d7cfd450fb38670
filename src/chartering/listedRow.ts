/** A row of the home page's lists. Where it has two ids, the longer one is whole. */
export interface ListedRow {
  id: string
  dataIdStr?: string
  vesselId?: string
}

export const listingOf = ({ id, dataIdStr = id }: ListedRow) => dataIdStr
