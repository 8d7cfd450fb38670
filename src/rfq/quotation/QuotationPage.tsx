import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { DetailsStore, type RFQDetailsRecord } from '../details/DetailsStore'
import { useTrade } from '../trade/trades'
import { wordsOf } from '../trade/words'
import { QuotationBody } from './QuotationBody'

export interface QuotationParams {
  QuotationId?: string
  Data: RFQDetailsRecord
}

/** A quotation to read, from the list of all for a request or from a notification. */
export default observer(function QuotationPage({ route, navigation }: ScreenProps<QuotationParams>) {
  const { QuotationId, Data } = route.params
  const trade = useTrade(Data.role)
  const [store] = useState(
    () => new DetailsStore(trade, { ...Data, quotationId: QuotationId ?? Data.quotationId }),
  )
  return (
    <>
      <HeaderBar title={translate(wordsOf(trade).quotation)} navigation={navigation} />
      <QuotationBody store={store} navigation={navigation} />
    </>
  )
})
