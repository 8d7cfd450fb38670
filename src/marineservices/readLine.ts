import type { ChosenService } from './records'

/** A service with what was chosen of it: some servers leave out the items of a category that has none. */
export const readLine = <Line extends ChosenService>(line: Line): Line => ({
  ...line,
  specs: line.specs?.map((spec) => ({ ...spec, fields: spec.fields ?? [] })),
})
