/** Some servers write a list of one as the record itself. */
export const listOf = <Row>(rows: Row | readonly Row[]) => [rows].flat() as Row[]
