import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { ProgressTag } from '../ProgressTag'
import { priceRow } from '../priceRow'
import { priceText } from '../priceText'
import { VesselSummary } from '../VesselSummary'
import { ageName, tonnage, typeName } from './names'
import type { PurchaseRecord, SaleRecord } from './records'

/** A vessel that the user sells. */
export const SaleCard = observer(function SaleCard({ sale }: { sale: SaleRecord }) {
  const { id, seqNum, vesselImages = [], builtYear } = sale
  const name = sale.name || EMPTY_PLACEHOLDER
  return (
    <RecordCard
      title={seqNum ?? name}
      end={<ProgressTag status={sale.orderStatus} />}
      onPress={() => NavigationService.navigate('SNPSellDetailScreen', { id })}
    >
      <VesselSummary
        picture={vesselImages[0]?.imagePath}
        title={seqNum && name}
        lines={[
          typeName(sale.vesselType),
          [tonnage(sale.dwt), builtYear && `${translate('SP_builtYear')} ${builtYear}`]
            .filter(Boolean)
            .join(' · '),
        ]}
        rows={[priceRow('SP_expectedPrice', priceText([sale.minPrice, sale.maxPrice]))]}
      />
    </RecordCard>
  )
})

/** A vessel that the user looks for. */
export const PurchaseCard = observer(function PurchaseCard({ purchase }: { purchase: PurchaseRecord }) {
  const { id, vesselTypes, dwtFrom, dwtTo, ageId, minPrice, maxPrice } = purchase
  return (
    <RecordCard
      title={purchase.seqNum ?? typeName(vesselTypes)}
      end={<ProgressTag status={purchase.orderStatus} />}
      onPress={() => NavigationService.navigate('SNPPurchaseDetailScreen', { id })}
    >
      <InfoRows
        rows={[
          { leftText: translate('lang_Vessel_Type'), rightText: typeName(vesselTypes) },
          { leftText: translate('SP_capacity'), rightText: tonnage(dwtFrom, dwtTo) },
          { leftText: translate('lang_Vessel_Age'), rightText: ageName(ageId) },
          priceRow('SP_expectedPrice', priceText([minPrice, maxPrice])),
        ]}
      />
    </RecordCard>
  )
})
