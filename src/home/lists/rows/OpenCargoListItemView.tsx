import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { formatCurrency } from '@/common/numbers'
import { hidInformation } from '@/common/texts'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import type { ListRow } from '../ListRow'

interface Props {
  row: ListRow
  onPress(): void
  onOffer(): unknown
}

const weight = (quantity?: number | string) =>
  quantity ? `${formatCurrency(quantity, 2, 3, ',', '.', true)} ${translate('CH_quantity_mt')}` : undefined

export const nameHint = (name?: string) => hidInformation(name, undefined, ` ${translate('Pte_Ltd')}`)

/** A cargo that looks for a vessel. */
export const OpenCargoListItemView = observer(function OpenCargoListItemView({
  row,
  onPress,
  onOffer,
}: Props) {
  const { details, rfqNo, companyName, quotable } = row
  if (!details) return null
  const laycan = [details.laycan, details.laycanEnd].map((day) => format(dayOf(day)))
  return (
    <RecordCard
      title={details.cargoName}
      end={weight(details.quantity)}
      actions={[{ title: translate(quotable ? 'OFFER2' : 'DEALT'), disabled: !quotable, onPress: onOffer }]}
      onPress={onPress}
    >
      <InfoRows
        rows={[
          { leftText: translate('lang_Loading_Port'), rightText: details.potentialLoadingPort },
          { leftText: translate('lang_Discharging_Port'), rightText: details.potentialDischargingPort },
          { leftText: translate('lang_Laycan'), rightText: laycan.join(' - ') },
          { leftText: translate('Expiry'), rightText: format(details.validityDttm) },
          { leftText: 'ID', rightText: rfqNo },
          { leftText: translate('Posted_by'), rightText: nameHint(companyName) },
        ]}
      />
    </RecordCard>
  )
})
