import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from 'react-native'
import { format } from '@/common/dates'
import { BottomButton } from '@/components/buttons/BottomButton'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { ProgressTag } from '../ProgressTag'
import { SNPApi } from '../SNPApi'
import { chatWithSeller } from '../vessel/chatWithSeller'
import { budgetRow } from './budgetRow'
import type { EnquiryDetail } from './records'
import { VesselLine } from './VesselLine'
import { wishText } from './wish'

const Request = observer(function Request({ enquiry }: { enquiry: EnquiryDetail }) {
  const { deliveryStartTime, deliveryEndTime, newBuildingNum } = enquiry
  const wish = wishText(enquiry)
  return (
    <Section
      padded
      title={translate(enquiry.isSeller ? 'SP_biz_PurchaseRFQ_title' : 'SP_my_request')}
      end={<ProgressTag status={enquiry.orderStatus} />}
    >
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SP_enquiry_number'), rightText: enquiry.seqNum },
          { leftText: translate('SP_enquiry_sent_date'), rightText: format(enquiry.createdDate) },
          wish && { leftText: translate('SP_vessel_title'), rightText: wish },
          newBuildingNum && { leftText: translate('SP_no_new_building'), rightText: newBuildingNum },
          budgetRow(enquiry),
          { leftText: translate('SP_deliver_ship_to'), rightText: enquiry.deliveryArea },
          {
            leftText: translate('SP_deliver_ship_on'),
            rightText: [deliveryStartTime, deliveryEndTime]
              .flatMap((time) => (time ? format(time) : []))
              .join(' - '),
          },
        ]}
      />
    </Section>
  )
})

/** What a buyer has asked for: for the buyer, and for the seller whom it has reached. */
export default observer(function EnquiryPage({ navigation, route }: ScreenProps<{ id: string }>) {
  const { id } = route.params
  const [enquiry] = useState(() => new Loaded(SNPApi.getEnquiryDetail))
  useRefresh(() => enquiry.load(id), onOpen, onReturn(navigation), onSignIn)
  return (
    <RecordPage
      title={translate('SP_biz_PurchaseRFQ_title')}
      navigation={navigation}
      store={enquiry}
      foot={(record) => (
        <BottomButton
          title={translate('CH_chat_online')}
          onPress={() => chatWithSeller(record, { enquiryId: id })}
        />
      )}
    >
      {(record) => {
        const { vessel, isSeller, remarks } = record
        return (
          <>
            {vessel && (
              <VesselLine
                vessel={vessel}
                onPress={() => navigation.navigate('SNPVessselDetailScreenNew', { id: vessel.id })}
              />
            )}
            <Request enquiry={record} />
            {remarks ? (
              <Section padded title={translate('lang_remarks')}>
                <Text style={textNormalBlack}>{remarks}</Text>
              </Section>
            ) : null}
            {!isSeller && (
              <Section padded title={translate('SP_account_contact_info')}>
                <InfoRows
                  hiddenColon
                  rows={[
                    { leftText: translate('lang_CompanyName'), rightText: record.cpCompanyName },
                    { leftText: translate('lang_contact_person'), rightText: record.cpName },
                    phoneRow(translate('SP_Contact_Number'), record.cpMobileNumber, record.cpPhoneCode),
                    { leftText: translate('SP_email'), rightText: record.cpEmail },
                  ]}
                />
              </Section>
            )}
          </>
        )
      }}
    </RecordPage>
  )
})
