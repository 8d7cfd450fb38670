export const PopularPortTypeNone = 0
export const PopularPortTypeBunker = 1
export const PopularPortTypeShipSupply = 2
/** Marine services: they search ports of their own, and are to be had at the popular ones. */
export const PopularPortTypeMS = 3
export type PopularPortType = 0 | 1 | 2 | 3
