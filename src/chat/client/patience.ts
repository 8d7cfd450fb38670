const FIRST = 5000
const LONGEST = 10 * 60_000

/** How long to wait with the next try after so many failures: a server in trouble is not helped by being asked. */
export const patience = (failures: number) => Math.min(FIRST * 2 ** (failures - 1), LONGEST)
