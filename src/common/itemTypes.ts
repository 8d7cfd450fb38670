/** What kind of item a row of a mixed list is: the number that it carries as `category`. */
export const ITEM_TYPE = {
  product: 1,
  productFS: 2,
  supplier: 3,
  service: 4,
  vesselPort: 5,
  insurance: 6,
  course: 7,
} as const
