import { MyParseFloat } from '@/common/numbers'
import type { Amount } from '@/kit/prices/money'

/** Below one dollar, a price stands for one that has to be asked for. */
export const isPriced = (amount: Amount) => MyParseFloat(amount) >= 1
