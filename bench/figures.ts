/**
 * Sorts a copy and picks by rank: of ten values, 0.5 takes the sixth. An empty list gives 0.
 */
export const percentile = (values: number[], share: number) =>
  [...values].sort((a, b) => a - b)[Math.min(values.length - 1, Math.floor(values.length * share))] ?? 0

export const median = (values: number[]) => percentile(values, 0.5)
