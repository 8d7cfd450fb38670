import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { rangeOf } from '../deal/amounts'
import { TypedGrades } from '../deal/TypedGrades'
import type { BunkeringOfferEditorStore } from './BunkeringOfferEditorStore'

interface OfferPricesProps {
  store: BunkeringOfferEditorStore
  title?: string
}

export const OfferPrices = observer(function OfferPrices({ store, title }: OfferPricesProps) {
  return (
    <TypedGrades
      title={title}
      lines={store.data}
      quantityOf={rangeOf}
      column={{
        title: translate('BU_usd_pmt'),
        text: ({ unitPrice }) => String(unitPrice ?? ''),
        onType: store.onUnitPriceChange,
      }}
      extraCost={store.extraCost}
      onExtraCostChange={store.onExtraCostChange}
    />
  )
})
