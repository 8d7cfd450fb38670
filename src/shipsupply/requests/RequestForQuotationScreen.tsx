import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { RecommendedServices } from '@/components/display/RecommendedServices'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { enquiryOnPage } from '../api/enquiryOnPage'
import { RequestApi } from '../api/RequestApi'
import { isAccepted } from '../common/supplyStatus'
import { chatAbout } from './chatAbout'
import { EnquiryHead } from './EnquiryHead'
import { EnquiredProducts, SentRequest } from './EnquiryParts'
import type { EnquiryParams } from './RFQDetailsScreen'

/** What was asked for, to read: a notice leads here, perhaps after the first offer has come. */
export default observer(function RequestForQuotationScreen({
  navigation,
  route,
}: ScreenProps<EnquiryParams>) {
  const { id } = route.params
  const [enquiry] = useState(() => enquiryOnPage(RequestApi.matchEnquiryDetail))
  useRefresh(() => enquiry.load(id), onOpen, onReturn(navigation))
  const { data } = enquiry
  return (
    <RecordPage
      title={translate('SS_details')}
      navigation={navigation}
      store={enquiry}
      rightIcon={data?.chatUserId ? images.icon.icon_chat : undefined}
      rightLabel={translate('SS_rfq_detail_chat_btn')}
      onRightPress={() => data && void chatAbout(data)}
      foot={({ status }) =>
        (status === 'Received_Quotation' || isAccepted(status)) && (
          <ActionBar
            actions={[
              {
                title: translate('lang_View_Quotation'),
                onPress: () => navigation.navigate('RFQDetailsScreen', { id }),
              },
            ]}
          />
        )
      }
    >
      {(sent) => (
        <>
          <EnquiryHead enquiry={sent} />
          <EnquiredProducts enquiry={sent} />
          <SentRequest enquiry={sent} />
          <RecommendedServices showBuTypeData="SS" biType="supplyDetails" />
        </>
      )}
    </RecordPage>
  )
})
