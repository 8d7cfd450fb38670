import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { ToolsApi } from '../ToolsApi'
import { ToolsServiceApi, type ValuationRequest } from '../ToolsServiceApi'

/** US dollars. */
export interface ValueRange {
  min?: number
  max?: number
}

/** A vessel that was found, or one of a type with its fields filled in. */
export type Valued = { vessel: ValuationRequest } | { type: string; fields: object }

async function ofVessel(vessel: ValuationRequest): Promise<Result<ValueRange>> {
  const { data, ...answer } = await ToolsServiceApi.valuation(vessel, vessel.subtype)
  const entries = Array.isArray(data) ? data : []
  const entry = (name: string) => Number(entries.find(({ fieldName }) => fieldName === name)?.value ?? 0)
  return { ...answer, data: { min: entry('Min Value'), max: entry('Max Value') } }
}

async function ofType(type: string, fields: object): Promise<Result<ValueRange>> {
  const { data, ...answer } = await ToolsApi.valuationWithMSI(fields, type)
  return { ...answer, data: { min: data?.data?.lowestValue, max: data?.data?.highestValue } }
}

export async function valueRange(valued: Valued): Promise<Result<ValueRange>> {
  const answer = await ('vessel' in valued ? ofVessel(valued.vessel) : ofType(valued.type, valued.fields))
  const { min, max } = answer.data ?? {}
  // No value is none of 0 dollars.
  if (isDone(answer) && !min && !max) return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR }
  return answer
}
