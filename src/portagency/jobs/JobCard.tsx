import { observer } from 'mobx-react-lite'
import { FixedFormat } from '@/common/numbers'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CallCard } from '../CallCard'
import { agencysStep, stageOf, waitsFor } from '../callStage'
import type { CallRow } from '../records'
import { requestPayment } from './requestPayment'

const amountsOf = ({ status, quotationId, quotation, finalActualAmount, actualPaidAmount }: CallRow) => {
  const row = (label: string, amount?: number) => ({
    leftText: translate(label),
    rightText: `${translate('lang_USD')} ${FixedFormat(amount)}`,
  })
  if (!quotationId) return []
  const received = row('PA_Amount_received', actualPaidAmount)
  if (status === 'O') return [row('PA_my_offer', quotation)]
  if (status === 'A') return [row('PA_my_offer', quotation), received]
  if (status === 'V') return [row('PA_Total_Amount', finalActualAmount), received]
  if (status === 'Z') return [row('PA_Final_Actual_Amount', finalActualAmount), received]
  return finalActualAmount === undefined ? [] : [row('PA_Total_Amount', finalActualAmount)]
}

/** By then the servers have what was sent in their lists. */
const SETTLED = 1000

interface JobCardProps {
  row: CallRow
  namesStatus?: boolean
  /** The agency has asked for its balance. */
  onChange?(): void
}

/** A port call that an agency was asked for, with what there is to do next. */
export const JobCard = observer(function JobCard({ row, namesStatus, onChange }: JobCardProps) {
  const { rfqId, quotationId = '' } = row
  const step = agencysStep(row)
  const waits = waitsFor(row)
  const isToRevise = stageOf(row) === 'toRevise'
  const open = step && (() => NavigationService.open(step.link))
  // The account that the owner has sent back is read first, and its button leads on to the form.
  const read = () => NavigationService.navigate('PDADetailsScreen', { rfqId, quotationId })
  const ask = async () => {
    if (quotationId) await requestPayment(quotationId, row)
    if (onChange) setTimeout(onChange, SETTLED)
  }
  return (
    <CallCard
      row={row}
      namesStatus={namesStatus}
      tag={waits ? { text: translate(waits), isUrgent: isToRevise || row.isOutdated } : undefined}
      amounts={amountsOf(row)}
      canChat={Boolean(step)}
      unread={row.messageAck}
      onPress={isToRevise ? read : open}
      actions={[
        step && open && { title: translate(step.title), onPress: open },
        step?.acts.includes('requestPayment') && { title: translate('PA_Request_Payment'), onPress: ask },
      ]}
    />
  )
})
