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

async function ofVessel(vessel: ValuationRequest): Promise<Result<ValueRange>> {
  const { data, ...answer } = await ValuationApi.valuation(vessel)
  const { minValue: min, maxValue: max } = readValuation(data)
  return { ...answer, data: { min, max } }
}

async function ofType(type: string, fields: object): Promise<Result<ValueRange>> {
  const { data, ...answer } = await ValuationApi.valuationWithMSI(fields, type)
  return { ...answer, data: { min: data?.data?.lowestValue, max: data?.data?.highestValue } }
}

export async function valueRange(valued: Valued): Promise<Result<ValueRange>> {
  const answer = await ('vessel' in valued ? ofVessel(valued.vessel) : ofType(valued.type, valued.fields))
  const { min, max } = answer.data ?? {}
  // No value is none of 0 dollars.
  if (isDone(answer) && !min && !max) return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR }
  return answer
}
