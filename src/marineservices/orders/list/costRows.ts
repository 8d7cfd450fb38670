/*
 * Turns an order into the rows that name its costs. Status and kind first choose one or two cost
 * fields; each is then looked up on the order, and those without an amount fall out. The choice
 * may therefore name a field that the order lacks, and an order without known amounts yields an
 * empty list.
 */
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { DetailRow } from '@/kit/record/InfoRows'
import { kindOf } from '../kinds'
import type { MSOrderRecord } from '../records'
import { NewMSStatus } from '../statuses'

const ESTIMATED = { label: 'MS_estimated_cost', field: 'estimatedCost' } as const
const ACTUAL = { label: 'MS_actual_cost', field: 'actualCost' } as const
const TOTAL = { label: 'lang_Total_Amount', field: 'totalAmount' } as const
const BALANCE = { label: 'MS_pay_remaining_balance', field: 'payRemainingBalance' } as const

/** Before the work an order has an estimate, and after it what it has cost. */
const COSTS: Record<string, typeof ESTIMATED | typeof ACTUAL | undefined> = {
  [NewMSStatus.Open]: ESTIMATED,
  [NewMSStatus.Quoted]: ESTIMATED,
  [NewMSStatus.Unpaid]: ESTIMATED,
  [NewMSStatus.IN_PROGRESS]: ESTIMATED,
  [NewMSStatus.Completed]: ACTUAL,
  [NewMSStatus.Pending_Payment]: ACTUAL,
}

/** Closed without any work, or of a kind that keeps its price. */
function isNeverDone({ status, cancelStatus, ...order }: MSOrderRecord) {
  const kind = kindOf(order)
  return (
    status === NewMSStatus.Expired ||
    cancelStatus === NewMSStatus.Unpaid ||
    kind === 'custom' ||
    (kind === 'emergency' && cancelStatus === NewMSStatus.Quoted)
  )
}

function shownCosts(order: MSOrderRecord) {
  const kind = kindOf(order)
  const underWay = COSTS[order.status]
  const hasTotal = kind === 'cash' || kind === 'endorsement'
  // The second entry is false while the estimate stands. A Completed endorsement gives total and
  // balance, an Unpaid one the total alone.
  if (underWay) return [hasTotal ? TOTAL : underWay, underWay === ACTUAL && BALANCE]
  if (kind === 'cash') return [TOTAL]
  // Reached for statuses that COSTS lacks, such as Closed or Expired. A closed endorsement gives
  // its actual cost, then its total.
  return [isNeverDone(order) ? ESTIMATED : ACTUAL, hasTotal && TOTAL]
}

/** What an order costs, as far as that is known. */
export const costRows = (order: MSOrderRecord): DetailRow[] =>
  shownCosts(order).flatMap((cost) => {
    const amount = cost && order[cost.field]
    // An amount that is missing or parses to zero gives no row, as flatMap drops the empty array.
    if (!cost || !amount || !MyParseFloat(amount)) return []
    return {
      leftText: translate(cost.label),
      rightText: money(amount, order.currency),
      rightTextStyle: { color: AppColors.red },
    }
  })
