import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { OfferChoice as Choice } from '@/kit/prices/OfferChoice'
import type { SupplyEnquiry } from './records'

interface OfferChoiceProps {
  enquiry: SupplyEnquiry
  onChoice(quotationId: string): void
}

/** Several suppliers have answered: the page shows one of their offers, the best one first. */
export const OfferChoice = observer(function OfferChoice({ enquiry, onChoice }: OfferChoiceProps) {
  const { offers = [], quotationId, currency } = enquiry
  return (
    <Choice
      title={translate('SS_Quotation')}
      currency={currency}
      shown={quotationId}
      onChoice={onChoice}
      offers={offers.map(({ quotationId: id, storeName: name, grandTotalAmount: amount, expiredTime }) => ({
        ...{ id, name, amount },
        note: expiredTime ? `${translate('lang_Valid_Till')} ${format(expiredTime, DISPLAY_TIME_V1)}` : '',
      }))}
    />
  )
})
