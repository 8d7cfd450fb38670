/** In milliseconds: the map looks around the port, then lets its user look, and the list begins with blank rows. */
export const SCAN = 3200
export const LOOK_ROUND = 1000
export const BLANK_ROWS = 1500
