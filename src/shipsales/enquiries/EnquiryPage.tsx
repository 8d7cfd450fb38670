import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { BottomButton } from '@/components/buttons/BottomButton'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { deliveryOf } from '../deliveryDates'
import { ProgressTag } from '../ProgressTag'
import { SNPApi } from '../SNPApi'
import { goneAs } from '../status'
import { chatWithSeller } from '../vessel/chatWithSeller'
import { budgetRow } from './budgetRow'
import type { EnquiryDetail } from './records'
import { VesselLine } from './VesselLine'
import { wishText } from './wish'

/** Whose turn it is, as long as the buyer has to wait. */
function waitsFor({ orderStatus, vessel }: EnquiryDetail) {
  if (vessel && goneAs(vessel)) return undefined
  if (orderStatus === 2) return 'SP_negotiation_in_progress_wait_for_offer'
  if (orderStatus === 1 && !vessel) return 'SP_waiting_for_harborly_to_match_vessel'
  return orderStatus < 2 ? 'SP_waiting_contact' : undefined
}

const Request = observer(function Request({ enquiry }: { enquiry: EnquiryDetail }) {
  const { newBuildingNum } = enquiry
  const wish = wishText(enquiry)
  const waiting = enquiry.isSeller ? undefined : waitsFor(enquiry)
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
            rightText: deliveryOf(enquiry.deliveryStartTime, enquiry.deliveryEndTime),
          },
        ]}
      />
      {waiting && <Text style={styles.waiting}>{translate(waiting)}</Text>}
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

const styles = StyleSheet.create({ waiting: { ...textSmallGrey, marginTop: AppDimens.space_min } })
