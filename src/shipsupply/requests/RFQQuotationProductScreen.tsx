import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { RequestApi } from '../api/RequestApi'
import { SupplyLines } from '../common/SupplyLines'
import type { EnquiryParams } from './RFQDetailsScreen'

/** All that is offered for a request: a ship's list can be long. */
export default observer(function RFQQuotationProductScreen({
  navigation,
  route,
}: ScreenProps<EnquiryParams>) {
  const [enquiry] = useState(() => new Loaded(RequestApi.matchEnquiryDetail))
  useRefresh(() => enquiry.load(route.params.id), onOpen)
  return (
    <>
      <HeaderBar title={translate('SS_product_details')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <LoadState store={enquiry}>
          {({ productList = [], currency }) => (
            <List
              data={productList}
              keyExtractor={({ id }) => id}
              contentContainerStyle={styles.list}
              renderItem={({ item, index }) => (
                <View style={styles.line}>
                  <Section padded>
                    <SupplyLines lines={[item]} currency={currency} first={index + 1} />
                  </Section>
                </View>
              )}
            />
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  list: { paddingVertical: AppDimens.space_min },
  line: { paddingHorizontal: AppDimens.space_small, paddingVertical: AppDimens.space_6 },
})
