import { observer } from 'mobx-react-lite'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { money, sum } from '@/kit/prices/money'
import { CallCard } from '../CallCard'
import type { CallRow } from '../records'
import { waitsFor } from '../waitsFor'
import { callStep } from './callStep'
import { payAccount } from './payAccount'

/** With what the platform has charged for the payments. */
function amountsOf(row: CallRow) {
  const { status, quotationId, quotation, finalActualAmount, pdaAdminCharge, fdaAdminCharge } = row
  if (!quotationId) return []
  const isFinal = status === 'V' || status === 'Z'
  const total = [isFinal ? finalActualAmount : quotation, pdaAdminCharge, fdaAdminCharge]
  return [
    { leftText: translate('lang_Est_Grand_Total'), rightText: money(quotation) },
    { leftText: translate('PA_Total_Amount'), rightText: money(sum(total)) },
  ]
}

/** An owner's port call, with what there is to do next. */
export const OwnCallCard = observer(function OwnCallCard({
  row,
  namesStatus,
}: {
  row: CallRow
  namesStatus?: boolean
}) {
  const { status, quotationId, quotationCount = 0, hasNewOffer } = row
  const isOver = status === 'E' || status === 'X'
  const { title, link, isToPay } = callStep(row)
  const waits = waitsFor(row)
  const open = () => NavigationService.open(link)
  const pay = () => quotationId && payAccount(NavigationService, { ...row, quotationId })
  return (
    <CallCard
      row={row}
      namesStatus={namesStatus}
      waits={status === 'O' ? `${quotationCount} ${translate('PA_PDA')}` : waits && translate(waits)}
      // A guest's phone does not know what was read on it.
      isNews={status === 'O' && (hasNewOffer || (!currentUser.isLogin && quotationCount > 0))}
      amounts={amountsOf(row)}
      canChat={Boolean(quotationId) && !isOver}
      unread={row.hasNewChat}
      onPress={isOver ? undefined : open}
      actions={isOver ? [] : [{ title: translate(title), onPress: isToPay ? pay : open }]}
    />
  )
})
