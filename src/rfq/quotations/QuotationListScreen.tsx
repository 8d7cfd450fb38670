import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { businessOfLine } from '@/chat'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import { EVENT_ACCEPT_QUOTATION } from '@/core/events/names'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { RFQDetailsRecord } from '../details/DetailsStore'
import { useTrade } from '../trade/trades'
import { QuotationCard } from './QuotationCard'
import { RFQQuotationsStore } from './RFQQuotationsStore'

export interface QuotationListParams {
  RfqNo?: string
  QuotationCount?: number
  Data: RFQDetailsRecord
}

/** A buyer compares what was quoted for one request. */
export default observer(function QuotationListScreen({
  navigation,
  route,
}: ScreenProps<QuotationListParams>) {
  const { RfqNo: rfqNo = '', QuotationCount = 0, Data } = route.params
  const trade = useTrade(Data.role)
  const [store] = useState(() => new RFQQuotationsStore(Data))
  const { quotations } = store
  useRefresh(quotations.refresh, onOpen, onReturn(navigation))
  useRefresh(store.award, onEvent(EVENT_ACCEPT_QUOTATION))

  const count = quotations.list.length || QuotationCount
  const title = translate('ME_mybusiness_QuotationListScreen_Quotation_title')
  const number = phrase(translate('ME_mybusiness_QuotationListScreen_RFQID_title'), rfqNo)
  const heading = () => (
    <View style={styles.heading}>
      <Text accessibilityRole="header" maxFontSizeMultiplier={1.1} style={styles.title}>
        {count ? `${title} (${count})` : title}
      </Text>
      <Text maxFontSizeMultiplier={1.1} style={styles.number}>
        {number}
      </Text>
    </View>
  )
  return (
    <>
      <HeaderBar navigation={navigation} renderTitle={heading} />
      <PageContainer safeArea={false}>
        <PagesList
          pages={quotations}
          renderItem={(row) => (
            <QuotationCard
              row={row}
              trade={trade}
              onOpen={() => navigation.navigate('quotation', { QuotationId: row.quotationId, Data })}
              onChat={() => {
                const { supplyId, quotationId, name: title } = row
                const deal = { bizType: businessOfLine(Data.role), rfqId: Data.rfqId, quotationId, supplyId }
                navigation.navigate('imChat', { ...deal, title, titleId: rfqNo })
              }}
            />
          )}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: 2 },
  title: { fontSize: AppDimens.font_size_middle, fontWeight: AppDimens.weight_600, color: AppColors.white },
  number: { fontSize: AppDimens.font_size_small, color: AppColors.white },
})
