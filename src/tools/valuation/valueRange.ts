import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { readValuation, type ValuationRequest } from '@/vessels'
import { ValuationApi } from './ValuationApi'

/** US dollars. */
export interface ValueRange {
  min?: number
  max?: number
}

/** A vessel that was found, or one of a type with its fields filled in. */
export type Valued = { vessel: ValuationRequest } | { type: string; fields: object }

const ask = (valued: Valued): Promise<Result<unknown>> =>
  'vessel' in valued
    ? ValuationApi.valuation(valued.vessel)
    : ValuationApi.valuationWithMSI(valued.fields, valued.type)

export async function valueRange(valued: Valued): Promise<Result<ValueRange>> {
  const { data, ...answer } = await ask(valued)
  const { minValue: min, maxValue: max } = readValuation(data)
  // No value is none of 0 dollars.
  if (isDone(answer) && !min && !max) return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR }
  return { ...answer, data: { min, max } }
}
