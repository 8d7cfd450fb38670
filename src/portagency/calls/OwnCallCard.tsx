import { observer } from 'mobx-react-lite'
import { MyParseFloat } from '@/common/numbers'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { money, sum } from '@/kit/prices/money'
import type { StatusTagProps } from '@/kit/record/StatusTag'
import { CallCard } from '../CallCard'
import { hasFinal, isOpen, ownersStep, stageOf, waitsFor } from '../callStage'
import { left } from '../costs'
import type { CallRow } from '../records'
import { ownerAction } from './ownerAction'

/** In the end, with what the platform has charged for the payments. */
function amountsOf(row: CallRow) {
  const { status, quotationId, quotation, finalActualAmount, actualPaidAmount } = row
  if (!quotationId) return []
  // What it was to cost says nothing any more.
  if (stageOf(row) === 'over')
    return [
      finalActualAmount !== undefined && {
        leftText: translate('PA_Total_Amount'),
        rightText: money(finalActualAmount),
      },
    ]
  const charges = [row.pdaAdminCharge, row.fdaAdminCharge]
  const total = sum([hasFinal(row) ? finalActualAmount : quotation, ...charges])
  return [
    { leftText: translate('lang_Est_Grand_Total'), rightText: money(quotation) },
    (!(status === 'O' || status === 'A') || total !== MyParseFloat(quotation)) && {
      leftText: translate('PA_Total_Amount'),
      rightText: money(total),
    },
    // What is left, only the payment itself says where the row does not tell what was paid.
    stageOf(row) === 'owed' &&
      actualPaidAmount !== undefined && {
        leftText: translate('PA_balance_due'),
        rightText: money(left(finalActualAmount ?? 0, actualPaidAmount)),
      },
  ]
}

/** What the call has got, or waits for. */
function tagOf(row: CallRow): StatusTagProps | undefined {
  const { quotationCount = 0, hasNewOffer } = row
  if (!isOpen(row)) {
    const waits = waitsFor(row)
    return waits ? { text: translate(waits), isUrgent: ownersStep(row).acts.includes('pay') } : undefined
  }
  // A guest's phone does not know what was read on it.
  const isNew = hasNewOffer || (!currentUser.isLogin && quotationCount > 0)
  return { text: `${quotationCount} ${translate('PA_PDA')}`, isNew }
}

/** An owner's port call, with what there is to do next. */
export const OwnCallCard = observer(function OwnCallCard({
  row: given,
  namesStatus,
}: {
  row: CallRow
  namesStatus?: boolean
}) {
  // Of an open call all estimates count, also where the server names one of them.
  const row = isOpen(given) ? { ...given, quotationId: undefined } : given
  const { status, quotationId } = row
  const isOver = status === 'E' || status === 'X'
  const { link, acts } = ownersStep(row)
  const open = () => NavigationService.open(link)
  const canView = acts.includes('pay') && Boolean(quotationId)
  return (
    <CallCard
      row={row}
      namesStatus={namesStatus}
      tag={tagOf(row)}
      amounts={amountsOf(row)}
      canChat={Boolean(quotationId) && !isOver}
      unread={row.hasNewChat}
      onPress={isOver ? undefined : open}
      actions={isOver ? [] : [canView && { title: translate('view'), onPress: open }, ownerAction(row)]}
    />
  )
})
